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
