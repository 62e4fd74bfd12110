namespace Kestrane.Game.Core.Commerce.Ads.Mediation;

/// <summary>How far the request for a format has come, for the developers' overlay.</summary>
public enum AdStatus
{
    NotRequested,
    NoFill,
    Requested,
}
