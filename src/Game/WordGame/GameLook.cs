using Kestrane.Game.Core.Manager;
using SkiaSharp;

namespace Kestrane.Game.WordGame;

/// <summary>What the board and the wheel are made of.</summary>
public sealed record GameLook
{
    public static readonly GameLook New = new();

    /// <summary>The game as players of the first years know it: plain, on one colour.</summary>
    public static readonly GameLook Classic = new()
    {
        Ground = 0xFF3D6E8F,
        Panel = Plate.Flat(0x30FFFFFF) with { Corner = 20 },
        Tile = Plate.Flat(0xFFFFFFFF) with { Corner = 0.1f },
        HeaderTile = Plate.Flat(0xFFFFE08A) with { Corner = 0.1f },
        Cell = Plate.Flat(0x50FFFFFF) with { Corner = 0.1f },
        Row = Plate.Flat(0xFF2C5470) with { Corner = 0.14f },
        Disc = Plate.Flat(0xE0FFFFFF),
        Traced = Plate.Flat(Skin.Gold.Foot),
        LetterShare = 22,
    };

    /// <summary>One colour in place of a landscape.</summary>
    public SKColor? Ground { get; init; }

    public Plate Panel { get; init; } = Plates.Panel;

    public Plate Tile { get; init; } = Plates.Tile;

    /// <summary>The tiles of the word that takes all letters.</summary>
    public Plate HeaderTile { get; init; } = Plates.GoldTile;

    public Plate Cell { get; init; } = Plates.Cell;

    /// <summary>What lies below each word. No cloud shows through it.</summary>
    public Plate Row { get; init; } = Plate.Flat(0xFF2E1D62) with { Corner = 0.24f };

    public Plate Disc { get; init; } = Plates.Disc;

    /// <summary>What stands below a letter that belongs to the traced word.</summary>
    public Plate Traced { get; init; } = Plates.GoldTile with { Corner = 0.5f };

    /// <summary>How far each letter's share of the wheel's radius may shrink before the letters do.</summary>
    public float LetterShare { get; init; } = 32;

    /// <summary>The look that the player has.</summary>
    public static GameLook Current =>
        !QVGameManager.Available || QVGameManager.Instance.IsRebrandingUI() ? New : Classic;
}
