namespace Kestrane.Painters.Canvas;

/// <summary>
/// Paints one subject while the content is built. A line below [painted] in a recipe calls it by the name of its class:
/// "Chests/Gold ChestPainter/gold 512". It only describes its drawings, which is quick; those that have changed since the last
/// build are then turned into pixels. So the same order must always give the same drawings.
/// </summary>
public abstract class Painter
{
    public abstract IEnumerable<Artwork> Paint(Order order);
}

/// <summary>What a line of a recipe asks of a painter.</summary>
/// <param name="Name">The path in the bundle, without ending.</param>
/// <param name="Subject">What stands behind the painter's name and a stroke; empty when nothing does.</param>
/// <param name="Size">The number at the end of the line, or 0.</param>
/// <param name="Folder">The folder of the recipe, where the painter's tables lie.</param>
/// <param name="Packages">The folder of the npm packages; null when they could not be fetched.</param>
public sealed record Order(string Name, string Subject, int Size, string Folder, string? Packages);

/// <summary>Says what is wrong with an order or a table; the build names the recipe's line with it.</summary>
public sealed class OrderException(string message) : Exception(message);
