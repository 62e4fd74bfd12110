namespace Kestrane.Game.Dormant.Features.Events.SeasonPass.Seasons;

/// <summary>Which tracks of a tier have rewards.</summary>
public enum TierType
{
    Shared,
    FreeOnly,
    PremiumOnly,
}
