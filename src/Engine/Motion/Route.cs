using System.Numerics;
using Kestrane.Engine.Drawing;
using SkiaSharp;

namespace Kestrane.Engine.Motion;

/// <summary>A smooth path through points, travelled at constant speed.</summary>
public sealed class Route
{
    readonly SKPathMeasure line;

    /// <summary>Lays a route through at least two points.</summary>
    public Route(params ReadOnlySpan<Vector2> points)
    {
        // A camera's view is only a few units high, so the path is sampled more finely than pixels would need.
        line = new SKPathMeasure(LinePath.Through(points), forceClosed: false, resScale: 64);
        Length = line.Length;
    }

    /// <summary>How long the line is.</summary>
    public float Length { get; }

    /// <summary>A route that bends left by a fraction of its length, or right for a negative fraction.</summary>
    public static Route Arc(Vector2 from, Vector2 to, float bend = 0.3f)
    {
        var way = to - from;
        return new(from, from + way / 2 + new Vector2(-way.Y, way.X) * bend, to);
    }

    /// <summary>The point at a fraction of the way.</summary>
    public Vector2 At(float progress)
    {
        var point = line.GetPosition(progress * Length);
        return new(point.X, point.Y);
    }
}
