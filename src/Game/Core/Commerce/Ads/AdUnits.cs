namespace Kestrane.Game.Core.Commerce.Ads;

/// <summary>The ids by which a network knows the game's three places for ads; empty where there is none.</summary>
public sealed record AdUnits(string Banner = "", string Interstitial = "", string Rewarded = "")
{
    public bool IsEmpty => this is { Banner: "", Interstitial: "", Rewarded: "" };
}
