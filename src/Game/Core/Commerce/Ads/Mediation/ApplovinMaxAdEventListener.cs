/*
 * Connects the SDK's banner, interstitial and rewarded slots to GameAdManager and AdReports.
 * ApplovinMaxController calls OnSdkInitializedEvent when the SDK is ready, which opens the report
 * session, subscribes to the slots and then reports revenue milestones. From then on a load,
 * failure, display or dismissal is passed to the facade, which is also asked for the next
 * full-screen ad. Two failure counters set how long a retry waits, and the banner watch is fed
 * with loads and clicks and consulted when the game pauses.
 */
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Services.Ads;

namespace Kestrane.Game.Core.Commerce.Ads.Mediation;

/// <summary>Handles the mediation service's events: notifies the facade, retries failed loads and reports to analytics.</summary>
public sealed class ApplovinMaxAdEventListener : Singleton<ApplovinMaxAdEventListener>
{
    readonly SuspiciousBannerWatch watch = new();
    /// <summary>
    /// Ad units already reported as clicked. It is not emptied here, so a later ad of the same unit
    /// adds no further click event.
    /// </summary>
    readonly HashSet<string> clickedUnits = [];
    int consecutiveInterstitialFails;
    int consecutiveRewardedFails;

    internal AdReports Reports { get; } = new();

    static GameAdManager Ads => GameAdManager.Instance;

    /// <summary>Seconds to wait after so many failed loads in a row.</summary>
    public static double GetRetryDelay(int consecutiveFails)
    {
        // Without the game manager there is no configured limit to read, so the wait is capped at
        // 2^4 = 16 seconds.
        if (!QVGameManager.Available)
            return Doubled(4);

        var game = QVGameManager.Instance;
        // The first matching arm wins, so an incent user gets the short doubling whatever the
        // experiment says. After 5 failures that is 2^3 = 8 seconds, experiment 1 gives 50, and
        // the default gives 2^5 = 32, the first and last still limited by MaxAdRefetchDelay.
        // Experiment 1 has no upper limit.
        return (game.IsIncentUser, game.GetExperimentValue("adRefreshLogic")) switch
        {
            (true, _) => Math.Min(Doubled(3), game.MaxAdRefetchDelay),
            (_, 1) => consecutiveFails * 10,
            (_, 2) => Math.Min(consecutiveFails * 10, game.MaxAdRefetchDelay),
            _ => Math.Min(Doubled(6), game.MaxAdRefetchDelay),
        };

        double Doubled(int atMost) => Math.Pow(2, Math.Min(atMost, consecutiveFails));
    }

    public void OnSdkInitializedEvent()
    {
        // The session begins before the slots are subscribed, so that the first impression already
        // carries the new session number.
        Reports.BeginSession();
        AddEventListeners(AdService.Current);

        AdRevenue.ReportMilestones();
    }

    protected override void OnPause(bool paused)
    {
        if (paused && QVGameManager.Available && QVGameManager.Instance.LogSuspiciousBanner)
            watch.CheckForSuspiciousBannerRedirect();
    }

    [DebugOption("Ads")]
    static void LogCurrentBannerInfo() => Instance.watch.LogCurrentBannerInfo();

    static void PrintApplovinCallbackLogs(string format, string what) => ApplovinMaxLogger.Write($"ApplovinMax {format} {what}");

    void AddEventListeners(AdService sdk)
    {
        ApplovinMaxLogger.Write("AddEventListeners for Applovin");
        ListenToBanner(sdk.Banner);
        ListenToInterstitials(sdk.Interstitial);
        ListenToRewarded(sdk.Rewarded);
        // These apply to all three formats alike. ReportImpression tells them apart by the ad's
        // format.
        foreach (var slot in (AdSlot[])[sdk.Banner, sdk.Interstitial, sdk.Rewarded])
        {
            slot.OnAdRevenuePaidEvent.Add(Reports.ReportImpression, this);
            slot.OnAdLoadedEvent.Add(ad => ApplovinMaxLogger.Trace("Loaded", ad), this);
            slot.OnAdRevenuePaidEvent.Add(ad => ApplovinMaxLogger.Trace("Shown", ad), this);
            slot.OnAdClickedEvent.Add(ad => ApplovinMaxLogger.Trace("Clicked", ad), this);
        }
    }

