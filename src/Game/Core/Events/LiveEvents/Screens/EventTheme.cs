using SkiaSharp;

namespace Kestrane.Game.Core.Events.LiveEvents.Screens;

/// <summary>The colour world of an event or of the shop.</summary>
/// <param name="Skin">Its buttons and rims.</param>
/// <param name="Ink">Its darkest tone: outlines, pills, the foot of the ground.</param>
/// <param name="Ground">The top of the ground below the header.</param>
/// <param name="Sky">From the top to the horizon.</param>
/// <param name="Land">The mountains, the far hills and the near hills.</param>
public sealed record EventTheme(
    Skin Skin,
    SKColor Ink,
    SKColor Ground,
    (SKColor Top, SKColor Middle, SKColor Low) Sky,
    (SKColor Peaks, SKColor Far, SKColor Near) Land)
{
    public static readonly EventTheme Shop = new(
        new(0xFFFF7FB0, 0xFFE23C7C, 0xFF931A52), 0xFF4A1248, 0xFF8A2466,
        (0xFFB81E5A, 0xFFFF7FB0, 0xFFFFD9C8), (0xFFE88AB8, 0xFFD9589A, 0xFFB03578));

    public static readonly EventTheme SeasonPass = new(
        new(0xFF62A8FF, 0xFF2F66E4, 0xFF1A3A9C), 0xFF14246B, 0xFF2F52C0,
        (0xFF1E3FB8, 0xFF58A8FF, 0xFFD8F0FF), (0xFF7F9FF0, 0xFF8FDC8A, 0xFF4DB85E));

    public static readonly EventTheme Cards = new(
        new(0xFF5FD68A, 0xFF22A060, 0xFF11623F), 0xFF0C4436, 0xFF177A58,
        (0xFF36B4E8, 0xFF96DEE4, 0xFFCFF6E0), (0xFF7FB4DC, 0xFF94DC68, 0xFF50B855));

    public static readonly EventTheme Jigsaw = new(
        new(0xFFDD84F5, 0xFFA63FD0, 0xFF64208C), 0xFF3A1264, 0xFF7E2EAE,
        (0xFF6A2CC0, 0xFFE86CC8, 0xFFFFC2B0), (0xFFC870D0, 0xFFC964C4, 0xFFA444C4));

    public static readonly EventTheme HiddenTreasure = new(
        new(0xFFF5BE6A, 0xFFCF8235, 0xFF7E4518), 0xFF4A2410, 0xFF7A4620,
        (0xFF1B9A96, 0xFFB8EC9C, Palette.PaleGold), (0xFF5CB8A0, 0xFF6CC490, 0xFF3AA070))
    { Ribbon = Skin.Crimson };

    public static readonly EventTheme SurvivalRun = new(
        new(0xFF54DDF0, 0xFF159FD6, 0xFF0B5C9C), 0xFF0A3C78, 0xFF1484D0,
        (0xFF2A8CF0, 0xFF9FE4FF, 0xFFFFF3D0), (0xFF6FB8D8, 0xFF7FF0E8, 0xFF22C0E0))
    { Ribbon = Skin.Crimson };

    public static readonly EventTheme Cup = new(
        Skin.Crimson, 0xFF5E1226, 0xFFB02A38,
        (0xFFD8324A, 0xFFFF9A5C, 0xFFFFE6A0), (0xFFE8805E, 0xFFF0A04E, 0xFFD8602E));

    /// <summary>The game's own dusk, for whatever has no world of its own.</summary>
    public static readonly EventTheme Dusk = new(
        Skin.Violet, Palette.Night, 0xFF4B3391,
        (0xFF3B2A7A, 0xFFA860A8, 0xFFFFC98A), (0xFF9A5CB4, 0xFF8A54A4, 0xFF553893));

    public Skin Ribbon { get; init; } = Skin;

    /// <summary>The card of a small window.</summary>
    public CardLook Card => new(Ground.Mix(Skin.Foot, 0.5f), Ink, Ribbon);

    /// <summary>A bright panel in a golden rim.</summary>
    public FramedPanel Panel => new(Skin.Top, Skin.Foot);

    /// <summary>A dark panel in a rim of the theme, to hold other things.</summary>
    public FramedPanel DarkPanel => new(Ink, Ink.Mix(Ground, 0.4f))
    {
        RimTop = Skin.Top,
        RimFoot = Skin.Foot,
        Lip = Ink.Mix(SKColors.Black, 0.3f),
        RimWidth = 6,
    };

    /// <summary>A nearly white panel, for text in <see cref="Ink"/>.</summary>
    public FramedPanel LightPanel => new FramedPanel(Palette.White, Skin.Top.Mix(Palette.White, 0.72f)).WithRim(Skin);

    /// <summary>The ground of timers, counters and bars.</summary>
    public Plate Pill => Plate.Flat(Ink.Mix(SKColors.Black, 0.2f)) with { Rim = Palette.White.Fade(0.3f), RimWidth = 3 };
}
