using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Chests;
using Kestrane.Game.Features.Events.SeasonPass.Seasons;

namespace Kestrane.Game.Features.Events.SeasonPass.Host;

/// <summary>The pictures and names of the pass's rewards.</summary>
public static class PassRewardLooks
{
    /// <summary>The picture that the reward names, else that of its type.</summary>
    public static Picture? GetRewardSprite(BattlePassRewardItem reward) =>
        RewardHelper.LoadIcon(reward.spriteName)
        ?? RewardHelper.ConvertReward(reward.IsChestReward ? new RewardItem("chest", 1, reward.chestId) : reward).Icon;

    /// <summary>Its name without the amount.</summary>
    public static string GetRewardLabel(BattlePassRewardItem reward) =>
        (reward.IsChestReward ? null : NameOfType(reward)) ?? GetRewardDisplayName(reward);

    /// <summary>The name that the season gives it, else "250 coins" or "3x Lightbulb".</summary>
    public static string GetRewardDisplayName(BattlePassRewardItem reward)
    {
        var name = NameOfType(reward) ?? reward.rewardType ?? "";
        return reward switch
        {
            { displayName.Length: > 0 } => reward.displayName,
            { IsChestReward: true } => "Chest",
            { rewardType: "coins" } => $"{reward.amount:N0} coins",
            { amount: < 2 } => name,
            _ => $"{reward.amount}x {name}",
        };
    }

    /// <summary>What rewards pay, with chests opened and equal things added up.</summary>
    public static List<RewardItemVis> ContentsOf(IEnumerable<BattlePassRewardItem> rewards) =>
        RewardHelper.ConvertRewards(RewardHelper.Merge(ChestManager.Expand(rewards.SelectMany(reward => reward.Unpack()))));

    static string? NameOfType(BattlePassRewardItem reward) => reward.Kind switch
    {
        BattlePassRewardType.Coins => "Coins",
        BattlePassRewardType.Gems => "Gems",
        BattlePassRewardType.Hints => "Hints",
        BattlePassRewardType.Undos => "Undos",
        BattlePassRewardType.Lives => "Lives",
        BattlePassRewardType.CardPack => "Card Pack",
        BattlePassRewardType.AvatarFrame => "Avatar Frame",
        BattlePassRewardType.CardBack => "Card Back",
        BattlePassRewardType.Chest => "Chest",
        _ when reward.Is("spatula") => "Lightbulb",
        _ when reward.Is("hand") => "Hand",
        _ when reward.Is("wand") => "Wand",
        _ => null,
    };
}
