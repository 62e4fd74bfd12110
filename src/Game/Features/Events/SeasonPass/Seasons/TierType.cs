namespace Kestrane.Game.Features.Events.SeasonPass.Seasons;

/// <summary>Which tracks of a tier have rewards.</summary>
public enum TierType
{
    Shared,
    FreeOnly,
    PremiumOnly,
}
