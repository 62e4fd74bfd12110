namespace Kestrane.Game.Core.Play.Progress.Packs;

/// <summary>
/// How far the player is with the packs. Only what was paid is kept; the rest follows from the level they have reached.
/// </summary>
public static class PackPrefs
{
    const string KEY_HIGHEST_UNLOCKED_PACK = "Update2026_HighestUnlockedPack";
    const string KEY_PACK_REWARD_CLAIMED_PREFIX = "Update2026_PackRewardClaimed_";

    /// <summary>-1 until a level is won.</summary>
    public static int GetHighestCompletedLevel() => Prefs.UnlockedLevel - 1;

    public static int GetHighestUnlockedPack() => QVPrefs.GetInt(KEY_HIGHEST_UNLOCKED_PACK);

    public static void SetHighestUnlockedPack(int packIndex)
    {
        if (packIndex > GetHighestUnlockedPack())
            QVPrefs.SetInt(KEY_HIGHEST_UNLOCKED_PACK, packIndex);
    }

    public static bool IsPackUnlocked(int packIndex) => GetHighestUnlockedPack() >= packIndex;

    public static bool IsPackRewardClaimed(int packIndex) => QVPrefs.GetInt($"{KEY_PACK_REWARD_CLAIMED_PREFIX}{packIndex}") == 1;

    public static void SetPackRewardClaimed(int packIndex) => QVPrefs.SetInt($"{KEY_PACK_REWARD_CLAIMED_PREFIX}{packIndex}", 1);

    public static int GetCompletedLevelsInPack(int packIndex) =>
        PackConfig.GetPackInfo(packIndex) is { } pack
            ? Math.Clamp(GetHighestCompletedLevel() + 1 - pack.StartLevelNumber, 0, pack.LevelCount)
            : 0;

    public static bool IsPackCompleted(int packIndex) =>
        PackConfig.GetPackInfo(packIndex) is { } pack && GetCompletedLevelsInPack(packIndex) == pack.LevelCount;

    /// <summary>Forgets what was paid; the levels stay won.</summary>
    public static void ResetAllPackProgress()
    {
        QVPrefs.DeleteKey(KEY_HIGHEST_UNLOCKED_PACK);
        foreach (var pack in PackConfig.GetAllPacks().Where(pack => IsPackRewardClaimed(pack.Index)))
            QVPrefs.DeleteKey($"{KEY_PACK_REWARD_CLAIMED_PREFIX}{pack.Index}");
    }

    /// <summary>The pack of the level that is played next.</summary>
    public static int GetCurrentPackIndex() => PackConfig.GetPackForLevel(GetHighestCompletedLevel() + 1)?.Index ?? 0;
}
