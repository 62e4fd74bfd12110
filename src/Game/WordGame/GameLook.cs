using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.WordGame.Wheel;
using SkiaSharp;

namespace Kestrane.Game.WordGame;

/// <summary>The paints of the board and the wheel.</summary>
public sealed record GameLook
{
    static readonly Plate ivory = new(0xFFFFFBEE, 0xFFF8E6C0) { Corner = 0.5f, Lip = 0xFFC8A068, LipHeight = 8 };

    public static readonly GameLook New = new();

    /// <summary>The look from before the rebranding: ivory tiles and a china plate on a wooden table.</summary>
    public static readonly GameLook Classic = new()
    {
        Ground = new WoodenTable(),
        Tile = ivory with { Corner = 0.12f, Outline = 0 },
        Disc = new Plate(0xFFCFE0EE, 0xFFE4EEF6) { Corner = 0.5f, Rim = Palette.White, RimWidth = 16, Shadow = 20 },
        Letter = ivory with { Shadow = 5 },
        LetterShare = 22,
    };

    /// <summary>The look that the player has.</summary>
    public static GameLook Current => !QVGameManager.Available || QVGameManager.Instance.IsRebrandingUI() ? New : Classic;

    /// <summary>What takes the place of the landscapes; null for a look that has them.</summary>
    public Painting? Ground { get; init; }

    public Plate Tile { get; init; } = Plates.Tile with { Outline = 0 };

    /// <summary>The tiles of the header word, which uses all letters.</summary>
    public Plate HeaderTile { get; init; } = Plates.GoldTile;

    public Plate Cell { get; init; } =
        new(Palette.DeepNight.Fade(0.62f), Palette.DeepNight.Fade(0.3f))
        {
            Corner = 0.2f,
            Hollow = Palette.DeepNight.Fade(0.9f),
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
    public static FramedPanel Panel(SKColor tone) =>
        new(tone.Mix(Palette.White, 0.06f), tone.Mix(Palette.DeepNight, 0.3f)) { Corner = 48, RimWidth = 7 };
}
