namespace Kestrane.Painters.HiddenTreasure;

/// <summary>The door of a stage.</summary>
/// <param name="Stone">The colour of its temple.</param>
/// <param name="Leaf">The colour of the door itself.</param>
/// <param name="Guardian">The emoji that stands on its pillars; "fire" makes them torches.</param>
/// <param name="Kinds">The kind of each gem, in the order of the settings.</param>
sealed record Door(int Number, string Stone, string Leaf, Arch Arch, string Guardian, params string[] Kinds)
{
    public static readonly Door[] All =
    [
        new(1, "#EEAE52", "#2FB0A4", Arch.Round, "fire", "ruby", "sapphire", "amethyst"),
        new(2, "#A2BE72", "#C8503E", Arch.Stepped, "frog", "emerald", "topaz", "aqua"),
        new(3, "#E08E6A", "#3A6AC8", Arch.Pointed, "parrot", "topaz", "rose", "emerald", "ruby"),
        new(4, "#E6BC6C", "#7A48C0", Arch.Round, "monkey-face", "aqua", "emerald", "ruby", "topaz"),
        new(5, "#86A2E0", "#1E8A6A", Arch.Stepped, "moai", "ruby", "amethyst", "topaz", "sapphire"),
        new(6, "#DC9CA8", "#246A9C", Arch.Pointed, "butterfly", "rose", "topaz", "aqua", "emerald"),
        new(7, "#62BCA0", "#8A3468", Arch.Round, "snake", "sapphire", "emerald", "topaz", "ruby", "aqua"),
        new(8, "#C8784C", "#2C7A44", Arch.Stepped, "tiger-face", "amethyst", "rose", "sapphire", "topaz", "ruby"),
        new(9, "#9880D8", "#28306E", Arch.Pointed, "crescent-moon", "aqua", "rose", "topaz", "sapphire", "emerald", "ruby"),
        new(10, "#F6C040", "#B82848", Arch.Round, "sun-with-face", "sapphire", "emerald", "amethyst", "aqua", "topaz", "rose"),
    ];

    // One for each size of the grid, from 4 x 4 to 8 x 8, with the units that a tile measures in the door.
    static readonly (double Tile, Setting[] Settings)[] layouts =
    [
        (112, [new(2, 2, 0, 0), new(2, 1, -1.6, 0.2, true), new(1, 1, 1.6, 0.2)]),
        (96, [new(2, 2, 0, -0.55), new(3, 1, 0, 1.05), new(2, 1, -1.85, -0.1, true), new(1, 1, 1.85, -0.1)]),
        (88, [new(3, 2, -1.05, -0.35), new(2, 2, 1.55, -0.35), new(3, 1, 1.05, 1.2), new(2, 1, -1.55, 1.2)]),
        (70, [new(3, 2, -1.7, 1.1), new(3, 2, 1.7, 1.1), new(2, 2, -1.6, -1), new(3, 1, 1.15, -0.55), new(1, 1, 1.15, -1.6)]),
        (62, [new(3, 3, 0, -0.55), new(3, 2, -2.6, -0.25, true), new(2, 2, 2.65, -0.1), new(4, 1, 0, 1.8), new(2, 1, -3, 1.8),
            new(2, 1, 3, 1.8)]),
    ];

    public double Tile => layouts[(Number - 1) / 2].Tile;

    /// <summary>The second door of each size has them mirrored.</summary>
    public IEnumerable<(Gem Gem, Setting Setting)> Gems =>
        layouts[(Number - 1) / 2].Settings.Zip(Kinds, (setting, kind) =>
            (new Gem(kind, setting.Width, setting.Height), Number % 2 == 0 ? setting with { X = -setting.X } : setting));
}
