using System.Text.Json.Serialization;

namespace Kestrane.Game.Dormant.Features.Events.SeasonPass;

/// <summary>A reward of the older pass; only a chest has contents.</summary>
public sealed record PremiumPassRewardData
{
    public PremiumPassRewardType type;
    public int amount;
    public string? displayName;
    public List<PremiumPassRewardData> contents = [];

    [JsonIgnore]
    public bool IsChest => type == PremiumPassRewardType.Chest;
}
