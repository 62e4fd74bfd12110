/*
 * Builds the whole pack table once from the length rule and answers lookups from it. Packs follow
 * each other without gaps, so a level's pack is found by a binary search over the first levels.
 */
namespace Kestrane.Game.Core.Play.Progress.Packs;

/// <summary>Divides all levels into packs: short ones for newcomers, then longer ones of one length.</summary>
public static class PackConfig
{
    public const int TOTAL_PACKS = 1567;
    /// <summary>
    /// Must equal the sum of the pack lengths: 5 + 5 + 10 + 15 + 1563 * 20 = 31295.
    /// </summary>
    public const int TOTAL_LEVELS = 31295;

    static readonly PackInfo[] packs = GeneratePacks();
    /// <summary>
    /// Must stay below packs, since static fields are initialized in the order they are written.
    /// </summary>
    static readonly int[] starts = Array.ConvertAll(packs, pack => pack.StartLevelNumber);

    public static IReadOnlyList<PackInfo> GetAllPacks() => packs;

    public static PackInfo? GetPackInfo(int packIndex) => packs.ElementAtOrDefault(packIndex);

    /// <summary>The pack that a level belongs to; null behind the last one.</summary>
    public static PackInfo? GetPackForLevel(int levelNumber)
    {
        // A miss gives the complement of the next larger start's position. Level 12 lies between
        // starts 10 and 20, so ~found is 3 and the pack is 2. A negative level leads to index -1
        // and null.
        var found = Array.BinarySearch(starts, levelNumber);
        return levelNumber >= TOTAL_LEVELS ? null : GetPackInfo(found >= 0 ? found : ~found - 1);
    }

    /// <summary>
    /// The subtraction binds before "??", so a missing pack gives 0; level 12 gives 2.
    /// </summary>
    public static int GetLevelIndexInPack(int levelNumber) => levelNumber - GetPackForLevel(levelNumber)?.StartLevelNumber ?? 0;

    public static int GetLevelCountForPack(int packIndex) =>
        packIndex switch
        {
            < 2 => 5,
            2 => 10,
            3 => 15,
            _ => 20,
        };

    static PackInfo[] GeneratePacks()
    {
        var packs = new PackInfo[TOTAL_PACKS];
        var start = 0;
        for (var index = 0; index < TOTAL_PACKS; index++)
        {
            packs[index] = new(index, GetLevelCountForPack(index), start);
            start += packs[index].LevelCount;
        }
        return packs;
    }
}
