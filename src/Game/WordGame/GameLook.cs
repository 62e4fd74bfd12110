using Kestrane.Game.Core.Manager;
using SkiaSharp;

namespace Kestrane.Game.WordGame;

/// <summary>The paints of the board and the wheel.</summary>
public sealed record GameLook
{
    public static readonly GameLook New = new();

    /// <summary>The look from before the rebranding: flat, on one colour.</summary>
    public static readonly GameLook Classic = new()
    {
        Ground = 0xFF3D6E8F,
        Tile = Plate.Flat(0xFFFFFFFF) with { Corner = 0.1f },
        HeaderTile = Plate.Flat(0xFFFFE08A) with { Corner = 0.1f },
        Cell = Plate.Flat(0x50FFFFFF) with { Corner = 0.1f },
        Row = Plate.Flat(0xFF2C5470) with { Corner = 0.14f },
        Disc = Plate.Flat(0xFFD5E3EC),
        Letter = Plate.Flat(Palette.White),
        Traced = Plate.Flat(Skin.Gold.Foot),
        LetterShare = 22,
    };

    /// <summary>The look that the player has.</summary>
    public static GameLook Current => !QVGameManager.Available || QVGameManager.Instance.IsRebrandingUI() ? New : Classic;

    /// <summary>One colour in place of a landscape; null for a look with landscapes.</summary>
    public SKColor? Ground { get; init; }

    public Plate Tile { get; init; } = Plates.Tile;

    /// <summary>The tiles of the header word, which uses all letters.</summary>
    public Plate HeaderTile { get; init; } = Plates.GoldTile;

    public Plate Cell { get; init; } =
        new(Palette.DeepNight.Fade(0.62f), Palette.DeepNight.Fade(0.3f))
        {
            Corner = 0.2f,
            Rim = Palette.White.Fade(0.34f),
            RimWidth = 3,
        };

    public Plate HeaderCell => Cell with { Rim = Skin.Gold.Top, RimWidth = 4 };

    /// <summary>The plate under each word, which makes it read as one.</summary>
    public Plate Row { get; init; } = Plate.Flat(Palette.White.Fade(0.1f)) with { Corner = 0.24f };

    public Painting Disc { get; init; } = new WheelDisc();

    /// <summary>The tile under a letter of the wheel.</summary>
    public Plate Letter { get; init; } = Plates.Tile with { Corner = 0.5f, Rim = Palette.White, RimWidth = 3, Shadow = 5 };

    /// <summary>The same tile while its letter belongs to the traced word.</summary>
    public Plate Traced { get; init; } = Plate.Raised(Skin.Gold);

    /// <summary>The wheel's letters shrink when its radius divided by their number falls below this.</summary>
    public float LetterShare { get; init; } = 32;

    /// <summary>The board's panel, in a colour of what lies behind it.</summary>
    public static Plate Panel(SKColor tone) =>
        new(tone.Fade(0.95f), tone.Mix(Palette.DeepNight, 0.25f).Fade(0.95f))
        {
            Corner = 48,
            Rim = tone.Mix(Palette.White, 0.55f),
            RimWidth = 5,
        };
}
