using SkiaSharp;

namespace Kestrane.Game.WordGame.Praise;

/// <summary>Warm light that comes in from all edges.</summary>
sealed record EdgeGlow : Painting
{
    const float Depth = 110;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        // From gold to rose: plain gold turns brown over the evening's violet.
        var (light, rose) = (new SKColor(0xFFFFC98A), new SKColor(0xFFF08A7E));
        Shine(SKRect.Create(Depth, size.Height), new(0, 0), new(Depth, 0));
        Shine(SKRect.Create(size.Width - Depth, 0, Depth, size.Height), new(size.Width, 0), new(size.Width - Depth, 0));
        Shine(SKRect.Create(size.Width, Depth), new(0, 0), new(0, Depth));
        Shine(SKRect.Create(0, size.Height - Depth, size.Width, Depth), new(0, size.Height), new(0, size.Height - Depth));

        void Shine(SKRect strip, SKPoint edge, SKPoint end)
        {
            using var shader = SKShader.CreateLinearGradient(edge, end, [light.Fade(0.6f), rose.Fade(0.3f), rose.Fade(0)], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = shader, IsDither = true };
            canvas.DrawRect(strip, paint);
        }
    }
}
