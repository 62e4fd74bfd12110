using System.Numerics;
using System.Runtime.InteropServices;
using Kestrane.Engine.Drawing;
using SkiaSharp;

namespace Kestrane.Engine.UI;

/// <summary>A line through any number of points, with round ends and bends. Touches pass through it.</summary>
public sealed class Line : Graphic
{
    readonly List<Vector2> points = [];

    /// <summary>Creates a line without points.</summary>
    public Line() => CatchesTouches = false;

    /// <summary>How thick it is.</summary>
    public float Width
    {
        get;
        set => Change(ref field, value);
    } = 10;

    /// <summary>Whether it bends softly on its way through the points.</summary>
    public bool IsSmooth
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Where it leads, in the element's own coordinates.</summary>
    public ReadOnlySpan<Vector2> Points
    {
        get => CollectionsMarshal.AsSpan(points);
        set
        {
            if (value.SequenceEqual(Points))
                return;
            points.Clear();
            points.AddRange(value);
            Repaint();
        }
    }

    /// <inheritdoc/>
    public override void Draw(DrawContext context)
    {
        if (points.Count == 0)
            return;
        using var builder = new SKPathBuilder();
        builder.MoveTo(At(0));
        builder.LineTo(At(0)); // so that a single point is seen as well
        for (var i = 1; i < points.Count; i++)
        {
            if (IsSmooth)
                builder.CubicTo(Leave(i - 1, i), Leave(i, i - 1), At(i));
            else
                builder.LineTo(At(i));
        }
        using var path = builder.Detach();
        context.Surface.DrawPath(path, context.Stroke(Color, Width));

        Vector2 At(int index) => new(points[index].X - Node.Min.X, Node.Height - points[index].Y + Node.Min.Y);

        // At each point the line heads from the one before to the one behind.
        Vector2 Leave(int index, int next)
        {
            var other = 2 * index - next;
            var from = other >= 0 && other < points.Count ? At(other) : 2 * At(index) - At(next);
            return At(index) + (At(next) - from) / 6;
        }
    }
}
