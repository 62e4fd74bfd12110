/*
 * Keeps the older pass: its ladder comes from Config, while words, purchase and claims live in the
 * shared UserInfo. Access to that saved state goes through SyncSeason, which first wipes what an
 * earlier season left and reports whether the saves are loaded. AddWordsCompleted moves the player
 * up the ladder, and ClaimReward checks a reward, grants it, marks its bit and tells the
 * listeners.
 */
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Profile;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Features.Events.SeasonPass.Host;

namespace Kestrane.Game.Dormant.Features.Events.SeasonPass;

/// <summary>
/// The pass that the game had before, which only the gallery still starts. It gives the fields of <see cref="UserInfo"/> their
/// meaning that the season pass takes over. The game uses <c>BattlePassManager</c>.
/// </summary>
public sealed class PremiumPassManager
{
    /// <summary>
    /// Each tier has one bit in a claim mask, so tiers 1 to 30 use bits 0 to 29 and stay below the
    /// sign bit of an int.
    /// </summary>
    const int MostTiers = 30;

    static readonly PerGame<PremiumPassManager> instance = new(() => new());

    public static PremiumPassManager Instance => instance.Value;

    public Listeners OnProgressChanged { get; } = new();

    public Listeners<int, bool> OnRewardClaimed { get; } = new();

    public Listeners OnPremiumPurchased { get; } = new();

    public Listeners OnSeasonChanged { get; } = new();

    public PremiumPassConfig Config { get; } = PremiumPassConfig.Load();

    public static bool IsFeatureEnabled => ExperimentHelper.IsUpdate2026Enabled();

    public string ProductId => Config.productId is { Length: > 0 } id ? id : KestraneBattlePassConfigMetadata.DefaultProductId;

    public string CurrentSeasonId => Calendar.IdAt(GameTime.UtcNow);

    public TimeSpan TimeUntilSeasonReset => Calendar.EndAt(GameTime.UtcNow) - GameTime.UtcNow;

    /// <summary>
    /// The last tier's goal stands for the whole ladder, which relies on the tiers being listed in
    /// rising order. It is 0 without tiers.
    /// </summary>
    public int TotalWords => Config.tiers.LastOrDefault()?.cumulativeWords ?? 0;

    /// <summary>
    /// Reading this can itself reset an old season and raise OnSeasonChanged. It gives 0 until the
    /// saves are loaded.
    /// </summary>
    public int WordsCompleted => SyncSeason() ? Player.PremiumPassWordsCompleted : 0;

    public bool HasPremiumPass => SyncSeason() && Player.PremiumPassPurchased;

    public bool IsPremiumActive => IsFeatureEnabled && HasPremiumPass;

    /// <summary>
    /// Stops at the first goal not yet reached, so the tiers must be in rising order. With goals of
    /// 10, 25 and 45 and 30 words done, the second tier's number comes back; below 10 words it is
    /// 0.
    /// </summary>
    public int CurrentTier => Config.tiers.TakeWhile(tier => tier.cumulativeWords <= WordsCompleted).LastOrDefault()?.tier ?? 0;

    static UserInfo Player => UserInfo.Instance;

    SeasonCalendar Calendar => new(Config.seasonDurationDays);

    /// <summary>Clears what belongs to an earlier season. False while the saves are not there.</summary>
    public bool SyncSeason()
    {
        // The new id is stored before the event is raised, so a listener that reads progress finds
        // the season current and does not set off another reset.
        if (SaveFileManager.IsLoaded && Player.PremiumPassSeasonId != CurrentSeasonId)
        {
            (Player.PremiumPassSeasonId, Player.PremiumPassPurchased) = (CurrentSeasonId, false);
            Player.PremiumPassWordsCompleted = Player.PremiumPassFreeClaimMask = Player.PremiumPassPremiumClaimMask = 0;
            OnSeasonChanged.Raise();
        }

        return SaveFileManager.IsLoaded;
    }

