/*
 * Holds a season's tiers and finds them by number or by their featured mark.
 */
namespace Kestrane.Game.Features.Events.SeasonPass.Seasons;

/// <summary>The tiers of a season.</summary>
public sealed record BattlePassSeasonDefinition
{
    public string? seasonId;
    public List<BattlePassTierDefinition> tiers = [];
    public string? bannerSpriteName;
    public string? backgroundSpriteName;
    public string themeColor = "#4CAF50";

    /// <summary>
    /// Null if no tier has the number; the first wins if several do.
    /// </summary>
    public BattlePassTierDefinition? GetTier(int tierNumber) => tiers.Find(tier => tier.tierNumber == tierNumber);

    public List<BattlePassTierDefinition> GetFeaturedTiers() => tiers.FindAll(tier => tier.isFeatured);
}
