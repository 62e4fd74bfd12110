using System.Text.Json.Serialization;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Chests;

namespace Kestrane.Game.Features.Events.Cards.Definitions;

/// <summary>A prize: the contents of a chest, or else a list of its own.</summary>
public record AlbumRewardConfig
{
    public string? chestId;
    public List<RewardItem>? rewards = [];
    public string? exclusiveBadgeId;
    public string? exclusiveTitleId;

    /// <summary>False for a chest that is unknown or empty: the own list is paid then.</summary>
    [JsonIgnore]
    public bool UsesChest => ChestManager.GetChest(chestId) is { rewards.Count: > 0 };

    public List<RewardItem> GetRewards() => (UsesChest ? ChestManager.GetRewardsAsList(chestId) : rewards) ?? [];

    public Picture? GetRewardDisplay() =>
        RewardHelper.ConvertRewards(UsesChest ? [new("chest", 1, chestId)] : GetRewards()).FirstOrDefault()?.Icon;
}
