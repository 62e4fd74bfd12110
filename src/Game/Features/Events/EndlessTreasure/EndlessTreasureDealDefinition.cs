using System.Text.Json.Serialization;
using Kestrane.Game.Core.Player.Rewards;

namespace Kestrane.Game.Features.Events.EndlessTreasure;

/// <summary>One link of the chain.</summary>
public sealed record EndlessTreasureDealDefinition
{
    /// <summary>Its position in the chain, from 0.</summary>
    public int index;
    public bool isFree;

    /// <summary>Its place among the paid deals, which selects its price tier; negative for none.</summary>
    public int paidDealSequence = -1;
    public string? rarity = nameof(EndlessTreasureDealRarity.Common);

    /// <summary>Whether its rewards show only when its chest is tapped.</summary>
    public bool displayAsChest;
    public List<RewardItem> rewards = [];

    [JsonIgnore]
    public EndlessTreasureDealRarity Rarity =>
        Enum.TryParse<EndlessTreasureDealRarity>(rarity, ignoreCase: true, out var kind) && Enum.IsDefined(kind) ? kind : default;
}
