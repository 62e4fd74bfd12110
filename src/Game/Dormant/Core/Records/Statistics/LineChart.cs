/*
 * Draws a series of points as a line chart scaled to the given size. Paint lays down the plate and
 * the grid, Placed maps the points to pixels inside the margin, and PaintSeries draws the filled
 * land, the line and then the dots over it.
 */
using System.Numerics;
using SkiaSharp;

namespace Kestrane.Game.Dormant.Core.Records.Statistics;

/// <summary>A golden line over a night sky, with the land below it filled in.</summary>
/// <param name="Points">From left to right.</param>
/// <param name="ViewSize">The x at the right edge.</param>
sealed record LineChart(IReadOnlyList<Vector2> Points, float ViewSize) : Painting
{
    const float Margin = 50;
    const int GridLines = 4;
    const int MostDots = 40;

    static readonly Plate sky = new(0xFF3B2A7A, 0xFF7A4FB0) { Corner = 40 };

    public override bool IsFleeting => true;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        sky.Paint(canvas, size);
        var area = SKRect.Inflate(SKRect.Create(size), -Margin, -Margin);
        using var grid = Brush.Line(Palette.White.Fade(0.14f), 3);
        // Counts up to GridLines inclusive, so four gaps get five lines, with one on each edge.
        for (var line = 0; line <= GridLines; line++)
        {
            var y = area.Top + area.Height * line / GridLines;
            canvas.DrawLine(area.Left, y, area.Right, y, grid);
        }
        // Both methods need a point: Min throws on an empty list, and the outline reads the first.
        if (Points.Count > 0)
            PaintSeries(canvas, Placed(area), area);
    }

    SKPoint[] Placed(SKRect area)
    {
        // The scale starts at zero, or at the lowest value below it. Values from 10 to 30 give a
        // range of 30, so 30 touches the top and 10 stands a third of the way up. The minimum
        // range avoids a division by zero when every value is 0.
        var low = Math.Min(0, Points.Min(point => point.Y));
        var range = Math.Max(0.001f, Points.Max(point => point.Y) - low);
        return [.. Points.Select(point => new SKPoint(
            area.Left + area.Width * point.X / Math.Max(1, ViewSize), area.Bottom - area.Height * (point.Y - low) / range))];
    }

    static void PaintSeries(SKCanvas canvas, SKPoint[] points, SKRect area)
    {
        using var outline = new SKPathBuilder();
        // Drops to the bottom edge below the first and last points, which closes the shape for
        // filling.
        outline.AddPoly([new(points[0].X, area.Bottom), .. points, new(points[^1].X, area.Bottom)]);
        using var land = outline.Detach();
        using var glow = Brush.Down(area.Top, area.Bottom, Skin.Gold.Top.Fade(0.55f), Skin.Gold.Foot.Fade(0.05f));
        using var line = Brush.Line(Skin.Gold.Top, 9);
        canvas.DrawPath(land, glow);
        canvas.DrawPoints(SKPointMode.Polygon, points, line);
        // Forty points still get dots, forty-one do not.
        if (points.Length > MostDots)
            return;
        using var rim = Brush.Line(Skin.Gold.Foot, 30);
        using var dot = Brush.Line(Palette.White, 17);
        // The wider rim goes first, so the white dot leaves a gold ring of 6.5 around it.
        canvas.DrawPoints(SKPointMode.Points, points, rim);
        canvas.DrawPoints(SKPointMode.Points, points, dot);
    }
}
