using SkiaSharp;

namespace Kestrane.Game.Ui.Paint;

/// <summary>The colours of a button: its face, and the lip below, which also outlines its text.</summary>
public sealed record Skin(SKColor Top, SKColor Foot, SKColor Lip)
{
    /// <summary>The one main action of a screen.</summary>
    public static readonly Skin Gold = new(0xFFFFD15C, 0xFFFF9A2E, 0xFFB85B0A);

    /// <summary>Continue, claim.</summary>
    public static readonly Skin Green = new(0xFF7BE07A, 0xFF37B057, 0xFF1F7A3A);

    /// <summary>Everything else.</summary>
    public static readonly Skin Violet = new(0xFF8F6BE8, 0xFF6A45C9, 0xFF452A93);

    /// <summary>A second accent beside violet, such as that of extra words.</summary>
    public static readonly Skin Blue = new(0xFF62C8FF, 0xFF2F8BE4, 0xFF1A5AA8);

    /// <summary>The cross that closes a window.</summary>
    public static readonly Skin Red = new(0xFFFF7D8F, 0xFFEE3659, 0xFFA01838);

    /// <summary>Ribbons with a title; it stands out from the violet of the dimmed game.</summary>
    public static readonly Skin Crimson = new(0xFFFF8560, 0xFFE8403F, 0xFF962030);

    /// <summary>Gold, silver and bronze, for the first three places of a ranking.</summary>
    public static readonly IReadOnlyList<Skin> Medals =
    [
        new(0xFFFFE888, 0xFFFFBE3C, 0xFFB8700A),
        new(0xFFF0F6FF, 0xFFB4C6E8, 0xFF5E70A0),
        new(0xFFFFCFA0, 0xFFE8945A, 0xFF8E4A1E),
    ];

    /// <summary>A disabled button.</summary>
    public static readonly Skin Off = new(0xFFB4ABCB, 0xFF8F85AB, 0xFF655B82);
}
