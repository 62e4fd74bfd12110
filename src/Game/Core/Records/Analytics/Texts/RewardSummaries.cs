/*
 * Reduces lists of rewards to numbers joined by "_", where a value's position tells what it
 * counts. The public builders go through Sum and Cards, which both filter by type in OfTypes.
 * Chests are opened only by the methods that call ExpandChestRewards first; elsewhere a chest adds
 * nothing to the sums.
 */
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Chests;
using Kestrane.Game.Core.Player.Rewards.Packs;

namespace Kestrane.Game.Core.Records.Analytics.Texts;

/// <summary>Counts rewards for the fields of an event. A null list counts as empty.</summary>
public static class RewardSummaries
{
    static readonly string[] cardPacks = ["cardpack", "card_pack"];

    /// <summary>
    /// Each inner group is one field, in this order. Types in a group are added together: one
    /// "hand" and two "target" give 3 in the second field.
    /// </summary>
    static readonly string[][] hiddenDoorBoosters =
        [["spatula", "sneakpeak", "sneakpeek"], ["hand", "target"], ["wand", "magnet"]];

    public static int GetGrantedCoins(IEnumerable<RewardItem?>? rewards) => Sum(rewards, "coins", "gold");

    public static int GetGrantedCoinsIncludingChests(IEnumerable<RewardItem?>? rewards) =>
        GetGrantedCoins(ExpandChestRewards(rewards));

    public static string BuildBoosterSummary(IEnumerable<RewardItem?>? rewards) =>
        $"{Sum(rewards, "spatula")}_{Sum(rewards, "hand")}_{Sum(rewards, "wand")}";

    /// <summary>
    /// Two hands and one wand give "0_2_1_0_0"; the card count follows as a sixth field only when
    /// asked for.
    /// </summary>
    public static string BuildRewardGrantSummary(IEnumerable<RewardItem?>? rewards, bool includeCardGrant) =>
        $"{BuildBoosterSummary(rewards)}_0_0{(includeCardGrant ? $"_{Cards(rewards)}" : "")}";

    /// <summary>
    /// The closing zeros stand where BuildHiddenDoorRewardGrantSummary puts pieces, keys and cards,
    /// so both texts have six fields.
    /// </summary>
    public static string BuildHiddenDoorBoosterGrantSummary(IEnumerable<RewardItem?>? rewards) =>
        $"{HiddenDoorBoosters(rewards)}_0_0_0";

    public static string BuildHiddenDoorRewardGrantSummary(IEnumerable<RewardItem?>? rewards)
    {
        // Made a list because six sums go through it; a lazy sequence would look up every chest
        // again for each of them.
        var all = ExpandChestRewards(rewards).ToList();
        var pieces = Sum(all, "puzzle_piece", "puzzlepiece", "jigsaw_piece");
        var keys = Sum(all, "battle_pass", "battlepass", "battle_pass_key", "battlepass_key", "battlepasskey");
        return $"{HiddenDoorBoosters(all)}_{pieces}_{keys}_{Cards(all)}";
    }

    /// <summary>The rewards with each known chest replaced by what it holds; a chest inside a chest stays closed.</summary>
    public static IEnumerable<RewardItem> ExpandChestRewards(IEnumerable<RewardItem?>? rewards) =>
        (rewards ?? []).OfType<RewardItem>().SelectMany(
            reward => ContentOf(reward) is { Count: > 0 } content ? content : [reward]);

    /// <summary>
    /// Null for anything but a chest. Without content, ExpandChestRewards keeps the reward itself,
    /// so an unopened chest remains in the list.
    /// </summary>
    static List<RewardItem>? ContentOf(RewardItem reward) =>
        reward.Is("chest") ? ChestManager.GetRewardsAsList(reward.itemId) : null;

    static string HiddenDoorBoosters(IEnumerable<RewardItem?>? rewards) =>
        string.Join('_', hiddenDoorBoosters.Select(types => Sum(rewards, types)));

    /// <summary>
    /// Counts cards, not packs: two packs of a size of 4 add 8.
    /// </summary>
    static int Cards(IEnumerable<RewardItem?>? rewards) =>
        OfTypes(rewards, cardPacks).Sum(pack => pack.amount * PackDefinitionsManager.GetPackSize(pack.itemId));

    static int Sum(IEnumerable<RewardItem?>? rewards, params string[] types) =>
        OfTypes(rewards, types).Sum(reward => reward.amount);

    /// <summary>
    /// Skips null entries and amounts below 1, so a negative amount never lowers a sum.
    /// </summary>
    static IEnumerable<RewardItem> OfTypes(IEnumerable<RewardItem?>? rewards, string[] types) =>
        (rewards ?? []).OfType<RewardItem>().Where(reward => reward.amount > 0 && IsOneOf(reward, types));

    static bool IsOneOf(RewardItem reward, string[] types) => types.Contains(reward.rewardType, StringComparer.OrdinalIgnoreCase);
}
