using System.Text.Json.Nodes;

namespace Kestrane.Game.Core.Commerce.Ads.Tracking;

/// <summary>How the ads of one run went.</summary>
public sealed record AdsTrackingInfo
{
    /// <summary>How often each answer came when an ad was asked for.</summary>
    public Dictionary<AdCheckResult, int> bannerAdShowAfterCheckCounter = DefaultKeys();
    public Dictionary<AdCheckResult, int> interstitialShowAfterCheckCounter = DefaultKeys();
    public Dictionary<AdCheckResult, int> rewardedShowAfterCheckCounter = DefaultKeys();

    /// <summary>When ads were seen, in ticks, and for how many seconds the game was left in between: "x30".</summary>
    public List<JsonNode?> bannerShowTimeTicks = [];
    public List<JsonNode?> interstitialWatchedTicks = [];
    public List<JsonNode?> rewardedWatchedTicks = [];

    public long gameStartTick;
    public int bannerLoadAdCalledCounter;
    public int bannerAdLoadedCounter;
    public int bannerFailedToLoadedCounter;
    public int interstitialShowAdCalledCounter;
    public int interstitialLoadedCounter;
    public int interstitialFailToLoadCounter;
    public int rewardedShowAdCalledCounter;
    public int rewardedLoadedCounter;
    public int rewardedFailToLoadCounter;

    /// <summary>Whether no run was reported yet.</summary>
    public bool firstTime = true;

    static Dictionary<AdCheckResult, int> DefaultKeys() => Enum.GetValues<AdCheckResult>().ToDictionary(answer => answer, _ => 0);
}
