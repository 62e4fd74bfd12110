using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.Economy;
using Kestrane.Game.Core.Manager;

namespace Kestrane.Game.Core.Progress.Packs;

/// <summary>Pays every pack whose last level is won, once. Only the new interface has packs.</summary>
public sealed class PackManager : StrictSingleton<PackManager>
{
    public PackManager() => AutoFlagDDOL = false;

    /// <summary>Tells a pack that is complete, and what it has paid.</summary>
    public Listeners<int, int> OnPackCompleted { get; } = new();

    /// <summary>Tells the pack that comes next.</summary>
    public Listeners<int> OnPackUnlocked { get; } = new();

    public static int GetPackCompletionReward() => QVGameManager.Instance.Configuration.Get<int>("set_completion_reward");

    public static PackInfo? GetCurrentPack() => PackConfig.GetPackInfo(PackPrefs.GetCurrentPackIndex());

    /// <summary>How many levels of the current pack are won: "2/5".</summary>
    public static string GetCurrentPackProgressText() =>
        GetCurrentPack() is { } pack ? $"{PackPrefs.GetCompletedLevelsInPack(pack.Index)}/{pack.LevelCount}" : "0/0";

    /// <summary>To be called when a level is won and the next one is open.</summary>
    public void OnLevelCompleted(int levelNumber)
    {
        if (ExperimentHelper.IsUpdate2026Enabled()
            && PackConfig.GetPackForLevel(levelNumber) is { Index: var pack }
            && PackPrefs.IsPackCompleted(pack)
            && !PackPrefs.IsPackRewardClaimed(pack))
        {
            CompletePackAndReward(pack);
        }
    }

    void CompletePackAndReward(int packIndex)
    {
        var reward = GetPackCompletionReward();
        CurrencyController.CreditBalance(reward, "pack_completion");
        PackPrefs.SetPackRewardClaimed(packIndex);
        if (packIndex + 1 < PackConfig.TOTAL_PACKS)
        {
            PackPrefs.SetHighestUnlockedPack(packIndex + 1);
            OnPackUnlocked.Raise(packIndex + 1);
        }
        OnPackCompleted.Raise(packIndex, reward);
        Log.Info($"[PackManager] Pack {packIndex} completed! Reward: {reward} coins. Next pack: {packIndex + 1}");
    }
}
