using Kestrane.Game.Features.Events.SeasonPass.Seasons;

namespace Kestrane.Game.Features.Events.SeasonPass;

/// <content>What the game does not call.</content>
public static partial class BattlePassUserData
{
    public static bool SkipToNextTier(BattlePassConfig config)
    {
        if (CurrentTier >= config.totalTiers)
            return false;
        TotalPoints += config.GetPointsForNextTier(TotalPoints) - config.GetCurrentTierProgress(TotalPoints);
        TotalTiersSkipped++;
        return RaiseTierTo(CurrentTier + 1);
    }

    /// <summary>For developers: points without the daily cap, and without the manager's events.</summary>
    public static void DebugAddPoints(int points, BattlePassConfig config) => AddPoints(points, config, applyDailyLimit: false);

    /// <summary>For developers: puts the player at the start of a tier, which may be a lower one.</summary>
    public static void DebugSetTier(int tier, BattlePassConfig config)
    {
        CurrentTier = Math.Clamp(tier, 0, config.totalTiers);
        TotalPoints = config.GetCumulativePointsForTier(CurrentTier);
        HighestTierReached = Math.Max(HighestTierReached, CurrentTier);
    }

    public static bool HasHitDailyLimit(int dailyLimit) => GetRemainingDailyPoints(dailyLimit) == 0;

    public static TimeSpan GetTimeUntilDailyReset() => TimeSpan.FromDays(1) - GameTime.UtcNow.TimeOfDay;

    public static bool HasClaimedFreeReward(int tierNumber) => ClaimedFreeTiers.Contains(tierNumber);

    public static bool HasClaimedPremiumReward(int tierNumber) => ClaimedPremiumTiers.Contains(tierNumber);

    public static void ReloadFromSave()
    {
        ClaimedFreeTiers.ForceReload();
        ClaimedPremiumTiers.ForceReload();
    }
}
