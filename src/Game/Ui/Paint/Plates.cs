namespace Kestrane.Game.Ui.Paint;

/// <summary>The plates that all screens share.</summary>
public static class Plates
{
    /// <summary>A translucent panel on the landscape.</summary>
    public static readonly Plate Panel = new(Palette.Night.Fade(0.56f), Palette.DeepNight.Fade(0.5f)) { Corner = 44 };

    /// <summary>The background of counters and round buttons.</summary>
    public static readonly Plate Pill = Panel with { Corner = 0.5f, Rim = Palette.White.Fade(0.16f), RimWidth = 3 };

    /// <summary>The background of toasts.</summary>
    public static readonly Plate Toast =
        Plate.Flat(Palette.DeepNight.Fade(0.94f)) with { Rim = 0xFFB9A6E6, RimWidth = 4, Shadow = 20 };

    /// <summary>The track of a bar on a dark background.</summary>
    public static readonly Plate Groove = Toast with { Shadow = 0, RimWidth = 3, Rim = Palette.White.Fade(0.3f) };

    /// <summary>The track of a bar on a card; dark, so that its white text can be read.</summary>
    public static readonly Plate BarTrack = new(0xFF45307F, 0xFF6650AC) { Hollow = Palette.DeepNight.Fade(0.6f) };

    public static readonly Plate Card = new(Palette.White, Palette.Paper) { Corner = 64, Shadow = 26 };

    /// <summary>An inset area of a card.</summary>
    public static readonly Plate Inset = new(0xFFE2D8F8, 0xFFDCD0F6) { Corner = 40 };

    public static readonly Plate Tile =
        new(Palette.White, Palette.Paper) { Corner = 0.2f, Lip = 0xFFB9AADD, LipHeight = 8 };

    public static readonly Plate GoldTile =
        new(Skin.Gold.Top, Skin.Gold.Foot) { Corner = 0.2f, Lip = Skin.Gold.Lip, LipHeight = 8 };

    /// <summary>An empty cell.</summary>
    public static readonly Plate Cell =
        Plate.Flat(Palette.White.Fade(0.28f)) with { Corner = 0.2f, Rim = Palette.White.Fade(0.42f), RimWidth = 3 };

    /// <summary>The track of a switch.</summary>
    public static readonly Plate Track = Plate.Flat(0xFFC6B7EA);

    /// <summary>The knob of a switch.</summary>
    public static readonly Plate Knob =
        new(Palette.White, Palette.Paper) { Corner = 0.5f, Lip = 0xFFB9AADD, LipHeight = 5, Shadow = 5 };

    public static readonly Plate Badge = new(0xFFFF6680, Palette.Badge) { Corner = 0.5f };

    /// <summary>The background of a small round button, such as an arrow.</summary>
    public static readonly Plate Token = Plate.Chip(Skin.Violet, rim: 6);

    /// <summary>The background of avatars.</summary>
    public static readonly Plate Portrait =
        new(0xFFD6EEFF, 0xFF9CCBF5) { Corner = 0.5f, Rim = Palette.Night, RimWidth = 7 };
}
