using SkiaSharp;

namespace Kestrane.Game.Ui.Paint;

/// <summary>The colours of a card: those of its face, which lies in a golden rim, and of the ribbon with its title.</summary>
public sealed record CardLook(SKColor Top, SKColor Foot, Skin Ribbon)
{
    /// <summary>For text in <see cref="Palette.Ink"/>.</summary>
    public static readonly CardLook Paper = new(Palette.White, Palette.Paper, Skin.Crimson);

    /// <summary>For white text, and for rewards.</summary>
    public static readonly CardLook Violet = new(0xFF8A4FE8, 0xFF3A2288, Skin.Crimson);

    public FramedPanel Panel => new(Top, Foot) { Corner = 60, RimWidth = 10, IsCard = true };
}
