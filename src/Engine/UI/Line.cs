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
        for (var i = 0; i < points.Count; i++)
        {
            var point = points[i] - Node.Min;
            if (i == 0)
                builder.MoveTo(point.X, Node.Height - point.Y);
            builder.LineTo(point.X, Node.Height - point.Y);
        }
        using var path = builder.Detach();
        context.Surface.DrawPath(path, context.Stroke(Color, Width));
    }
}
