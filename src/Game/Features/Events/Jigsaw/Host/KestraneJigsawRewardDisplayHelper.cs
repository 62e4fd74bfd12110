using Kestrane.Game.Core.Player.Rewards;

namespace Kestrane.Game.Features.Events.Jigsaw.Host;

/// <summary>How the jigsaw shows its rewards: boosters and packs are counted with "x", and packs go by their colours.</summary>
public static class KestraneJigsawRewardDisplayHelper
{
    public static List<RewardItemVis> ConvertRewards(IEnumerable<RewardItem> rewards) => [.. rewards.Select(ConvertReward)];

    public static RewardItemVis ConvertReward(RewardItem reward)
    {
        var (shown, count) = (RewardHelper.ConvertReward(reward), $"x{Math.Max(1, reward.amount):N0}");
        return reward.IsCardPack() ? shown with { Label = GetPackLabel(reward.itemId), Amount = count }
            : reward.Is("spatula", "hand", "wand") ? shown with { Amount = count }
            : shown;
    }

    /// <summary>The chest of a stage's marker, which grows with the stage.</summary>
    public static Picture? GetStageChest(int stageNumber, int totalStages) =>
        RewardHelper.LoadIcon(stageNumber == totalStages ? "chest_gold" : stageNumber switch
        {
            <= 2 => "chest_blue",
            3 => "chest_bronze",
            4 => "chest_silver",
            _ => "chest_gold",
        });

    internal static bool IsCardPack(this RewardItem reward) => reward.Is("cardpack", "card_pack");

    static string GetPackLabel(string? itemId) =>
        itemId?.ToLowerInvariant() switch
        {
            "premium_pack" => "GREEN",
            "deluxe_pack" => "BLUE PACK",
            "premier_pack" => "PURPLE",
            "golden_pack" => "GOLD",
            _ => "BROWN",
        };
}
