using System.Numerics;
using SkiaSharp;

namespace Kestrane.Game.Core.Events.LiveEvents.Screens;

/// <summary>
/// A whole window of an event: sky, rays, mountains and wooded hills down to a golden line, then dark ground with diamonds.
/// </summary>
/// <param name="Theme">Its colours.</param>
/// <param name="Sun">Where the rays spread, from the upper left corner.</param>
/// <param name="Horizon">How far from the top the ground begins.</param>
public sealed record EventBackdrop(EventTheme Theme, Vector2 Sun, float Horizon) : Painting
{
    const float Diamond = 135;
    const string Peak = "M-300 0L-126-127L-24-218Q0-240 24-218L150-104L300 0Z";
    const string Snow = "M-87-161L-24-218Q0-240 24-218L90-159L45-170L15-145L-27-173Z";
    const string Shade = "M0-229L24-218L150-104L300 0H60L-12-92L24-143Z";

    // From the sun: to the right, and up from the horizon as a part of the sky's height.
    static readonly (float X, float Up, float Scale)[] clouds =
        [(-370, 0.58f, 1), (390, 0.62f, 0.85f), (-900, 0.75f, 0.8f), (900, 0.8f, 1.1f), (1450, 0.66f, 0.8f), (1900, 0.84f, 1)];

    static readonly (float X, float Scale)[] peaks =
        [(-900, 1.2f), (900, 1.3f), (-450, 1), (460, 0.92f), (1350, 1), (1800, 1.25f)];

    public override bool IsOpaque => true;

    public override bool TakesTime => true;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        PaintSky(canvas, size);
        PaintLand(canvas, size);
        PaintGround(canvas, size);
    }

    /// <summary>The light on an event's ground, below the middle of its header, and the faint pattern.</summary>
    public static void PaintLitPattern(SKCanvas canvas, SKRect area, float middle)
    {
        // Makes the ground's own colour brighter; white would turn it milky.
        using var glow = Brush.Ball(new(middle, area.Top + 0.3f * area.Height), 1100, 0xFF505050, 0xFF000000);
        glow.BlendMode = SKBlendMode.ColorDodge;
        canvas.DrawRect(area, glow);
        using var light = Brush.Flat(Palette.White.Fade(0.05f));
        for (var y = area.Top; y < area.Bottom; y += Diamond)
        {
            for (var x = area.MidX % Diamond - Diamond; x < area.Right + Diamond; x += Diamond)
                canvas.Stamp("M0 0l.5 .5l-.5 .5l-.5-.5Z", x, y, Diamond, light);
        }
    }

    void PaintSky(SKCanvas canvas, SKSize size)
    {
        using (var sky = Brush.Down(0, Horizon, Theme.Sky.Top, Theme.Sky.Middle, Theme.Sky.Low))
            canvas.DrawRect(-1, -1, size.Width + 2, Horizon + 2, sky);
        Sunburst.Draw(canvas, new(Sun.X, Sun.Y), Math.Max(720, size.Width * 0.5f), 0x78FFFBE0, count: 18);
        using var white = Brush.Down(-80, 40, Palette.White.Fade(0.85f), Palette.White.Fade(0.45f));
        foreach (var (x, up, scale) in clouds)
            canvas.Stamp(Woodland.Cloud, Sun.X + x, Horizon * (1 - up), scale, white);
    }

    void PaintLand(SKCanvas canvas, SKSize size)
    {
        var depth = Math.Clamp(Horizon / 520, 0.6f, 1.5f);
        using var rock = Brush.Down(-230, 0, Theme.Land.Peaks, Theme.Land.Peaks.Mix(Theme.Sky.Low, 0.7f));
        using var snow = Brush.Flat(Palette.White.Mix(Theme.Sky.Low, 0.25f));
        using var shade = Brush.Down(-230, 0, Palette.Night.Fade(0.2f), Palette.Night.Fade(0));
        foreach (var (x, scale) in peaks)
        {
            foreach (var (outline, paint) in new[] { (Peak, rock), (Snow, snow), (Shade, shade) })
                canvas.Stamp(outline, Sun.X + x, Horizon - 50 * depth, scale * depth, paint);
        }

        var land = new SKSize(size.Width, Horizon);
        Woodland.PaintHill(canvas, land, Horizon - 115 * depth, phase: 1.3f, Theme.Land.Far, 84 * depth, clearing: Sun.X);
        Woodland.PaintHill(canvas, land, Horizon - 50 * depth, phase: 4.1f, Theme.Land.Near, 150 * depth, clearing: Sun.X);
    }

    void PaintGround(SKCanvas canvas, SKSize size)
    {
        using (var ground = Brush.Down(Horizon, size.Height, Theme.Ground, Theme.Ink))
            canvas.DrawRect(-1, Horizon, size.Width + 2, size.Height, ground);
        PaintLitPattern(canvas, new(0, Horizon, size.Width, size.Height), Sun.X);
        using var shadow = Brush.Down(Horizon, Horizon + 60, Theme.Ink.Fade(0.7f), Theme.Ink.Fade(0));
        canvas.DrawRect(0, Horizon, size.Width, 60, shadow);
        using var gold = Brush.Gold(Horizon - 6, Horizon + 6);
        canvas.DrawRect(0, Horizon - 6, size.Width, 12, gold);
    }
}
