/*
 * Draws the arrow from an outline in a space of 100 by 120 units, which is stretched to the node's
 * size.
 */
using SkiaSharp;

namespace Kestrane.Game.Dormant.Ui.CoachMarks;

/// <summary>A thick golden arrow in a white rim.</summary>
sealed record CoachArrow(bool PointsUp) : Painting
{
    public override float Bleed => 20;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        using var path = SKPath.ParseSvgPathData(PointsUp ? "M50 8L92 58H68V112H32V58H8Z" : "M50 112L92 62H68V8H32V62H8Z");
        using var shadow = Brush.Soft(Palette.DeepNight.Fade(0.6f), 5);
        using var rim = Brush.Line(Palette.White, 12);
        using var face = Brush.Down(0, 120, Skin.Gold.Top, Skin.Gold.Foot);
        canvas.Scale(size.Width / 100, size.Height / 120);
        canvas.DrawPath(path, shadow);
        // The line is centred on the outline, so the face drawn next covers its inner half and 6
        // of its 12 units stay visible.
        canvas.DrawPath(path, rim);
        canvas.DrawPath(path, face);
    }
}
