using System.Globalization;
using Kestrane.Game.Core.Player.Lives;
using Kestrane.Game.Features.Events.SeasonPass.Seasons;

namespace Kestrane.Game.Features.Events.SeasonPass;

/// <content>How points, claims and the bonus bank change the record.</content>
public static partial class BattlePassUserData
{
    /// <summary>Credits points, as far as the daily cap lets them through. True when the tier rose.</summary>
    public static bool AddPoints(int points, BattlePassConfig config, bool applyDailyLimit)
    {
        CheckDailyReset();
        points = applyDailyLimit ? Math.Min(points, GetRemainingDailyPoints(config.dailyKeyLimit)) : points;
        if (points <= 0)
            return false;
        DailyPointsEarned += points;
        TotalPointsEarnedLifetime += points;
        TotalPoints += points;

        // The points that reach the last tier are not banked, only those after it.
        var wasComplete = CurrentTier >= config.totalTiers;
        var hasRisen = RaiseTierTo(config.GetTierFromPoints(TotalPoints));
        if (wasComplete && !hasRisen)
            BonusBankPoints += points;
        else if (!wasComplete && CurrentTier >= config.totalTiers)
            PassCompletedCount++;
        return hasRisen;
    }

    /// <summary>False when the player is there already: the tier never falls.</summary>
    public static bool RaiseTierTo(int tier)
    {
        if (tier <= CurrentTier)
            return false;
        (CurrentTier, HighestTierReached) = (tier, Math.Max(HighestTierReached, tier));
        return true;
    }

    public static int GetRemainingDailyPoints(int dailyLimit)
    {
        if (dailyLimit < 1 || HasPremiumPass)
            return int.MaxValue;
        CheckDailyReset();
        return Math.Max(0, dailyLimit - DailyPointsEarned);
    }

    public static void CheckDailyReset()
    {
        var today = GameTime.UtcNow.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
        if (LastDailyResetDate != today)
            (DailyPointsEarned, LastDailyResetDate) = (0, today);
    }

    public static SaveList<int> ClaimedTiers(bool isPremium) => isPremium ? ClaimedPremiumTiers : ClaimedFreeTiers;

    /// <summary>Whether the tier is reached, the track open and the claim not yet recorded.</summary>
    public static bool MayClaim(int tierNumber, bool isPremium) =>
        tierNumber <= CurrentTier && (!isPremium || HasPremiumPass) && !ClaimedTiers(isPremium).Contains(tierNumber);

    /// <summary>Also fills the lives up to their new maximum.</summary>
    public static void UnlockPremiumPass()
    {
        (HasPremiumPass, PremiumPurchasedTicks, SeenPassUnlockAnim) = (true, GameTime.UtcNow.Ticks, false);
        LifeManager.Instance.RefillLives();
    }

    public static int GetBonusTiers(BattlePassConfig config) =>
        config.coinsPerBonusTier > 0 && config.GetAveragePointsPerTier() is > 0 and var average ? BonusBankPoints / average : 0;

    /// <summary>All that the bank has gathered in this season, paid or not.</summary>
    public static int GetBankedCoins(BattlePassConfig config) =>
        (int)Math.Min((long)GetBonusTiers(config) * config.coinsPerBonusTier, config.maxBonusCoins);

    public static int GetClaimableBonusCoins(BattlePassConfig config) =>
        Math.Max(0, GetBankedCoins(config) - BonusBankCoinsClaimed);

    /// <summary>Records the claimable coins as paid, and returns how many they are.</summary>
    public static int ClaimBonusCoins(BattlePassConfig config)
    {
        var coins = GetClaimableBonusCoins(config);
        BonusBankCoinsClaimed += coins;
        return coins;
    }
}
