/*
 * Starts the ad service and guards each load and show with one set of rules. WakeUp leads to
 * StartAdSdk, which on success requests banners, interstitials and rewarded ads through
 * CheckAndRequestAds. IsAllowed asks CanShowAds, logs a refusal and reports the answer. A won
 * level raises the saved win count and requests ads again, as the higher count may allow more.
 * Status is shared by all of this: until it is Initialized, CanShowAds refuses every kind.
 */
using Kestrane.Game.Core.Analytics;
using Kestrane.Game.Core.Manager;
using Kestrane.Services;

namespace Kestrane.Game.Core.Ads;

/// <summary>
/// The one place that loads and shows ads, and decides whether there may be any. Screens ask for them here and learn from the
/// events how it went.
/// </summary>
public abstract partial class QVGameAdManager<T> : Singleton<T>
    where T : QVGameAdManager<T>, new()
{
    /// <summary>
    /// The wins are saved under this key, so a changed key would lose the count and hold back
    /// banners from players who had already earned them.
    /// </summary>
    public const string WinCountKey = "winCount-StandardModulesAdManager";

    Action? onAdSDKInitialized;

    protected QVGameAdManager()
    {
        banners = new(this, OnBannerLoaded, AdsTracking.Instance.OnBannerAdFailedToLoadEvent);
        interstitials = new(this, OnInterstitialLoaded, AdsTracking.Instance.OnInterstitialFailToLoadEvent);
        rewarded = new(this, OnRewardedVideoLoaded, AdsTracking.Instance.OnRewardedAdFailedToLoadEvent);
    }

    /// <summary>How far the service for ads is.</summary>
    public enum AdSDKStatus
    {
        InitNotCalled,
        InitCalled,
        Initialized,
        FailedToInitialize,
    }

    public AdSDKStatus Status { get; private set; }

    public bool IsAdSDKInitialized => Status == AdSDKStatus.Initialized;

    /// <summary>How many levels the player has won; newcomers play without ads.</summary>
    protected static int WinCount => QVPrefs.GetInt(WinCountKey);

    /// <summary>Begins to load ads; called a while after the start, which they would slow down.</summary>
    public void WakeUp(Action? onAdSDKInitialized = null)
    {
        // Kept in a field, so that a start that fails now and is repeated later through StartAdSdk
        // still calls it on success.
        this.onAdSDKInitialized = onAdSDKInitialized;
        StartAdSdk();
    }

    /// <summary>Starts the service for ads; called again when a device without a network gets one.</summary>
    public virtual void StartAdSdk()
    {
        // Only a service that was not started or has failed gets past here, so repeated calls do
        // not start it twice.
        if (Status is AdSDKStatus.InitCalled or AdSDKStatus.Initialized)
            return;
        // An excluded device leaves before Status changes, so CanShowAds keeps answering
        // SDKInitNotCalled there.
        if (DeviceInfo.IsCurrentDeviceExcluded(QVGameManager.Instance.DeviceExclusionSettings))
            return;
        Status = AdSDKStatus.InitCalled;
        AndroidANRInfo.Instance.NewStateEvent("startAdSDK");
        if (!ConsentService.CanRequestAds)
            Log.Warning("[Ads] They start before the player was asked what they may know.");
        AdService.Start().ThenOnMain(start =>
        {
            if (start.Exception is { } failure)
            {
                Status = AdSDKStatus.FailedToInitialize;
                Log.Warning($"[Ads] There are none: {failure.InnerException!.Message}");
                return;
            }
            // Must be set before the callback and the requests below, because CanShowAds refuses
            // everything until then.
            Status = AdSDKStatus.Initialized;
            onAdSDKInitialized?.Invoke();
            CheckAndRequestAds();
        });
    }

    /// <summary>Loads whatever is allowed by now and not there yet.</summary>
    public void CheckAndRequestAds()
    {
        LoadBanner();
        LoadAvailableInterstitials();
        LoadAvailableRewardedVideos();
    }

    /// <summary>Whether an ad may be shown now, or be loaded for later.</summary>
    public AdCheckResult CanShowAds(AdType adType, bool isLoadCheck)
    {
        // The checks run in order and the first that applies gives the answer, so the manager must
        // be known to exist before its settings are read.
        if (!QVGameManager.Available)
            return AdCheckResult.QVGameManagerNull;
        var game = QVGameManager.Instance;
        if (game.LoadingStage < LoadingStage.ConnectionCheck)
            return AdCheckResult.RemoteConfigNotFetched;
        if (!IsAdSDKInitialized)
            return Status == AdSDKStatus.InitCalled ? AdCheckResult.SDKInitCalled : AdCheckResult.SDKInitNotCalled;
        // Rewarded ads skip this block: they are still allowed when ShowAds is off.
        if (adType != AdType.Rewarded)
        {
            if (!game.ShowAds)
                return AdCheckResult.ShowAdsFalse;
            // These users get their answer here, so neither the win count, the wait between
            // interstitials nor GameSpecificChecks holds for them.
            if (!game.IsOrganicUser && !game.DelayAdsForNonOrganics)
                return AdCheckResult.ShowAds;
        }
        // With a threshold of 5, a player with 4 wins gets no banner and one with 5 does.
        if (adType == AdType.Banner && WinCount < game.ShowAdsLevelBanners)
            return AdCheckResult.PlatformSpecificChecksNotMet;
        // Loading ignores the wait, so an interstitial can be ready by the time it ends. A
        // remainder of 0 or less lets the ad through.
        if (adType == AdType.Interstitial && !isLoadCheck && SecondsToNextInterstitial() is > 0 and var seconds)
            return MapCooldownAdCheckWithTimeRemaining(seconds);
        return GameSpecificChecks(adType) ? AdCheckResult.ShowAds : AdCheckResult.GameSpecificChecksNotMet;
    }

    /// <summary>
    /// The arms are tried from the top and each bound is inclusive: 5 seconds give
    /// CoolDownInEffect5, 5.1 give CoolDownInEffect10, and anything above 40 gives
    /// CoolDownInEffect.
    /// </summary>
    public static AdCheckResult MapCooldownAdCheckWithTimeRemaining(double cooldownTimeRemaining) =>
        cooldownTimeRemaining switch
        {
            <= 5 => AdCheckResult.CoolDownInEffect5,
            <= 10 => AdCheckResult.CoolDownInEffect10,
            <= 15 => AdCheckResult.CoolDownInEffect15,
            <= 20 => AdCheckResult.CoolDownInEffect20,
            <= 30 => AdCheckResult.CoolDownInEffect30,
            <= 40 => AdCheckResult.CoolDownInEffect40,
            _ => AdCheckResult.CoolDownInEffect,
        };

    /// <summary>The game's own rule for a kind of ads, asked last.</summary>
    protected virtual bool GameSpecificChecks(AdType adType) => true;

    protected override void OnCreated()
    {
        base.OnCreated();
        PlayerStat.OnSendPlayerStat.Add(CheckForGameWin, this);
    }

    protected override void OnFocus(bool focused)
    {
        if (IsAdSDKInitialized)
            AdsTracking.Instance.OnAppFocusChanged(focused);
    }

    bool IsAllowed(AdType type, bool isLoadCheck)
    {
        var answer = CanShowAds(type, isLoadCheck);
        // Only attempts to show an interstitial are tracked here; the callers track the answers
        // for banners and rewarded ads themselves.
        if (type == AdType.Interstitial && !isLoadCheck)
            AdsTracking.Instance.OnInterstitialAfterCheckResult(answer);
        if (answer != AdCheckResult.ShowAds)
            Log.Info($"[Ads] Not {(isLoadCheck ? "loading" : "showing")} {type}: {answer}");
        if (AdEventGUIPrinter.Available)
            Report(AdEventGUIPrinter.Instance, $"{type} {answer}");
        return answer == AdCheckResult.ShowAds;
    }

    void Report(AdEventGUIPrinter printer, string answer)
    {
        (printer.SdkStatus, printer.CanShowAdsStatus) = ($"{Status}", answer);
        printer.BannerStatus = banner.IsAlive() ? "shown" : "none";
        printer.InterstitialStatus = IsInterstitialLoaded ? "loaded" : "none";
        printer.RewardedStatus = IsRewardedLoaded ? "loaded" : "none";
    }

    /// <summary>
    /// For incent users the elapsed time is multiplied first. With 60 seconds between ads and 40
    /// elapsed, 20 remain; a multiplier of 2 makes that 60 - 80 = -20, so the ad may come. The
    /// clock starts when this manager is created and again when any full-screen ad ends, rewarded
    /// ones included.
    /// </summary>
    double SecondsToNextInterstitial()
    {
        var game = QVGameManager.Instance;
        var elapsed = (QVGameManager.GetUtcNow() - ShowLastInterstitialTime).TotalSeconds;
        return game.TimeBetweenInterstitials - elapsed * (game.IsIncentUser ? game.ShowAdsTimeMultiplierForIncentUsers : 1);
    }

    void CheckForGameWin(string eventName, PlayerStat stat)
    {
        // A level that ends in failure is sent under the same event name, so "fail" in any of
        // these four fields, in any case, means no win. An empty field does not count as failure.
        if (eventName != "Level Complete" || new[] { stat.end_state, stat.counter, stat.type, stat.type_2 }.Any(TellsFailure))
            return;
        // Counted before the request, because the banner rule reads the new number.
        QVPrefs.Increment(WinCountKey);
        CheckAndRequestAds();

        static bool TellsFailure(string? text) => text?.Contains("fail", StringComparison.OrdinalIgnoreCase) == true;
    }
}
