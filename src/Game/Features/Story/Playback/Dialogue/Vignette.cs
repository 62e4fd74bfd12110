/*
 * Draws a radial gradient in a unit square and scales the canvas to the target, so the dark rim
 * stretches into an ellipse.
 */
using SkiaSharp;

namespace Kestrane.Game.Features.Story.Playback.Dialogue;

/// <summary>Darkness that closes in from the edges.</summary>
sealed record Vignette : Painting
{
    public override void Paint(SKCanvas canvas, SKSize size)
    {
        SKColor[] colors = [SKColors.Black.Fade(0), SKColors.Black];
        // The fade starts 0.4 × 0.72 = 0.288 from the centre.
        using var shader = SKShader.CreateRadialGradient(new(0.5f, 0.5f), 0.72f, colors, [0.4f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.Scale(size.Width, size.Height);
        canvas.DrawRect(0, 0, 1, 1, paint);
    }
}
