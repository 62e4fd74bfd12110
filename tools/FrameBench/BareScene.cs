/*
 * Draws a landscape, a grid of tiles and turning flakes straight onto a Skia canvas, so that
 * EngineBench can set the engine's frames beside it. The constructor paints each picture once, at
 * its final pixel size, and Draw only copies these images. Time is counted in calls of Draw, a
 * sixtieth of a second each, so equal numbers of calls give equal motion at any speed. The images
 * live until Dispose.
 */
using SkiaSharp;

namespace Kestrane.FrameBench;

/// <summary>The gallery's busy page with nothing between it and the drawing library.</summary>
sealed class BareScene : IDisposable
{
    const int Tiles = 60;
    const int MovingTiles = 12;
    const int Flakes = 100;

    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);

    readonly SKImage landscape;
    readonly SKImage tile;
    readonly SKImage[] flakes;
    readonly float scale;
    double time;

    public BareScene(SKSizeI size)
    {
        scale = size.Width / 1080f;
        landscape = Paint(Background.Named("BGs/BG1")!, new(1080, 1920));
        tile = Paint(Plates.Tile, new(130, 130));
        flakes = [.. new[] { Skin.Gold, Skin.Green, Skin.Violet }.Select(skin => Paint(Plate.Flat(skin.Top), new(29, 29)))];
    }

    public void Draw(SKCanvas canvas)
    {
        time += 1 / 60.0;
        canvas.DrawImage(landscape, 0, 0, SKSamplingOptions.Default);
        for (var i = 0; i < Tiles; i++)
        {
            // Tiles that stay still get the default (0, 0) and so no offset; the others circle 60
            // units around their place.
            var (sin, cos) = i < MovingTiles ? Math.SinCos(time * 3 + i) : default;
            // Tile 20 is in column 2 of row 3, at (395, 655), which at half scale rounds to pixel
            // (198, 328). On whole pixels the image is copied one to one, so it needs no
            // smoothing.
            canvas.DrawImage(
                tile,
                (float)Math.Round((75 + i % 6 * 160 + 60 * cos) * scale),
                (float)Math.Round((235 + i / 6 * 140 + 60 * sin) * scale),
                SKSamplingOptions.Default);
        }
        for (var i = 0; i < Flakes; i++)
        {
            var flake = flakes[i % flakes.Length];
            canvas.Save();
            canvas.Translate(i * 97 % 1080 * scale, (float)((i * 211 + time * 500) % 1920) * scale);
            canvas.RotateDegrees((float)(time * 200 + i * 37));
            canvas.DrawImage(flake, -flake.Width / 2f, -flake.Height / 2f, smooth);
            canvas.Restore();
        }
    }

    public void Dispose()
    {
        landscape.Dispose();
        tile.Dispose();
        foreach (var flake in flakes)
            flake.Dispose();
    }

    /// <summary>
    /// Takes the size in units of the 1080 wide page; the caller owns the image, which outlives the
    /// surface disposed here.
    /// </summary>
    SKImage Paint(Painting painting, SKSize size)
    {
        var alpha = painting.IsOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul;
        using var surface = SKSurface.Create(new SKImageInfo(
            (int)(size.Width * scale), (int)(size.Height * scale), SKImageInfo.PlatformColorType, alpha));
        surface.Canvas.Scale(scale);
        painting.Paint(surface.Canvas, size);
        return surface.Snapshot();
    }
}
