using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Play.Progress.Packs;

/// <summary>Pays every pack whose last level is won, once. Only the new interface has packs.</summary>
public sealed class PackManager : StrictSingleton<PackManager>
{
    public PackManager() => AutoFlagDDOL = false;

    /// <summary>Raised with a completed pack and the coins it paid.</summary>
    public Listeners<int, int> OnPackCompleted { get; } = new();

    /// <summary>Raised with the pack that comes next.</summary>
    public Listeners<int> OnPackUnlocked { get; } = new();

    public static int GetPackCompletionReward() => QVGameManager.Instance.Configuration.Get<int>("set_completion_reward");

    public static PackInfo? GetCurrentPack() => PackConfig.GetPackInfo(PackPrefs.GetCurrentPackIndex());

    public static int GetCurrentPackCompletedLevels() => PackPrefs.GetCompletedLevelsInPack(PackPrefs.GetCurrentPackIndex());

    public static int GetCurrentPackTotalLevels() => GetCurrentPack()?.LevelCount ?? 0;

    /// <summary>From 0 to 1.</summary>
    public static float GetCurrentPackProgress() =>
        (float)GetCurrentPackCompletedLevels() / Math.Max(1, GetCurrentPackTotalLevels());

    public static string GetCurrentPackProgressText() => $"{GetCurrentPackCompletedLevels()}/{GetCurrentPackTotalLevels()}";

    public static string GetCurrentPackDisplayText() => $"Set {PackPrefs.GetCurrentPackIndex() + 1} of {PackConfig.TOTAL_PACKS}";

    public static bool IsPackSystemEnabled() => ExperimentHelper.IsUpdate2026Enabled();

    /// <summary>To be called when a level is won and the next one is open.</summary>
    public void OnLevelCompleted(int levelNumber)
    {
        if (PackConfig.GetPackForLevel(levelNumber) is { } pack)
            PayIfDue(pack.Index);
    }

    /// <summary>Pays every completed pack that was not paid; one that this unlocks is looked at too.</summary>
    public void CheckAndClaimPendingRewards()
    {
        for (var pack = 0; PackPrefs.IsPackUnlocked(pack); pack++)
            PayIfDue(pack);
    }

    void PayIfDue(int packIndex)
    {
        if (IsPackSystemEnabled() && PackPrefs.IsPackCompleted(packIndex) && !PackPrefs.IsPackRewardClaimed(packIndex))
            SaveTransaction.Run(() => CompletePackAndReward(packIndex));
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
