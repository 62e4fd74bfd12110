/*
 * Describes the busy scene: its counts, sizes, colours and two of its paintings. Places and turns
 * depend on nothing but an index and a time, so no state is kept between frames and the same time
 * gives the same picture.
 */
using System.Numerics;
using SkiaSharp;

namespace Kestrane.FrameBench;

/// <summary>What the busy scene is made of, in units of 1080 x 1920 from the upper left corner on.</summary>
static class Pieces
{
    public const int Tiles = 60;
    public const int MovingTiles = 12;
    public const int Confetti = 100;
    public const int TileSize = 130;

    public static readonly SKSize ConfettiSize = new(18, 30);

    static readonly SKColor[] colors = [new(0xFFFF4D6D), new(0xFFFFD15C), new(0xFF7BE07A), new(0xFF8F6BE8)];

    /// <summary>The middle of a tile.</summary>
    public static Vector2 Tile(int index, double time)
    {
        // Six columns and ten rows: tile 20 is in column 2 of row 3, so its middle is at (460,
        // 720).
        var place = new Vector2(140 + index % 6 * 160, 300 + index / 6 * 140);
        // Three radians a second make a round in about 2.1 seconds; the index sets each tile one
        // radian ahead of the last.
        var (sin, cos) = Math.SinCos(time * 3 + index);
        return index < MovingTiles ? place + new Vector2((float)cos, (float)sin) * 60 : place;
    }

    /// <summary>The middle of a confetti piece and its turn in degrees.</summary>
    public static (Vector2 Place, float Turn) Flake(int index, double time) =>
        (new(index * 97 % 1080, (float)((index * 211 + time * 300) % 1920)), (float)(time * 200 + index * 37));

    public static SKColor Color(int index) => colors[index % colors.Length];
}

sealed record Backdrop : Painting
{
    /// <summary>
    /// Holds only while the gradient's colours all have full alpha and the paint covers the whole
    /// canvas.
    /// </summary>
    public override bool IsOpaque => true;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        using var shader = SKShader.CreateLinearGradient(
            default,
            new(0, size.Height),
            [new(0xFF3B2A7A), new(0xFF7A4FB0), new(0xFFF08A7E), new(0xFFFFC98A)],
            SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawPaint(paint);
    }
}

sealed record Tile : Painting
{
    /// <summary>
    /// The shadow, 6 units lower and blurred, reaches past the tile's size.
    /// </summary>
    public override float Bleed => 12;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        using var shadow = new SKPaint
        {
            Color = SKColors.Black.WithAlpha(90),
            MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 4),
        };
        using var face = new SKPaint { Color = new(0xFFEFE7FF), IsAntialias = true };
        // The shadow goes first, so that the face covers all but its rim.
        canvas.DrawRoundRect(0, 6, size.Width, size.Height, 26, 26, shadow);
        canvas.DrawRoundRect(0, 0, size.Width, size.Height, 26, 26, face);
    }
}