    public void AddWordsCompleted(int wordCount)
    {
        if (wordCount <= 0 || !IsFeatureEnabled || !SyncSeason())
            return;
        // Progress stops at the last tier's goal: 95 words plus 10 with a total of 100 are stored
        // as 100. Without tiers there is no such cap.
        Player.PremiumPassWordsCompleted = Math.Min(WordsCompleted + wordCount, TotalWords > 0 ? TotalWords : int.MaxValue);
        OnProgressChanged.Raise();
    }

    /// <summary>
    /// Also acts as a guard: a tier outside 1 to 30, or saves not yet loaded, reads as claimed, so
    /// nothing can be claimed there. Otherwise tier 3 tests bit 2, whose value is 4.
    /// </summary>
    public bool IsRewardClaimed(int tier, bool premium) =>
        tier is < 1 or > MostTiers
        || !SyncSeason()
        || ((premium ? Player.PremiumPassPremiumClaimMask : Player.PremiumPassFreeClaimMask) & 1 << (tier - 1)) != 0;

    /// <summary>
    /// For an unknown tier the goal is null, and comparing with null is false, so the claim is
    /// refused.
    /// </summary>
    public bool CanClaimReward(int tier, bool premium) =>
        WordsCompleted >= Find(tier)?.cumulativeWords && (!premium || HasPremiumPass) && !IsRewardClaimed(tier, premium);

    public bool ClaimReward(int tier, bool premium)
    {
        if (!CanClaimReward(tier, premium))
            return false;
        // The reason names track and tier, as in "premium_pass_free_tier_3". A tier without a
        // reward on this track grants nothing but is still marked as claimed.
        Grant(premium ? Find(tier)!.premiumReward : Find(tier)!.freeReward,
            $"premium_pass_{(premium ? "premium" : "free")}_tier_{tier}");
        if (premium)
            Player.PremiumPassPremiumClaimMask |= 1 << (tier - 1);
        else
            Player.PremiumPassFreeClaimMask |= 1 << (tier - 1);
        // Raised after the bit is set, so listeners already see the reward as claimed.
        OnRewardClaimed.Raise(tier, premium);
        return true;
    }

    /// <summary>Returns how many rewards were claimed.</summary>
    public int ClaimAllAvailable() =>
        Config.tiers.Sum(
            tier => (ClaimReward(tier.tier, premium: false) ? 1 : 0) + (ClaimReward(tier.tier, premium: true) ? 1 : 0));

    public void OnPremiumPassPurchased()
    {
        if (!SyncSeason())
            return;
        (Player.PremiumPassPurchased, Player.PremiumPassPurchasedTicks) = (true, GameTime.UtcNow.Ticks);
        // Must follow the assignment above, as it reads the purchase back through HasPremiumPass.
        RefreshAdEntitlement();
        OnPremiumPurchased.Raise();
        OnProgressChanged.Raise();
        Toast.ShowMessage("Premium Pass activated!");
    }

    public void RefreshAdEntitlement()
    {
        if (HasPremiumPass)
            GameAdManager.Instance.SuspendAds();
    }

    static void Grant(PremiumPassRewardData? reward, string reason)
    {
        // A chest pays out its entries, and chests inside it in turn, under the same reason; its
        // own amount is not used. Coins go to the balance, and other kinds are granted by their
        // enum name, so renaming a member changes the id sent to RewardHelper.
        if (reward is { IsChest: true })
            reward.contents.ForEach(entry => Grant(entry, reason));
        else if (reward is { type: PremiumPassRewardType.Coins })
            CurrencyController.CreditBalance(reward.amount, reason);
        else if (reward is not null)
            RewardHelper.GrantReward(new($"{reward.type}", reward.amount), reason);
    }

    PremiumPassTierData? Find(int tier) => Config.tiers.Find(known => known.tier == tier);
}
