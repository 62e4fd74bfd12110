/*
 * Paints a round-topped, flat-footed arch with a light rim, a gradient of the speaker's colour and
 * a sunburst inside.
 */
using SkiaSharp;

namespace Kestrane.Game.Features.Story.Playback.Dialogue;

/// <summary>An arch in a speaker's colour, which sets the portrait apart from the room behind it.</summary>
sealed record PortraitFrame(SKColor Color) : Painting
{
    const float Rim = 12;

    public override float Bleed => Rim;

    public override bool TakesTime => true;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        var radius = size.Width / 2;
        // One radius taller than the frame, so that the lower round corners fall under the clip:
        // at 400 by 600 the shape is 800 high and its sides stay straight down to 600.
        using var arch = new SKRoundRect(SKRect.Create(size.Width, size.Height + radius), radius);
        canvas.ClipRect(new(-Bleed, -Bleed, size.Width + Bleed, size.Height));
        using var rim = Brush.Line(0xFFFFF3D6, Rim * 1.6f);
        using var face = Brush.Down(0, size.Height, Color.Mix(Palette.White, 0.5f), Color, Color.Mix(Palette.Night, 0.45f));
        // Drawn before the face, which covers the inner half of the stroke and leaves 9.6 outside,
        // within the bleed of 12.
        canvas.DrawRoundRect(arch, rim);
        canvas.DrawRoundRect(arch, face);
        canvas.ClipRoundRect(arch, antialias: true);
        Sunburst.Draw(canvas, new(radius, radius * 0.8f), size.Width, Palette.White.Fade(0.3f));
    }
}
