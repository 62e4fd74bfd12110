using SkiaSharp;

namespace Kestrane.FrameBench;

/// <summary>The busy scene with nothing between it and the drawing library.</summary>
sealed class BareScene : IDisposable
{
    const int Bleed = 12;

    readonly SKPaint paint = new() { IsAntialias = true };
    readonly float scale;
    readonly SKImage backdrop;
    readonly SKImage tile;

    public BareScene(SKSizeI size)
    {
        scale = size.Width / 1080f;
        backdrop = Paint(new Backdrop(), new(1080, 1920), 0);
        tile = Paint(new Tile(), new(Pieces.TileSize, Pieces.TileSize), Bleed);
    }

    public void Draw(SKCanvas canvas, double time)
    {
        canvas.DrawImage(backdrop, 0, 0, SKSamplingOptions.Default);
        for (var i = 0; i < Pieces.Tiles; i++)
        {
            var corner = (Pieces.Tile(i, time) - new System.Numerics.Vector2(Pieces.TileSize / 2f + Bleed)) * scale;
            canvas.DrawImage(tile, MathF.Round(corner.X), MathF.Round(corner.Y), SKSamplingOptions.Default);
        }
        for (var i = 0; i < Pieces.Confetti; i++)
        {
            var (place, turn) = Pieces.Flake(i, time);
            canvas.Save();
            canvas.Translate(place.X * scale, place.Y * scale);
            canvas.RotateDegrees(turn);
            canvas.Scale(scale);
            paint.Color = Pieces.Color(i);
            canvas.DrawRect(-Pieces.ConfettiSize.Width / 2, -Pieces.ConfettiSize.Height / 2, Pieces.ConfettiSize.Width, Pieces.ConfettiSize.Height, paint);
            canvas.Restore();
        }
    }

    public void Dispose()
    {
        paint.Dispose();
        backdrop.Dispose();
        tile.Dispose();
    }

    SKImage Paint(Painting painting, SKSize size, float bleed)
    {
        using var surface = SKSurface.Create(new SKImageInfo(
            (int)MathF.Ceiling((size.Width + 2 * bleed) * scale),
            (int)MathF.Ceiling((size.Height + 2 * bleed) * scale),
            SKImageInfo.PlatformColorType,
            painting.IsOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul));
        surface.Canvas.Scale(scale);
        surface.Canvas.Translate(bleed, bleed);
        painting.Paint(surface.Canvas, size);
        return surface.Snapshot();
    }
}
