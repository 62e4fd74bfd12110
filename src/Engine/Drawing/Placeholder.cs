/*
 * Paints a checkerboard in development; otherwise Picture is null and Paint returns an image of
 * the asked size with nothing drawn, which EncodedImage keeps in place of pixels that failed to
 * decode.
 */
using Kestrane.Engine.Core;
using SkiaSharp;

namespace Kestrane.Engine.Drawing;

/// <summary>What development builds show in place of a picture that cannot be had; others show nothing.</summary>
static class Placeholder
{
    static readonly PerGame<Picture> picture = new(() => new(Paint(new SKSizeI(128, 128)), name: "Missing"));

    public static Picture? Picture => IsWanted ? picture.Value : null;

    /// <summary>
    /// Without a current game the pattern does not match, so this is false.
    /// </summary>
    static bool IsWanted => GameInstance.CurrentOrNull is { Options.Development: true };

    public static SKImage Paint(SKSizeI size)
    {
        const int fields = 4;
        using var surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height));
        if (IsWanted)
        {
            surface.Canvas.Clear(new SKColor(0xFFFF00C8));
            // Makes one unit one field: 128 pixels give 128 / 4 = 32 a side.
            surface.Canvas.Scale(size.Width / (float)fields, size.Height / (float)fields);
            using var paint = new SKPaint { Color = new SKColor(0xFF2B0036) };
            for (var row = 0; row < fields; row++)
            {
                // Even rows fill columns 0 and 2, odd rows 1 and 3.
                for (var column = row % 2; column < fields; column += 2)
                    surface.Canvas.DrawRect(column, row, 1, 1, paint);
            }
        }
        return surface.Snapshot();
    }
}
