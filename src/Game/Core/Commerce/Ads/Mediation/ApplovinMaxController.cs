/*
 * Guards the way from GameAdManager to the SDK. The parameterless Init subscribes to the SDK's
 * start, and the public Init then stores the ad units and the callback and starts the SDK. Later
 * requests pass IsUsable, which demands a running SDK and a non-empty ad unit, before they reach a
 * slot. What becomes of a load or show is not returned here but arrives as events at
 * ApplovinMaxAdEventListener.
 */
using Kestrane.Game.Core.Commerce.Ads.House;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Services.Ads;

namespace Kestrane.Game.Core.Commerce.Ads.Mediation;

/// <summary>
/// The only code that asks the mediation service to load and show. It checks that the service runs and knows the ad unit.
/// </summary>
public sealed class ApplovinMaxController : AbstractSingleton<ApplovinMaxController>
{
    AdUnits units = new();
    Action? onAdSDKInitialized;

    public AdStatus BannerStatus { get; private set; }

    public AdStatus InterstitialStatus { get; private set; }

    /// <summary>
    /// Tests the SDK directly instead of through IsUsable, so that asking often writes nothing to
    /// the log.
    /// </summary>
    public bool IsInterstitialLoaded => Sdk.IsInitialized && units.Interstitial != "" && Sdk.Interstitial.IsReady;

    public bool IsRewardedLoaded => Sdk.IsInitialized && units.Rewarded != "" && Sdk.Rewarded.IsReady;

    static AdService Sdk => AdService.Current;

    static ApplovinMaxAdEventListener Listener => ApplovinMaxAdEventListener.Instance;

    public void Init(AdUnits units, BannerAdPosition bannerPosition, Action onAdSDKInitialized)
    {
        // A second call after the start changes nothing: the first units and callback stay in
        // force.
        if (Sdk.IsInitialized)
        {
            Log.Error("Applovin already initiazlied, returning! But check why its been called twice");
            return;
        }

        ApplovinMaxLogger.Write(
            $"Initing ApplovinMaxController with bannerAdUnitID: {units.Banner}, interstitialAdUnitID: {units.Interstitial}, "
            + $"rewardedAdUnitID: {units.Rewarded}, bannerPosition: {bannerPosition}");
        (this.units, this.onAdSDKInitialized) = (units, onAdSDKInitialized);
        // The units and the callback must be stored before this, because the SDK's start event
        // leads to code that reads them.
        Sdk.InitializeSdk(Settings.Current.AdSdkKey, new HouseAdPresenter());
    }

    /// <summary>
    /// NoFill here means that the SDK runs but has no banner unit, not that a load failed. If ads
    /// are not allowed or the SDK has not started, the status stays as it was.
    /// </summary>
    public void RequestBannerAd(bool showBanner)
    {
        if (!QVGameManager.Instance.ShowAds)
        {
            Log.Warning("Ads not allowed. VIP user.");
        }
        else if (IsUsable(units.Banner, "banner"))
        {
            RequestMaxBannerAd(showBanner);
            BannerStatus = AdStatus.Requested;
            ApplovinMaxLogger.Write("Ads - Sent banner request");
        }
        else if (Sdk.IsInitialized)
        {
            BannerStatus = AdStatus.NoFill;
        }
    }

    public void HideBanner(bool hide)
    {
        if (IsUsable(units.Banner, "banner"))
            Sdk.Banner.SetVisible(!hide);
    }

    public void DestroyBannerAd()
    {
        if (IsUsable(units.Banner, "banner"))
            Sdk.Banner.Destroy();
    }

    /// <summary>
    /// Returns -1 when the SDK is not running or there is no banner unit, so check for it before
    /// using the height in layout.
    /// </summary>
    public float GetBannerAdHeightPixels() => IsUsable(units.Banner, "banner") ? Sdk.Banner.HeightInPixels : -1;

    public void LoadInterstitial()
    {
        if (!IsUsable(units.Interstitial, "interstitial"))
        {
            InterstitialStatus = Sdk.IsInitialized ? AdStatus.NoFill : InterstitialStatus;
        }
        else if (Sdk.Interstitial.IsReady)
        {
            ApplovinMaxLogger.Write("interstitial already loaded");
        }
        else
        {
            RequestMAXInterstitial();
            InterstitialStatus = AdStatus.Requested;
            ApplovinMaxLogger.Write("Ads - Requested interstitial");
        }
    }

    /// <summary>
    /// Makes none of the checks of LoadInterstitial, so call it only when the SDK runs and the unit
    /// is set.
    /// </summary>
    public void RequestMAXInterstitial() => Sdk.Interstitial.Load(units.Interstitial);

    public void LoadRewardedAd()
    {
        if (IsUsable(units.Rewarded, "rewarded"))
            Sdk.Rewarded.Load(units.Rewarded);
    }

    public AdCheckResult ShowInterstitialAd()
    {
        ApplovinMaxLogger.Write("Starting ShowInterstitialAd..");
        return Show(Sdk.Interstitial, units.Interstitial, "interstitial");
    }

    public AdCheckResult ShowRewardedAd(PlayerStat? info)
    {
        // The labels are replaced only when an ad is ready, so a refused request leaves them
        // alone. They must be set before Show, because the displayed event reads and clears them.
        if (IsRewardedLoaded)
            Listener.Reports.SetSource(info);
        return Show(Sdk.Rewarded, units.Rewarded, "rewarded");
    }

    // The listener comes first, so that it hears of the loads that the facade starts.
    protected override void Init()
    {
        Sdk.OnSdkInitializedEvent.Add(() => Listener.OnSdkInitializedEvent());
        Sdk.OnSdkInitializedEvent.Add(static () => ApplovinMaxLogger.Write("Applovin sdk initialized"));
        // The callback is read when the event fires, not when this subscribes, since the public
        // Init may store it later.
        Sdk.OnSdkInitializedEvent.Add(() => onAdSDKInitialized?.Invoke());
    }

    /// <summary>
    /// The checks run from the most general reason to the narrowest, so the answer names the first
    /// obstacle. ShowAds means only that the slot was told to show; a failure to display comes
    /// later as an event.
    /// </summary>
    static AdCheckResult Show(FullScreenSlot slot, string unit, string format)
    {
        if (!IsUsable(unit, format))
            return Sdk.IsInitialized ? AdCheckResult.NO_AD_UNIT_ID : AdCheckResult.SDKNotInit;

        ApplovinMaxLogger.Write($"{format} ad {(slot.IsReady ? "ready" : "not loaded")}");
        if (!slot.IsReady)
            return AdCheckResult.NO_AD_LOADED;

        slot.Show();
        return AdCheckResult.ShowAds;
    }

    static bool IsUsable(string unit, string format)
    {
        if (!Sdk.IsInitialized)
            ApplovinMaxLogger.Write("Applovin is not initialized yet.");
        else if (unit == "")
            ApplovinMaxLogger.Write($"No {format} ad unit to Init {format}");
        return Sdk.IsInitialized && unit != "";
    }

    void RequestMaxBannerAd(bool showBanner)
    {
        Sdk.Banner.Create(units.Banner);
        Sdk.Banner.SetVisible(showBanner);
    }
}
