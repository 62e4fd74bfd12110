using System.Text.Json.Serialization;

namespace Kestrane.Game.Features.Events.SeasonPass.Seasons;

/// <summary>One rung of the ladder, with its free and its premium rewards.</summary>
public sealed record BattlePassTierDefinition
{
    /// <summary>From 1 on.</summary>
    public int tierNumber;

    /// <summary>For those who write the content; the configuration's requirements decide.</summary>
    public int pointsRequired;
    public List<BattlePassRewardItem>? freeRewards = [];
    public List<BattlePassRewardItem>? premiumRewards = [];
    public bool isMilestone;
    public string? milestoneTitle;
    public bool isFeatured;

    [JsonIgnore]
    public bool HasFreeRewards => freeRewards is { Count: > 0 };

    [JsonIgnore]
    public bool HasPremiumRewards => premiumRewards is { Count: > 0 };

    public List<BattlePassRewardItem> RewardsOf(bool isPremium) => (isPremium ? premiumRewards : freeRewards) ?? [];
}
