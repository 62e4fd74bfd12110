/*
 * Paints a hexagon with a blurred shadow, an edge, a shaded face and a bright bevel, all from one
 * path drawn in a space 100 units wide.
 */
using SkiaSharp;

namespace Kestrane.Game.Features.Events.SeasonPass.Screens.Ladder;

/// <summary>The six-sided badge that a tier's number stands on.</summary>
sealed record TierBadge(Skin Skin) : Painting
{
    public override float Bleed => 16;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        using var path = SKPath.ParseSvgPathData("M50 10L86 30V70L50 90L14 70V30Z");
        using var shadow = Brush.Soft(Palette.DeepNight.Fade(0.5f), 5);
        using var edge = Brush.Line(Skin.Lip, 18);
        using var face = Brush.Down(10, 90, Skin.Top, Skin.Foot);
        using var bevel = Brush.Down(10, 90, Skin.Top.Mix(Palette.White, 0.55f), Skin.Foot);
        (bevel.IsStroke, bevel.StrokeWidth, bevel.StrokeJoin) = (true, 8, SKStrokeJoin.Round);
        // Fits the path to the node's width: at 108 wide, each unit becomes 1.08. The shadow's
        // shift of 12 scales with it.
        canvas.Scale(size.Width / 100);
        canvas.Translate(0, 12);
        canvas.DrawPath(path, shadow);
        canvas.Translate(0, -12);
        foreach (var paint in (SKPaint[])[edge, face, bevel])
            canvas.DrawPath(path, paint);
    }
}
