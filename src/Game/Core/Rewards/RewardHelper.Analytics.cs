/*
 * Builds the booster and currency fields of analytics events. Both public methods expand chests
 * through ChestManager, let Sums add up the amounts per group of types, and join the results by
 * "_". The order of the groups is the order of the fields, so moving or inserting a group shifts
 * the meaning of those behind it.
 */
using Kestrane.Game.Core.Rewards.Chests;
using Kestrane.Game.Core.Rewards.Packs;

namespace Kestrane.Game.Core.Rewards;

/// <content>Rewards as analytics events describe them: sums joined by "_".</content>
public static partial class RewardHelper
{
    /// <summary>
    /// The unlimited types carry minutes, and these go into the same sum as single uses: 2
    /// "headstart" and 30 "unlimited_headstart" are reported as 32.
    /// </summary>
    static readonly string[][] reportedBoosters =
    [
        RewardVocabulary.Hints,
        RewardVocabulary.Undos,
        ["target"],
        ["magnet"],
        [.. RewardVocabulary.HeadStart, "unlimited_headstart"],
        [.. RewardVocabulary.LuckyBreak, "unlimited_luckybreak"],
        [.. RewardVocabulary.SneakPeek, "unlimited_sneakpeak"],
    ];

    static readonly string[][] reportedCurrencies =
        [RewardVocabulary.Coins, RewardVocabulary.Stars, RewardVocabulary.Lives, RewardVocabulary.Sparks];

    /// <summary>Seven boosters, puzzle pieces, cards and pass keys; with pickaxes given, also those, jokers and elixirs.</summary>
    public static string ConvertToBoosterTaxonomy(
        IEnumerable<RewardItem>? rewards,
        int puzzlePieceGrant,
        int battlePassKeyGrant,
        int? pickaxeGrant = null,
        int jokerGrant = 0,
        int elixirGrant = 0)
    {
        // A null list gives an empty text, but an empty list still gives all its fields, such as
        // ten numbers when no pickaxes are passed.
        if (rewards is null)
            return "";
        var all = ChestManager.Expand(rewards);
        var cards = all.Where(reward => reward.Is(RewardVocabulary.CardPacks))
            .Sum(pack => PackInventory.GetPackSize(pack.itemId) * pack.amount);
        // The pickaxe argument decides alone: 0 still adds three fields, while null leaves out
        // jokers and elixirs too, even if those were passed.
        int[] optional = pickaxeGrant is { } pickaxes ? [pickaxes, jokerGrant, elixirGrant] : [];
        return string.Join('_', Sums(all, reportedBoosters).Concat([puzzlePieceGrant, cards, battlePassKeyGrant, .. optional]));
    }

    /// <summary>Coins, stars, lives and sparks.</summary>
    public static string ConvertToCurrencyTaxonomy(IEnumerable<RewardItem>? rewards) =>
        rewards is null ? "" : string.Join('_', Sums(ChestManager.Expand(rewards), reportedCurrencies));

    /// <summary>
    /// A group without matching rewards yields 0, which keeps every later field in its position.
    /// </summary>
    static IEnumerable<int> Sums(List<RewardItem> rewards, string[][] groups) =>
        groups.Select(types => rewards.Where(reward => reward.Is(types)).Sum(reward => reward.amount));
}
