namespace Kestrane.Game.Core.Progress.Packs;

/// <summary>Divides all levels into packs: short ones for newcomers, then longer ones of one length.</summary>
public static class PackConfig
{
    public const int TOTAL_PACKS = 1567;

    static readonly PackInfo[] packs = GeneratePacks();

    public static IReadOnlyList<PackInfo> GetAllPacks() => packs;

    public static PackInfo? GetPackInfo(int packIndex) => packs.ElementAtOrDefault(packIndex);

    /// <summary>The pack that a level belongs to, or none behind the last one.</summary>
    public static PackInfo? GetPackForLevel(int levelNumber) =>
        levelNumber < 0 ? null : Array.Find(packs, pack => levelNumber <= pack.EndLevelNumber);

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
