using System.Numerics;
using System.Runtime.InteropServices;
using Kestrane.Engine.Drawing;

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

    /// <summary>Where it leads, in the element's local coordinates.</summary>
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
        using var path = LinePath.Through(Points, IsSmooth);
        context.Surface.Save();
        context.Surface.Translate(-Node.Min.X, Node.Height + Node.Min.Y);
        context.Surface.Scale(1, -1);
        context.Surface.DrawPath(path, context.Stroke(Color, Width));
        context.Surface.Restore();
    }
}
