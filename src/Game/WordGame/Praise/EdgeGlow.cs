/*
 * Paints one star with a halo for every 26 units of height, alternately on the left and the right.
 * It keeps nothing between calls.
 */
using SkiaSharp;

namespace Kestrane.Game.WordGame.Praise;

/// <summary>Golden glints along both sides, thinning towards the middle.</summary>
sealed record EdgeGlow : Painting
{
    const float Depth = 190;
    const float UnitsForGlint = 26;

    static readonly SKColor gold = 0xFFFFE08A;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        // The fixed seed gives the same glints at each repaint, so they don't jump about.
        var random = new Rng(7);
        using var star = SKPath.ParseSvgPathData("M0-1Q.12-.12 1 0Q.12.12 0 1Q-.12.12-1 0Q-.12-.12 0-1Z");
        using var light = Brush.Flat(gold.Mix(Palette.White, 0.5f));
        using var halo = Brush.Glow(default, 2.2f, gold.Fade(0.55f));
        for (var i = 0; i < size.Height / UnitsForGlint; i++)
        {
            // Squaring crowds the glints at the edge: 0.5 becomes 0.25, so x is 59.5 and not 107.
            var inward = MathF.Pow(random.Range(0f, 1f), 2);
            var x = 12 + inward * Depth;
            using var place = new SKAutoCanvasRestore(canvas);
            canvas.Translate(i % 2 == 0 ? x : size.Width - x, (i + random.Range(-1f, 1f)) * UnitsForGlint);
            canvas.Scale(random.Range(8f, 26f) * (1 - inward / 2));
            canvas.DrawCircle(0, 0, 2.2f, halo);
            canvas.DrawPath(star, light);
        }
    }
}
