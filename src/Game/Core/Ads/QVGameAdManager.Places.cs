using Kestrane.Game.Core.Analytics;
using Kestrane.Game.Core.Manager;
using Kestrane.Services;

namespace Kestrane.Game.Core.Ads;

/// <content>The banner, and the ads that fill the window.</content>
public abstract partial class QVGameAdManager<T>
{
    const double InterstitialSeconds = 3;
    const double RewardedSeconds = 5;

    readonly AdStock banners;
    readonly AdStock interstitials;
    readonly AdStock rewarded;
    BannerAd? banner;

    public Listeners OnBannerLoadedCallback { get; } = new();

    public Listeners OnBannerShownCallback { get; } = new();

    public Listeners OnBannerHiddenCallback { get; } = new();

    public Listeners OnBannerDestroyedCallback { get; } = new();

    public Listeners OnInterstitialLoadedCallback { get; } = new();

    public Listeners OnInterstitialDismissedCallback { get; } = new();

    public Listeners OnRewardedVideoLoadedCallback { get; } = new();

    /// <summary>Raised when the player has watched to the end. The ad itself is still there.</summary>
    public Listeners OnRewardedVideoRewardGivenCallback { get; } = new();

    /// <summary>Raised when the ad is gone, watched or not.</summary>
    public Listeners OnRewardedVideoDismissedCallback { get; } = new();

    /// <summary>Whether the game wants a banner now; there is one only where it is allowed.</summary>
    public bool BannerShouldBeVisible { get; private set; } = true;

    /// <summary>Whether an ad fills the window.</summary>
    public bool IsFullScreenAdShowing { get; private set; }

    public bool IsInterstitialLoaded => interstitials.IsLoaded;

    public bool IsRewardedLoaded => rewarded.IsLoaded || AdOptions.UseDummyRewardedAds;

    /// <summary>When the last one came or went, from which on the next one has to wait.</summary>
    protected DateTime ShowLastInterstitialTime { get; private set; } = QVGameManager.GetUtcNow();

    public void LoadBanner()
    {
        if (banner.IsAlive())
            return;
        AdsTracking.Instance.LoadBannerCalled();
        if (IsAllowed(AdType.Banner, isLoadCheck: true))
            banners.Load();
        else
            AdsTracking.Instance.OnBannerAfterCheckResult(CanShowAds(AdType.Banner, isLoadCheck: true));
    }

    /// <summary>Hides the banner, or shows it where there may be one.</summary>
    public virtual void HideBanner(bool hide)
    {
        BannerShouldBeVisible = !hide;
        var isShown = !hide && IsAllowed(AdType.Banner, isLoadCheck: false);
        if (banner.IsAlive())
            banner.Node.ActiveSelf = isShown;
        if (hide)
            OnBannerHiddenCallback.Raise();
        else if (isShown)
            OnBannerShownCallback.Raise();
    }

    /// <summary>Removes the banner for players who paid for a game without ads.</summary>
    public void DestroyBanner()
    {
        banner.OrNone()?.Node.Destroy();
        OnBannerDestroyedCallback.Raise();
    }

    public void LoadAvailableInterstitials()
    {
        if (IsAllowed(AdType.Interstitial, isLoadCheck: true))
            interstitials.Load();
    }

    /// <summary>Shows an ad between two levels if the rules allow one now; <see cref="IsFullScreenAdShowing"/> tells.</summary>
    public virtual void ShowLoadedInterstitials(int gameState = 0)
    {
        AdsTracking.Instance.ShowInterstitialCalled();
        if (IsFullScreenAdShowing || !IsAllowed(AdType.Interstitial, isLoadCheck: false))
            return;
        ShowLastInterstitialTime = QVGameManager.GetUtcNow();
        if (!interstitials.TakeOut())
            return;
        IsFullScreenAdShowing = true;
        AdsTracking.Instance.OnInterstitialShown();
        ServiceRecords.Add("ads", "Interstitial", ("game_state", gameState));
        FullScreenAd.Open(InterstitialSeconds, "The game goes on in ", watched: null, OnInterstitialDismissed);
    }

    public void LoadAvailableRewardedVideos()
    {
        if (IsAllowed(AdType.Rewarded, isLoadCheck: true) && QVGameManager.Instance.HideRewarded == 0)
            rewarded.Load();
    }

    /// <summary>
    /// Shows an ad that the player is paid for. The caller pays, when <see cref="OnRewardedVideoRewardGivenCallback"/> is
    /// raised; without a loaded ad nothing happens.
    /// </summary>
    /// <param name="coinsToReward">What the caller will pay, for the records.</param>
    /// <param name="info">What else the records tell: its counter and game mode.</param>
    public void ShowLoadedRewarded(int coinsToReward, PlayerStat? info = null)
    {
        AdsTracking.Instance.ShowRewardedCalled();
        if (IsFullScreenAdShowing || !IsRewardedLoaded)
        {
            AdsTracking.Instance.OnRewardedAfterCheckResult(AdCheckResult.NO_AD_LOADED);
            return;
        }
        rewarded.TakeOut();
        AdsTracking.Instance.OnRewardedAfterCheckResult(AdCheckResult.ShowAds);
        AdsTracking.Instance.OnRewardedVideoShown();
        ServiceRecords.Add(
            "ads", "Rewarded", ("coins", coinsToReward), ("counter", info?.counter ?? ""), ("game_mode", info?.game_mode ?? ""));
        IsFullScreenAdShowing = true;
        FullScreenAd.Open(RewardedSeconds, "Your reward comes in ", OnRewardedVideoReceivedReward, OnRewardedVideoDismissed);
    }

    protected virtual void OnBannerLoaded()
    {
        AdsTracking.Instance.OnBannerAdLoadedEvent();
        ServiceRecords.Add("ads", "Banner");
        AdsTracking.Instance.OnBannerAfterCheckResult(AdCheckResult.ShowAds);
        banners.TakeOut();
        banner = BannerAd.Create();
        HideBanner(!BannerShouldBeVisible);
        OnBannerLoadedCallback.Raise();
    }

    protected virtual void OnInterstitialLoaded()
    {
        AdsTracking.Instance.OnInterstitialLoadedEvent();
        OnInterstitialLoadedCallback.Raise();
    }

    protected virtual void OnRewardedVideoLoaded()
    {
        AdsTracking.Instance.OnRewardedLoadedEvent();
        OnRewardedVideoLoadedCallback.Raise();
    }

    protected virtual void OnInterstitialDismissed()
    {
        EndFullScreen();
        OnInterstitialDismissedCallback.Raise();
        LoadAvailableInterstitials();
    }

    protected virtual void OnRewardedVideoReceivedReward() => OnRewardedVideoRewardGivenCallback.Raise();

    protected virtual void OnRewardedVideoDismissed()
    {
        EndFullScreen();
        OnRewardedVideoDismissedCallback.Raise();
        LoadAvailableRewardedVideos();
    }

    void EndFullScreen()
    {
        IsFullScreenAdShowing = false;
        ShowLastInterstitialTime = QVGameManager.GetUtcNow();
    }
}
