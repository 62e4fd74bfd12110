using SkiaSharp;

namespace Kestrane.Game.Ui.Paint;

/// <summary>The colours that all screens share.</summary>
public static class Palette
{
    public static readonly SKColor White = SKColors.White;

    /// <summary>Text on light.</summary>
    public static readonly SKColor Ink = 0xFF43307E;

    /// <summary>Text on gold.</summary>
    public static readonly SKColor Umber = 0xFF7A3C05;

    /// <summary>Coins that the player gets, on light.</summary>
    public static readonly SKColor Bronze = 0xFFC2640C;

    /// <summary>Highlighted text and trimmings on a dark ground.</summary>
    public static readonly SKColor PaleGold = 0xFFFFE795;

    /// <summary>Rays and glows behind a prize.</summary>
    public static readonly SKColor Sunlight = 0xC0FFE9A0;

    /// <summary>Panels on the landscape, and dimming.</summary>
    public static readonly SKColor Night = 0xFF24164A;

    public static readonly SKColor DeepNight = 0xFF1E1240;

    /// <summary>The bottom colour of cards and tiles, which are white at the top.</summary>
    public static readonly SKColor Paper = 0xFFEFE7FF;

    /// <summary>Notification badges.</summary>
    public static readonly SKColor Badge = 0xFFFF4D6D;

    /// <summary>The colour with the given opacity.</summary>
    public static SKColor Fade(this SKColor color, float alpha) => color.WithAlpha((byte)(color.Alpha * alpha + 0.5f));

    /// <summary>Interpolates between two colours.</summary>
    public static SKColor Mix(this SKColor from, SKColor to, float part) =>
        new(
            (byte)float.Lerp(from.Red, to.Red, part),
            (byte)float.Lerp(from.Green, to.Green, part),
            (byte)float.Lerp(from.Blue, to.Blue, part),
            (byte)float.Lerp(from.Alpha, to.Alpha, part));
}
