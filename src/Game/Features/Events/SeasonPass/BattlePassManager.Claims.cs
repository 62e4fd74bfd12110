/*
 * Decides which rewards are open, pays them and reports them to the host. Single claims go through
 * Claim and bulk ones through PayAll; both end in Pay, which marks the track as claimed and grants
 * its rewards. The bonus bank is paid apart, by PayBonusBank. The payments run inside
 * SaveTransaction, and the indicator is refreshed after a claim because its count comes from the
 * claims.
 */
using Kestrane.Game.Features.Events.SeasonPass.Seasons;

namespace Kestrane.Game.Features.Events.SeasonPass;

/// <content>Claiming rewards. A claim and what it pays are saved together or not at all.</content>
public static partial class BattlePassManager
{
    public const string ClaimSource = "battle_pass";
    public const string UnclaimedSource = "battle_pass_unclaimed";
    public const string BonusBankSource = "battle_pass_bonus_bank";

    /// <summary>A track without rewards can never be claimed, and so is never counted as waiting.</summary>
    public static bool CanClaim(int tierNumber, bool isPremium) =>
        IsInitialized && IsOpen(SeasonDefinition, tierNumber, isPremium);

    public static int GetUnclaimedFreeCount() => ReachedTiers().Count(tier => CanClaim(tier, isPremium: false));

    public static int GetUnclaimedPremiumCount() => ReachedTiers().Count(tier => CanClaim(tier, isPremium: true));

    public static bool HasClaimableRewards() => GetFirstUnclaimedTier() > 0;

    /// <summary>-1 when there is none.</summary>
    public static int GetFirstUnclaimedTier() =>
        ReachedTiers().FirstOrDefault(tier => CanClaim(tier, isPremium: false) || CanClaim(tier, isPremium: true), -1);

    /// <summary>
    /// Pays a reward and shows it. The completion runs when its popup has closed, or at once when nothing was paid.
    /// </summary>
    public static bool ClaimFreeReward(int tierNumber, Action? onComplete = null) =>
        Claim(tierNumber, isPremium: false, onComplete);

    /// <inheritdoc cref="ClaimFreeReward"/>
    public static bool ClaimPremiumReward(int tierNumber, Action? onComplete = null) =>
        Claim(tierNumber, isPremium: true, onComplete);

    /// <summary>Pays all that waits, and returns it; showing it is left to the caller.</summary>
    public static List<BattlePassRewardItem> ClaimAllAvailable() => IsInitialized ? PayAll(SeasonDefinition, ClaimSource) : [];

    /// <summary>
    /// Does not itself ask for the premium pass; PayBonusBank does that before it pays.
    /// </summary>
    public static int GetClaimableBonusCoins() =>
        IsInitialized && Rules.enableBonusBank ? BattlePassUserData.GetClaimableBonusCoins(Rules) : 0;

    public static bool HasClaimableBonusCoins() => GetClaimableBonusCoins() > 0;

    /// <summary>
    /// Tiers count from 1. The clamp keeps a record at tier 12 of a 10-tier season to 1 through 10,
    /// and gives no tiers at all before the configuration has loaded.
    /// </summary>
    static IEnumerable<int> ReachedTiers() => Enumerable.Range(1, Math.Clamp(CurrentTier, 0, TotalTiers));

    /// <summary>
    /// A missing season or tier makes the count null, and null &gt; 0 is false, so neither needs a
    /// check of its own.
    /// </summary>
    static bool IsOpen(BattlePassSeasonDefinition? season, int tierNumber, bool isPremium) =>
        season?.GetTier(tierNumber)?.RewardsOf(isPremium).Count > 0 && BattlePassUserData.MayClaim(tierNumber, isPremium);

    static bool Claim(int tierNumber, bool isPremium, Action? onComplete)
    {
        if (!CanClaim(tierNumber, isPremium))
        {
            // A refused claim still completes, so a caller that waits for the popup to close is
            // not left hanging.
            onComplete?.Invoke();
            return false;
        }

        // CanClaim has just found this tier with rewards in this season, so neither can be null
        // here.
        var tier = SeasonDefinition!.GetTier(tierNumber)!;
        SaveTransaction.Run(() => Pay(tier, isPremium, ClaimSource));
        RefreshIndicator();
        var title = isPremium ? $"Tier {tierNumber} Premium Reward" : $"Tier {tierNumber} Reward";
        Host.ShowRewardPopup(tier.RewardsOf(isPremium), title, onComplete);
        return true;
    }

    /// <summary>
    /// Takes the season as an argument because a season's turn pays from the previous definition
    /// while the new one is already loaded.
    /// </summary>
    static List<BattlePassRewardItem> PayAll(BattlePassSeasonDefinition? season, string source)
    {
        // The list must be fixed before paying: a query run again afterwards would find every
        // track claimed and return no rewards.
        var open = (from number in ReachedTiers()
                    from isPremium in (bool[])[false, true]
                    where IsOpen(season, number, isPremium)
                    select (Tier: season!.GetTier(number)!, IsPremium: isPremium)).ToList();
        SaveTransaction.Run(() => open.ForEach(track => Pay(track.Tier, track.IsPremium, source)));
        RefreshIndicator();
        return [.. open.SelectMany(track => track.Tier.RewardsOf(track.IsPremium))];
    }

    /// <summary>
    /// Checks nothing itself: the caller must know that the track is open, and must run this in a
    /// SaveTransaction. A free claim of tier 3 is granted under "battle_pass_free_tier_3".
    /// </summary>
    static void Pay(BattlePassTierDefinition tier, bool isPremium, string source)
    {
        BattlePassUserData.ClaimedTiers(isPremium).Add(tier.tierNumber);
        Host.GrantRewards(tier.RewardsOf(isPremium), $"{source}_{(isPremium ? "premium" : "free")}_tier_{tier.tierNumber}");
        OnRewardClaimed.Raise(tier.tierNumber, isPremium);
    }

    /// <summary>
    /// Needs a loaded configuration. Returns 0, with no grant and no signal, when the bank is off,
    /// the pass is not owned or nothing is banked.
    /// </summary>
    static int PayBonusBank()
    {
        var coins = Rules.enableBonusBank && HasPremiumPass ? BattlePassUserData.GetClaimableBonusCoins(Rules) : 0;
        if (coins == 0)
            return 0;
        SaveTransaction.Run(() => Host.GrantRewards([CoinReward(BattlePassUserData.ClaimBonusCoins(Rules))], BonusBankSource));
        OnBonusClaimed.Raise(coins);
        return coins;
    }

    static BattlePassRewardItem CoinReward(int coins) => new() { rewardType = "coins", amount = coins };
}
