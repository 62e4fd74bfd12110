/*
 * Holds the picture paths, colours and panels of the event, and maps a vial's index to its colour
 * and bottle. GetVialColor is the root of that mapping: the potion colour, the bottle and the
 * shards all go through it. Pictures lists the images that PreparePictures decodes and
 * ReleasePictures releases, so one that is added there takes part in both.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using SkiaSharp;

namespace Kestrane.Game.Features.Events.VialSort.Screens;

/// <summary>
/// The looks of vial sort. Each colour has a bottle of its own shape, for players who cannot tell the colours apart.
/// </summary>
static class VialSortVisuals
{
    public const string Cauldron = "VialSort/Cauldron";
    public const string Points = "VialSort/Elixir";
    public const string Ghost = "VialSort/Ghost";
    public const string LeftProp = "VialSort/Potions";
    public const string RightProp = "VialSort/Tomes";

    const int COLOR_COUNT = 8;

    /// <summary>
    /// Indexed by the number of a VialColor, so the order must follow that enum and the length must
    /// be COLOR_COUNT.
    /// </summary>
    static readonly SKColor[] potions =
        [0xFFE63333, 0xFF3366E6, 0xFF33CC4D, 0xFFF2D933, 0xFF9933CC, 0xFFFF991A, 0xFFFF80B3, 0xFF33D9D9];

    public static readonly EventTheme Theme = new(
        new(0xFF4FE0C8, 0xFF17A39C, 0xFF0B6268), 0xFF12284E, 0xFF1B5E78, (0xFF2A2678, 0xFF4F7FD0, 0xFFB8F5D8),
        (0xFF6C86CC, 0xFF45A8AE, 0xFF24808E))
    { Ribbon = Skin.Violet };

    public static readonly FramedPanel Cabinet = new(0xFF3A2470, 0xFF533088)
    {
        RimTop = 0xFFD99A5B,
        RimFoot = 0xFF9A5A2C,
        Lip = 0xFF5E3218,
        RimWidth = 22,
        Corner = 64,
    };

    /// <summary>
    /// Copies the colours of Cabinet. Static fields are set from top to bottom, so it must stay
    /// below it.
    /// </summary>
    public static readonly FramedPanel Tray = Cabinet with { RimWidth = 10, Corner = 48 };

    public static readonly Plate Plank = new(0xFFE8B072, 0xFFB86A38) { Corner = 8, Lip = 0xFF6E3A1A, LipHeight = 9, Shadow = 10 };

    /// <summary>What rises from the cauldron.</summary>
    public static readonly ParticleEffect Bubbles = new()
    {
        Shapes = [Plate.Flat(0x90FFFFFF) with { Rim = Palette.White, RimWidth = 2 }],
        Size = (10, 26),
        Colors = [0xFF6CF2B0, 0xFFC8FFE8],
        Rate = 4,
        Seconds = double.PositiveInfinity,
        Life = (1.4f, 2.2f),
        Direction = (70, 110),
        Speed = (40, 75),
    };

    /// <summary>
    /// Colours repeat after eight vials: index 9 gives 9 % 8 = 1, the same as index 1. The index
    /// must not be negative, as the remainder would be too.
    /// </summary>
    public static VialColor GetVialColor(int vialIndex) => (VialColor)(vialIndex % COLOR_COUNT);

    /// <summary>The colour of a vial's potion.</summary>
    public static SKColor GetColor(int vialIndex) => potions[(int)GetVialColor(vialIndex)];

    public static string Bottle(int vialIndex) => $"VialSort/{GetVialColor(vialIndex)}";

    public static string Shards(int vialIndex) => $"{Bottle(vialIndex)}Broken";

    public static string StillLife(int shelf) => $"VialSort/Shelf{shelf}";

    /// <summary>Decodes the pictures on other threads, which would otherwise take half of the screen's first frame.</summary>
    public static Task PreparePictures()
    {
        // The list is built on the caller's thread; only the reading of Image, which decodes, goes
        // to the workers.
        var pictures = Pictures().ToList();
        return Task.Run(() => Parallel.ForEach(pictures, picture => _ = picture.Image));
    }

    public static void ReleasePictures()
    {
        foreach (var picture in Pictures())
            picture.Release();
    }

    static IEnumerable<Picture> Pictures()
    {
        var vials = Enumerable.Range(0, COLOR_COUNT).ToList();
        var stillLifes = Enumerable.Range(0, VialSortCabinet.MAX_VISIBLE_HISTORY).Select(StillLife);
        string[] paths = [.. stillLifes, LeftProp, RightProp, Ghost, .. vials.Select(Bottle), .. vials.Select(Shards)];
        // OfType drops nulls, so a path without a picture is passed over.
        return paths.Select(path => Resources.Picture(path)).OfType<Picture>();
    }
}
