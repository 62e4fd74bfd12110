using System.Numerics;
using SkiaSharp;

namespace Kestrane.Engine.Drawing;

/// <summary>Leads a line through points, straight or without corners.</summary>
static class LinePath
{
    public static SKPath Through(ReadOnlySpan<Vector2> points, bool isSmooth = true)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(points[0]);
        path.LineTo(points[0]); // so that a single point is seen as well
        for (var i = 1; i < points.Length; i++)
        {
            // At each point a smooth line heads from the one before to the one behind.
            var (from, to) = (points[i - 1], points[i]);
            if (isSmooth)
                path.CubicTo(from + (to - points[Math.Max(0, i - 2)]) / 6, to - (points[Math.Min(points.Length - 1, i + 1)] - from) / 6, to);
            else
                path.LineTo(to);
        }
        return path.Detach();
    }
}
