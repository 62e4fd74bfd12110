using Kestrane.Game.Core.Rewards;
using Kestrane.Game.Core.Rewards.Chests;
using Kestrane.Game.Features.Events.SeasonPass.Seasons;

namespace Kestrane.Game.Features.Events.SeasonPass.Host;

/// <summary>What the pass's rewards look like and are called.</summary>
public static class PassRewardLooks
{
    static readonly (string[] Types, string Label)[] labels =
    [
        (["coins", "gold"], "Coins"),
        (["spatula"], "Lightbulb"),
        (["hand"], "Hand"),
        (["wand"], "Wand"),
        (["card_pack", "cardpack"], "Card Pack"),
        (["hint", "hints"], "Hints"),
        (["undo", "undos"], "Undos"),
        (["life", "lives"], "Lives"),
        (["gem", "gems"], "Gems"),
        (["cardback", "card_back"], "Card Back"),
        (["avatarframe", "avatar_frame"], "Avatar Frame"),
    ];

    /// <summary>The picture that the reward names, else that of its type.</summary>
    public static Picture? IconOf(BattlePassRewardItem reward) =>
        RewardHelper.LoadIcon(reward.spriteName)
        ?? RewardHelper.ConvertReward(reward.IsChestReward ? new RewardItem("chest", 1, reward.chestId) : reward).Icon;

    /// <summary>Its name without the amount.</summary>
    public static string LabelOf(BattlePassRewardItem reward) =>
        (reward.IsChestReward ? null : Array.Find(labels, row => reward.Is(row.Types)).Label) ?? GetRewardDisplayName(reward);

    /// <summary>The name that the season gives it, else "250 coins" or "3x Lightbulb".</summary>
    public static string GetRewardDisplayName(BattlePassRewardItem reward)
    {
        var name = Array.Find(labels, row => reward.Is(row.Types)).Label ?? reward.rewardType ?? "";
        return reward switch
        {
            { displayName.Length: > 0 } => reward.displayName,
            { IsChestReward: true } => "Chest",
            { rewardType: "coins" } => $"{reward.amount} coins",
            { amount: < 2 } => name,
            _ => $"{reward.amount}x {name}",
        };
    }

    /// <summary>What rewards pay, with chests opened and equal things added up.</summary>
    public static List<RewardItemVis> ContentsOf(IEnumerable<BattlePassRewardItem> rewards) =>
        RewardHelper.ConvertRewards(RewardHelper.Merge(ChestManager.Expand(rewards.SelectMany(reward => reward.Unpack()))));
}
