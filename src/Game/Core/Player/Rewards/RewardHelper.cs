namespace Kestrane.Game.Core.Player.Rewards;

/// <summary>
/// The one place that knows what a reward type means: how it is shown, and where it goes when it is granted. The game and its
/// features register displays and grants for their own types.
/// </summary>
public static partial class RewardHelper
{
    static readonly PerGame<Dictionary<string, Func<RewardItem, RewardItemVis>>> displays = new(() => []);

    /// <summary>Says how a type is shown, unless it is built in. A second call for a type replaces the first.</summary>
    public static void RegisterRewardTypeHandler(string rewardTypeKey, Func<RewardItem, RewardItemVis> factory)
    {
        if (rewardTypeKey.Length > 0)
            displays.Value[rewardTypeKey.ToLowerInvariant()] = factory;
    }

    public static RewardItemVis ConvertReward(RewardItem reward)
    {
        var shown = RewardVocabulary.Display(reward)
            ?? displays.Value.GetValueOrDefault(reward.Key)?.Invoke(reward)
            ?? RewardItemVis.Custom(
                LoadIcon(reward.rewardType), reward.rewardType?.ToUpperInvariant() ?? "REWARD", $"+{reward.amount:N0}");
        return shown with { Reward = reward };
    }

    /// <summary>One item for each reward, in their order; rewards of one type are not merged.</summary>
    public static List<RewardItemVis> ConvertRewards(IEnumerable<RewardItem?>? rewards) =>
        [.. (rewards ?? []).OfType<RewardItem>().Select(ConvertReward)];

    /// <summary>Adds up the rewards that have the same type and item, in the order of their types.</summary>
    public static List<RewardItem> Merge(IEnumerable<RewardItem> rewards) =>
    [
        .. rewards.GroupBy(reward => (reward.rewardType, reward.itemId))
            .Select(same => new RewardItem(same.Key.rewardType, same.Sum(reward => reward.amount), same.Key.itemId))
            .OrderBy(reward => reward.rewardType, StringComparer.Ordinal),
    ];
}