    void ListenToBanner(BannerSlot slot)
    {
        slot.OnAdLoadFailedEvent.Add(error => PrintApplovinCallbackLogs("banner", $"OnAdFailedToLoad : {error}"), this);
        // A failed banner load is only passed on. Unlike the full-screen formats, no retry is
        // scheduled here.
        slot.OnAdLoadFailedEvent.Add(error => Ads.OnBannerFailedLoaded(new(error.Code)), this);
        slot.OnAdLoadedEvent.Add(ad =>
        {
            ApplovinMaxLogger.Write("OnBannerAdLoadedEvent");
            // Each load starts a new watch and forgets the click on the banner before it.
            watch.NoteLoad(ad);
            Reports.CountBanner(ad);
            Ads.OnBannerLoaded();
        });
        slot.OnAdClickedEvent.Add(ad =>
        {
            watch.NoteClick();
            AdReports.TrackAdClick("banner", ad);
        });
    }

    void ListenToInterstitials(FullScreenSlot slot)
    {
        slot.OnAdDisplayedEvent.Add(_ => Ads.OnInterstitialShown(), this);
        slot.OnAdClickedEvent.Add(ad => TrackFirstClick("interstitial", ad));
        slot.OnAdLoadedEvent.Add(_ =>
        {
            PrintApplovinCallbackLogs("interstitial", "OnInterstitialLoadedEvent");
            consecutiveInterstitialFails = 0;
            Ads.OnInterstitialLoaded();
        });
        slot.OnAdLoadFailedEvent.Add(error =>
        {
            PrintApplovinCallbackLogs("interstitial", $"OnInterstitialFailedEvent : {error}");
            Ads.OnInterstitialFailedToLoad(new(error.Code));
            // The counter is raised before the delay is computed, so the first failure waits as
            // for 1, two seconds by default if the configured limit allows it. A successful load
            // sets it back to 0.
            this.Schedule(GetRetryDelay(++consecutiveInterstitialFails), Ads.LoadAvailableInterstitials);
        });
        slot.OnAdDisplayFailedEvent.Add(error =>
        {
            PrintApplovinCallbackLogs("interstitial", $"InterstitialFailedToDisplayEvent : {error}");
            Ads.OnInterstitialFailedToShow();
            // The reload starts at once, but the failed display still counts: if that load fails
            // too, its retry waits as after two failures in a row.
            consecutiveInterstitialFails++;
            Ads.LoadAvailableInterstitials();
        });
        // The dismissal is registered before the reload, so that the facade closes the finished ad
        // before it asks for another.
        slot.OnAdHiddenEvent.Add(_ => Ads.OnInterstitialDismissed(), this);
        slot.OnAdHiddenEvent.Add(_ => Ads.LoadAvailableInterstitials(), this);
    }

    void ListenToRewarded(FullScreenSlot slot)
    {
        // Display is the moment to report, as the labels that ShowRewardedAd stored still belong
        // to this ad.
        slot.OnAdDisplayedEvent.Add(Reports.ReportRewardedFill, this);
        slot.OnAdClickedEvent.Add(ad => TrackFirstClick("rewarded", ad));
        slot.OnAdLoadedEvent.Add(_ =>
        {
            PrintApplovinCallbackLogs("rewarded", "OnRewardedAdLoadedEvent");
            consecutiveRewardedFails = 0;
            Ads.OnRewardedVideoLoaded();
        });
        slot.OnAdLoadFailedEvent.Add(error =>
        {
            PrintApplovinCallbackLogs("rewarded", $"OnRewardedAdFailedEvent : {error}");
            this.Schedule(GetRetryDelay(++consecutiveRewardedFails), Ads.LoadAvailableRewardedVideos);
        });
        slot.OnAdDisplayFailedEvent.Add(error =>
        {
            PrintApplovinCallbackLogs("rewarded", $"OnRewardedAdFailedToDisplayEvent : {error}");
            Ads.OnRewardedAdFailedToDisplay();
            Ads.LoadAvailableRewardedVideos();
        });
        slot.OnAdReceivedRewardEvent.Add(_ => Ads.OnRewardedVideoReceivedReward(), this);
        slot.OnAdHiddenEvent.Add(_ => Ads.OnRewardedVideoDismissed(), this);
        slot.OnAdHiddenEvent.Add(_ => Ads.LoadAvailableRewardedVideos(), this);
    }

    void TrackFirstClick(string type, AdInfo ad)
    {
        if (clickedUnits.Add(ad.AdUnitIdentifier))
            AdReports.TrackAdClick(type, ad);
    }
}
