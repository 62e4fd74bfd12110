/*
 * Feeds made-up ad events by hand into AdsTracking.Instance, one debug option per event, all under
 * a shared category. Banner, interstitial and rewarded ads have parallel options for the call, the
 * check's answer, loading and failing. No option triggers another, so a plausible sequence has to
 * be pressed step by step.
 */
namespace Kestrane.Game.Core.Commerce.Ads.Tracking;

/// <summary>Makes up events of ads, to see how they are counted.</summary>
static class TestingAdsTracking
{
    const string Category = "Ad Tracking";

    static AdsTracking Tracking => AdsTracking.Instance;

    [DebugOption(Category)]
    static void LoadBannerCalled() => Tracking.LoadBannerCalled();

    /// <summary>
    /// The answer is drawn anew on each press and cannot be chosen, so reaching a certain counter
    /// may take several presses.
    /// </summary>
    [DebugOption(Category)]
    static void OnBannerAfterCheckResult() => Tracking.OnBannerAfterCheckResult(GetRandomEnumValue<AdCheckResult>());

    [DebugOption(Category)]
    static void OnBannerAdLoadedEvent() => Tracking.OnBannerAdLoadedEvent();

    [DebugOption(Category)]
    static void OnBannerAdFailedToLoadEvent() => Tracking.OnBannerAdFailedToLoadEvent(1);

    [DebugOption(Category)]
    static void ShowInterstitialCalled() => Tracking.ShowInterstitialCalled();

    [DebugOption(Category)]
    static void OnInterstitialAfterCheckResult() =>
        Tracking.OnInterstitialAfterCheckResult(GetRandomEnumValue<AdCheckResult>());

    [DebugOption(Category)]
    static void OnInterstitialLoadedEvent() => Tracking.OnInterstitialLoadedEvent();

    [DebugOption(Category)]
    static void OnInterstitialFailToLoadEvent() => Tracking.OnInterstitialFailToLoadEvent(2);

    /// <summary>
    /// Reports the ad as shown, whatever the option's name suggests.
    /// </summary>
    [DebugOption(Category)]
    static void OnInterstitialDismissed() => Tracking.OnInterstitialShown();

    [DebugOption(Category)]
    static void ShowRewardedCalled() => Tracking.ShowRewardedCalled();

    [DebugOption(Category)]
    static void OnRewardedAfterCheckResult() => Tracking.OnRewardedAfterCheckResult(GetRandomEnumValue<AdCheckResult>());

    [DebugOption(Category)]
    static void OnRewardedLoadedEvent() => Tracking.OnRewardedLoadedEvent();

    [DebugOption(Category)]
    static void OnRewardedAdFailedToLoadEvent() => Tracking.OnRewardedAdFailedToLoadEvent(3);

    [DebugOption(Category)]
    static void OnRewardedVideoDismissed() => Tracking.OnRewardedVideoShown();

    /// <summary>
    /// Uses the same instance as the options above, so raise the events first.
    /// </summary>
    [DebugOption(Category)]
    static void SendEvent() => Tracking.SendAdInfo();

    /// <summary>
    /// Draws from the declared members, so a new AdCheckResult is included without a change here.
    /// </summary>
    static T GetRandomEnumValue<T>()
        where T : struct, Enum =>
        Enum.GetValues<T>().RandomElement();
}
