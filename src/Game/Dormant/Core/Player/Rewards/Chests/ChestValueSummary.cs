/*
 * Collects rewards in a list and totals them by kind whenever a total is read. The number
 * properties pass their type names to Sum, so a reward added later through AddReward counts at
 * once. GetSummaryString joins the totals above zero into one line of text.
 */
using Kestrane.Game.Core.Player.Rewards;

namespace Kestrane.Game.Dormant.Core.Player.Rewards.Chests;

/// <summary>What some rewards add up to.</summary>
public sealed class ChestValueSummary
{
    static readonly string[] boosterTypes =
        ["magnet", "target", .. RewardVocabulary.HeadStart, .. RewardVocabulary.LuckyBreak, .. RewardVocabulary.SneakPeek];

    readonly List<RewardItem> rewards = [];

    public int Coins => Sum(RewardVocabulary.Coins);

    public int Gems => Sum(RewardVocabulary.Gems);

    public int Hints => Sum(RewardVocabulary.Hints);

    public int Undos => Sum(RewardVocabulary.Undos);

    public int Lives => Sum(RewardVocabulary.Lives);

    public int Stars => Sum(RewardVocabulary.Stars);

    public int Sparks => Sum(RewardVocabulary.Sparks);

    public int CardPacks => Sum(RewardVocabulary.CardPacks);

    public int Boosters => Sum(boosterTypes);

    /// <summary>
    /// Lists ids, not amounts, so an exclusive reward counts once in the summary text whatever its
    /// amount. One without an id is left out.
    /// </summary>
    public IReadOnlyList<string> ExclusiveItems =>
        [.. from reward in rewards
            where reward.Is(RewardVocabulary.Exclusive) && !string.IsNullOrEmpty(reward.itemId)
            select reward.itemId];

    /// <summary>
    /// Copies the rewards into a list of its own, so AddReward does not touch the caller's
    /// collection.
    /// </summary>
    public static ChestValueSummary Of(IEnumerable<RewardItem> rewards)
    {
        var summary = new ChestValueSummary();
        summary.rewards.AddRange(rewards);
        return summary;
    }

    public void AddReward(RewardItem reward) => rewards.Add(reward);

    /// <summary>"1,500 Coins + 3 Hints". Boosters have no part in it.</summary>
    public string GetSummaryString()
    {
        (int Count, string Text)[] parts =
        [
            (Coins, "{0:N0} Coins"), (Gems, "{0:N0} Gems"), (Hints, "{0} Hints"),
            (Undos, "{0} Undos"), (Lives, "{0} Lives"), (Stars, "{0} Stars"),
            (Sparks, "{0} Sparks"), (CardPacks, "{0} Card Packs"), (ExclusiveItems.Count, "{0} Exclusive Items"),
        ];
        // Without a total above zero the result is an empty string. N0 groups digits by the
        // current culture, so the separator can differ from a comma.
        return string.Join(" + ", parts.Where(part => part.Count > 0).Select(part => string.Format(part.Text, part.Count)));
    }

    int Sum(string[] types) => rewards.Where(reward => reward.Is(types)).Sum(reward => reward.amount);
}
