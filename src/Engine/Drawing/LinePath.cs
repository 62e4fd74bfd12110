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
            if (isSmooth)
                Bend(path, points, i);
            else
                path.LineTo(points[i]);
        }
        return path.Detach();
    }

    // At each point the line heads from the one before to the one behind. Its ends follow the bend that they belong to.
    static void Bend(SKPathBuilder path, ReadOnlySpan<Vector2> points, int end)
    {
        var (from, to) = (points[end - 1], points[end]);
        var (isFirst, isLast) = (end == 1, end == points.Length - 1);
        var leave = from + (to - (isFirst ? from : points[end - 2])) / 6;
        var arrive = to - ((isLast ? to : points[end + 1]) - from) / 6;
        path.CubicTo(isFirst ? (from + arrive) / 2 : leave, isLast ? (leave + to) / 2 : arrive, to);
    }
}
