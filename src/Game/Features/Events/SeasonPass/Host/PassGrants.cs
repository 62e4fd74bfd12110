/*
 * Pays out a list of pass rewards and sends the analytics that belong to the source. Grant matches
 * the source against the tier pattern: a tier claim pays each reward through GrantOfTier and ends
 * with one claim event, while any other source is paid directly and only the bonus bank adds an
 * event of its own. Both paths pay through GrantRewardItem, which chooses how coins are credited.
 * Totals works from the reward list, not from what was credited.
 */
using System.Text.RegularExpressions;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Features.Events.SeasonPass.Seasons;

namespace Kestrane.Game.Features.Events.SeasonPass.Host;

/// <summary>Pays the pass's rewards and reports them; the source's text decides which report is sent.</summary>
static partial class PassGrants
{
    /// <summary>
    /// Takes the text after the last underscore: "premium_pass_7" gives 7, and an id that doesn't
    /// end in a number gives 0.
    /// </summary>
    static int SeasonNumber => int.TryParse(BattlePassUserData.CurrentSeasonId.Split('_')[^1], out var number) ? number : 0;

    public static void Grant(IReadOnlyList<BattlePassRewardItem> rewards, string source)
    {
        // The balance is read before anything is paid, so the events below carry what the player
        // had before the grant.
        var (balance, totals) = (CurrencyController.GetBalance(), new Totals(rewards));
        if (TierClaim().Match(source) is { Success: true, Groups: var parts })
        {
            // "battle_pass_premium_tier_12" gives true and 12. The pattern allows nine digits at
            // most, so int.Parse cannot overflow.
            var (isPremium, tier) = (parts[1].Value == "premium", int.Parse(parts[2].Value));
            foreach (var reward in rewards)
                GrantOfTier(reward, source, tier, isPremium);
            GameAnalyticsEvents.SendBattlePassClaimAnalytics(
                SeasonNumber, tier, isPremium,
                totals.Coins, totals.Spatulas, totals.Hands, totals.Wands, Prefs.UnlockedLevel, balance);
            return;
        }

        var isBank = source == BattlePassManager.BonusBankSource;
        foreach (var reward in rewards)
            GrantRewardItem(reward, source,
                isReported: isBank || source.StartsWith(BattlePassManager.UnclaimedSource, StringComparison.Ordinal));
        if (isBank)
        {
            GameAnalyticsEvents.SendBattlePassBonusBankAnalytics(
                BattlePassUserData.GetBonusTiers(BattlePassManager.Config!), BattlePassUserData.HasPremiumPass,
                totals.Coins, totals.Spatulas, totals.Hands, totals.Wands, Prefs.UnlockedLevel, balance);
        }
    }

    static void GrantOfTier(BattlePassRewardItem reward, string source, int tier, bool isPremium)
    {
        // Read anew for each reward, so a chest's event also counts the coins that earlier rewards
        // of the same claim have credited.
        var (balance, totals) = (CurrencyController.GetBalance(), new Totals([reward]));
        GrantRewardItem(reward, source, isReported: true);
        if (reward.IsChestReward)
        {
            GameAnalyticsEvents.SendBattlePassOpenChestAnalytics(
                reward.chestId, tier, isPremium, totals.Coins, totals.Spatulas, totals.Hands, totals.Wands, totals.Cards,
                Prefs.UnlockedLevel, balance);
        }
    }

    // Coins that the pass reports itself are credited without a reason, or they would be counted twice.
    static void GrantRewardItem(BattlePassRewardItem reward, string source, bool isReported)
    {
        // Only coins above zero take the plain credit; coins of zero or less go through
        // RewardHelper with the source, like other items.
        foreach (var item in reward.Unpack())
        {
            if (isReported && item.Is("coins") && item.amount > 0)
                CurrencyController.CreditBalance(item.amount);
            else
                RewardHelper.GrantReward(item.ToRewardItem(), source);
        }
    }

    [GeneratedRegex(@"^battle_pass_(free|premium)_tier_([0-9]{1,9})$")]
    private static partial Regex TierClaim();

    sealed class Totals(IReadOnlyList<BattlePassRewardItem> rewards)
    {
        public int Coins => Of("coins").Sum(item => item.amount);

        public int Spatulas => Of("spatula").Sum(item => item.amount);

        public int Hands => Of("hand").Sum(item => item.amount);

        public int Wands => Of("wand").Sum(item => item.amount);

        /// <summary>
        /// Counts cards, not packs: 2 packs of size 5 add 10.
        /// </summary>
        public int Cards =>
            Of("cardpack", "card_pack").Sum(pack => pack.amount * PackDefinitionsManager.GetPackSize(pack.itemId));

        /// <summary>
        /// Evaluated lazily, so each total that is read unpacks the rewards again.
        /// </summary>
        IEnumerable<RewardItem> Of(params string[] types) =>
            rewards.SelectMany(reward => reward.Unpack()).Where(item => item.Is(types));
    }
}
