/*
 * Paints circles from back to front, each covering the middle of the one before, so the order of
 * the calls makes the rings. The width alone sets the radius, while the height only stretches the
 * gradients, so a square size is expected.
 */
using SkiaSharp;

namespace Kestrane.Game.WordGame.Wheel;

/// <summary>The ground of a letter wheel: a shallow dish in a golden rim.</summary>
public sealed record WheelDisc : Painting
{
    const float Rim = 14;
    const float Lip = 10;

    public override float Bleed => 50;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        var radius = size.Width / 2;
        var middle = new SKPoint(radius, radius);
        using var shadow = Brush.Soft(Palette.DeepNight.Fade(0.45f), 11);
        using var lip = Brush.Flat(Skin.Gold.Lip);
        using var rim = Brush.Gold(0, size.Height);
        using var wall = Brush.Down(0, size.Height, 0xFFA58CDE, 0xFFF6F0FF);
        using var dish = Brush.Down(0, size.Height, 0xFFD2C2F6, 0xFFE6DCFC, 0xFFE0D4FA);
        canvas.DrawCircle(radius, radius + Lip + 8, radius, shadow);
        canvas.DrawCircle(radius, radius + Lip, radius, lip);
        canvas.DrawCircle(middle, radius, rim);
        canvas.DrawCircle(middle, radius - Rim, wall);
        // Being 6 smaller and 3 lower, the dish leaves 9 of the wall at the top and 3 at the
        // bottom.
        canvas.DrawCircle(radius, radius + 3, radius - Rim - 6, dish);
    }
}
