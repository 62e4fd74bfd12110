namespace Kestrane.Painters.Canvas;

/// <summary>What a line of a recipe asks of a painter.</summary>
/// <param name="Name">The path in the bundle, without ending.</param>
/// <param name="Subject">What stands behind the painter's name and a stroke; empty when nothing does.</param>
/// <param name="Size">The number at the end of the line, or 0.</param>
/// <param name="Folder">The folder of the recipe, where the painter's tables lie.</param>
/// <param name="Packages">The folder of the npm packages; null when they could not be fetched.</param>
public sealed record Order(string Name, string Subject, int Size, string Folder, string? Packages);
