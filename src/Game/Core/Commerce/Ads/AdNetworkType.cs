namespace Kestrane.Game.Core.Commerce.Ads;

/// <summary>The networks that ads can come from.</summary>
public enum AdNetworkType
{
    ApplovinMax,
    Admob,
    IronSource,
}
