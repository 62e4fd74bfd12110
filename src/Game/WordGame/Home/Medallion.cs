/*
 * Paints a medallion from back to front as stacked circles: shadow, gold lip, rim, coloured face,
 * beams and edge. The radius comes from the width alone, so the size has to be square.
 */
using SkiaSharp;

namespace Kestrane.Game.WordGame.Home;

/// <summary>The round, gold-rimmed ground of an entry's picture, in the colours of its feature.</summary>
sealed record Medallion(Skin Skin) : Painting
{
    const int Beams = 10;
    const float Lip = 8;

    /// <summary>
    /// The shadow's circle reaches 2 * Lip = 16 below the square and its blur goes further, so the
    /// painting needs room outside its size.
    /// </summary>
    public override float Bleed => 24;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        var radius = size.Width / 2;
        var middle = new SKPoint(radius, radius);
        using var shadow = Brush.Soft(Palette.DeepNight.Fade(0.45f), 7);
        using var lip = Brush.Flat(Skin.Gold.Lip);
        using var rim = Brush.Gold(0, size.Height);
        using var face = Brush.Ball(middle, radius - 10, Skin.Top.Mix(Palette.White, 0.45f), Skin.Foot);
        using var beam = Brush.Glow(middle, radius * 1.5f, Palette.White.Fade(0.7f));
        using var edge = Brush.Line(Skin.Lip, 3);
        canvas.DrawCircle(radius, radius + 2 * Lip, radius, shadow);
        canvas.DrawCircle(radius, radius + Lip, radius, lip);
        canvas.DrawCircle(middle, radius, rim);
        canvas.DrawCircle(middle, radius - 10, face);
        // Ten beams start 36 degrees apart and are 18 wide, so beams and gaps are equal.
        for (var i = 0; i < Beams; i++)
            canvas.DrawArc(SKRect.Inflate(SKRect.Create(size), -10, -10), 360f * i / Beams, 180f / Beams, useCenter: true, beam);
        // Drawn last, so that the line covers the outer ends of the beams.
        canvas.DrawCircle(middle, radius - 10, edge);
    }
}
