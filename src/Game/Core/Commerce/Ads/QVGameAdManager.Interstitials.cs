using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Commerce.Ads;

/// <content>The ads between two levels.</content>
public abstract partial class QVGameAdManager<T>
{
    public Listeners OnInterstitialLoadedCallback { get; } = new();

    public Listeners OnInterstitialShownCallback { get; } = new();

    public Listeners OnInterstitialFailedToShowCallback { get; } = new();

    public Listeners OnInterstitialDismissedCallback { get; } = new();

    /// <summary>
    /// True from an accepted show until an interstitial is displayed, a rewarded ad is dismissed, or either fails.
    /// </summary>
    public bool IsFullScreenAdShowing { get; set; }

    public bool IsInterstitialLoaded => Network?.IsInterstitialLoaded == true;

    public void LoadAvailableInterstitials()
    {
        if (AskGate(AdType.Interstitial, isLoadCheck: true) == AdCheckResult.ShowAds)
            Network?.LoadInterstitial();
    }

    /// <summary>
    /// Shows an interstitial if the rules allow one. Right after the call <see cref="IsFullScreenAdShowing"/> tells whether to
    /// wait for <see cref="OnInterstitialDismissedCallback"/> or <see cref="OnInterstitialFailedToShowCallback"/>.
    /// </summary>
    public virtual void ShowLoadedInterstitials(int gameState = 0)
    {
        Tracking.ShowInterstitialCalled();
        var result = AskGate(AdType.Interstitial, isLoadCheck: false);
        if (result == AdCheckResult.ShowAds)
        {
            showLastInterstitialTime = GameTime.UtcNow;
            if (QVGameManager.Instance.AdNetwork == AdNetworkType.Admob)
                Log.Error("AdNetworkType is Admob but USING_ADMOB is not defined");
            result = Network?.ShowInterstitialAd() ?? AdCheckResult.NO_AD_LOADED;
        }

        IsFullScreenAdShowing = result == AdCheckResult.ShowAds;
        Tracking.OnInterstitialAfterCheckResult(result);
    }

    public virtual void OnInterstitialLoaded()
    {
        Tracking.OnInterstitialLoadedEvent();
        OnInterstitialLoadedCallback.Raise();
    }

    public virtual void OnInterstitialFailedToLoad(QVAdErrorInfo error) =>
        Tracking.OnInterstitialFailToLoadEvent(error.ErrorCode);

    public virtual void OnInterstitialShown()
    {
        IsFullScreenAdShowing = false;
        Tracking.OnInterstitialShown();
        OnInterstitialShownCallback.Raise();
    }

    public virtual void OnInterstitialFailedToShow()
    {
        IsFullScreenAdShowing = false;
        OnInterstitialFailedToShowCallback.Raise();
    }

    public virtual void OnInterstitialDismissed()
    {
        showLastInterstitialTime = GameTime.UtcNow;
        OnInterstitialDismissedCallback.Raise();
    }
}
