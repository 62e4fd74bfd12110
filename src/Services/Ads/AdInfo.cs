namespace Kestrane.Services.Ads;

/// <summary>What the mediation service tells about one ad.</summary>
/// <param name="AdUnitIdentifier">The ad unit that it was loaded for.</param>
/// <param name="AdFormat">One of the three constants.</param>
/// <param name="CreativeIdentifier">Which ad it is.</param>
/// <param name="Revenue">What one impression earns, in US dollars.</param>
public sealed record AdInfo(string AdUnitIdentifier, string AdFormat, string CreativeIdentifier, double Revenue)
{
    public const string Banner = "BANNER";
    public const string Interstitial = "INTER";
    public const string Rewarded = "REWARDED";

    public string NetworkName { get; init; } = "House";

    public string NetworkPlacement { get; init; } = "house_" + AdFormat.ToLowerInvariant();

    public string Placement { get; init; } = "";

    public string DspName { get; init; } = "Direct";
}
