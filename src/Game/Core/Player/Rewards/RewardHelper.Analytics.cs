/*
 * Condenses a list of rewards into one text of sums for boosters and another for currencies. Both
 * methods first pass the list through ChestManager.Expand, then add up the amounts that belong to
 * each group. The sums carry no labels, so the order of the two arrays and of the appended numbers
 * is the format itself. A group without rewards still takes its place as 0.
 */
using Kestrane.Game.Core.Player.Powerups;
using Kestrane.Game.Core.Player.Rewards.Chests;
using Kestrane.Game.Core.Player.Rewards.Packs;

namespace Kestrane.Game.Core.Player.Rewards;

/// <content>Rewards as analytics events describe them: sums joined by "_".</content>
public static partial class RewardHelper
{
    /// <summary>
    /// Reordering or inserting an entry shifts every later number in the text.
    /// </summary>
    static readonly PowerupType[] reportedBoosters =
    [
        PowerupType.Hint, PowerupType.Undo, PowerupType.Target, PowerupType.Magnet,
        PowerupType.HeadStart, PowerupType.LuckyBreak, PowerupType.SneakPeek,
    ];

    static readonly string[][] reportedCurrencies =
        [RewardVocabulary.Coins, RewardVocabulary.Stars, RewardVocabulary.Lives, RewardVocabulary.Sparks];

    /// <summary>The powerup that a lower-case reward type counts towards.</summary>
    public static PowerupType GetBoosterType(string rewardType) =>
        RewardVocabulary.Powerups
            .Where(row => rewardType != "" && (row.Types.Contains(rewardType) || row.UnlimitedType == rewardType))
            .Select(row => row.Powerup)
            .FirstOrDefault(PowerupType.NotABooster);

    /// <summary>
    /// Seven boosters, puzzle pieces, cards and pass keys; with pickaxes given, also those, jokers and elixirs.
    /// </summary>
    public static string ConvertToBoosterTaxonomy(
        IEnumerable<RewardItem>? rewards,
        int puzzlePieceGrant,
        int battlePassKeyGrant,
        int? pickaxeGrant = null,
        int jokerGrant = 0,
        int elixirGrant = 0)
    {
        // Null gives an empty text, not a row of zeros.
        if (rewards is null)
            return "";
        var all = ChestManager.Expand(rewards);
        // Counts cards and not packs: two packs of 3 cards add 6.
        var cards = all.Where(reward => reward.Is(RewardVocabulary.CardPacks))
            .Sum(pack => PackDefinitionsManager.GetPackSize(pack.itemId) * pack.amount);
        // Without a pickaxe number, jokers and elixirs are dropped even if given; a pickaxe number
        // of 0 still adds all three places. The text thus has 10 or 13 numbers.
        int[] optional = pickaxeGrant is { } pickaxes ? [pickaxes, jokerGrant, elixirGrant] : [];
        // GetBoosterType also matches unlimited types, so 2 hints and an unlimited hint reward of
        // 30 add up to 32.
        var boosters = reportedBoosters.Select(
            kind => all.Where(reward => GetBoosterType(reward.Key) == kind).Sum(reward => reward.amount));
        return string.Join('_', boosters.Concat([puzzlePieceGrant, cards, battlePassKeyGrant, .. optional]));
    }

    /// <summary>Coins, stars, lives and sparks.</summary>
    public static string ConvertToCurrencyTaxonomy(IEnumerable<RewardItem>? rewards) =>
        rewards is null ? "" : string.Join('_', Sums(ChestManager.Expand(rewards), reportedCurrencies));

    /// <summary>
    /// For 100 coins and 2 lives the currency groups give 100, 0, 2, 0.
    /// </summary>
    static IEnumerable<int> Sums(List<RewardItem> rewards, string[][] groups) =>
        groups.Select(types => rewards.Where(reward => reward.Is(types)).Sum(reward => reward.amount));
}
