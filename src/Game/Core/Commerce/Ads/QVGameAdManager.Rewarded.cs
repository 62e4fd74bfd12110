using System.Collections;
using Kestrane.Game.Core.Commerce.Ads.House;
using Kestrane.Game.Core.Commerce.Ads.Tools;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Commerce.Ads;

/// <content>The ads that the player asks for and is paid for.</content>
public abstract partial class QVGameAdManager<T>
{
    public Listeners OnRewardedVideoLoadedCallback { get; } = new();

    /// <summary>Raised when the player has watched to the end. The ad is still open: pay now, and celebrate later.</summary>
    public Listeners OnRewardedVideoRewardGivenCallback { get; } = new();

    /// <summary>Raised when the ad is gone, watched or not.</summary>
    public Listeners OnRewardedVideoDismissedCallback { get; } = new();

    /// <summary>Raised instead of the other two when the ad does not come up.</summary>
    public Listeners OnRewardedAdFailedToDisplayCallback { get; } = new();

    public bool IsRewardedLoaded => AdOptions.UseDummyRewardedAds || Network?.IsRewardedLoaded == true;

    /// <summary>Whether this player gets ads for a reward at all; the next one may still have to load.</summary>
    public bool OffersRewarded =>
        Network is not null && QVGameManager.Instance.HideRewarded == 0 && GameSpecificChecks(AdType.Rewarded);

    public void LoadAvailableRewardedVideos()
    {
        if (QVGameManager.Available && QVGameManager.Instance.HideRewarded != 0)
            Log.Info("AdManager: loadAvailableRewardedVideos Return -  QVGameManager.Instance.hideRewarded.");
        else if (AskGate(AdType.Rewarded, isLoadCheck: true) == AdCheckResult.ShowAds)
            Network?.LoadRewardedAd();
    }

    /// <summary>
    /// Shows a rewarded ad. The caller pays, when <see cref="OnRewardedVideoRewardGivenCallback"/> is raised; without a loaded ad
    /// nothing happens.
    /// </summary>
    /// <param name="coinsToReward">What the caller will pay, for the log.</param>
    /// <param name="info">Labels the ad's analytics with its game modes, counter and price.</param>
    public void ShowLoadedRewarded(int coinsToReward, PlayerStat? info = null)
    {
        // A second tap must not clear the flag of the ad that the first one started.
        if (IsFullScreenAdShowing)
            return;

        Tracking.ShowRewardedCalled();
        var result = AdOptions.UseDummyRewardedAds ? ShowDummyRewardedAd() : Network?.ShowRewardedAd(info)
            ?? AdCheckResult.NO_AD_LOADED;
        Log.Info($"[Ads] Rewarded ad for {coinsToReward} coins: {result}");
        IsFullScreenAdShowing = result == AdCheckResult.ShowAds;
        Tracking.OnRewardedAfterCheckResult(result);
    }

    /// <summary>Shows a rewarded ad.</summary>
    /// <param name="owner">Whoever asks for it.</param>
    /// <param name="pay">Called behind the ad, as soon as it was watched to its end.</param>
    /// <param name="done">Called when the ad is gone or did not come; true when it was watched.</param>
    public void WatchRewarded(Component owner, Action? pay = null, Action<bool>? done = null)
    {
        if (IsFullScreenAdShowing)
            return;

        var isWatched = false;
        Action watched = () =>
        {
            isWatched = true;
            pay?.Invoke();
        };
        OnRewardedVideoRewardGivenCallback.Add(watched, owner);
        ShowLoadedRewarded(0);
        owner.Run(Steps());

        IEnumerator Steps()
        {
            yield return Wait.Until(() => !IsFullScreenAdShowing);
            OnRewardedVideoRewardGivenCallback.Remove(watched);
            done?.Invoke(isWatched);
        }
    }

    public virtual void OnRewardedVideoLoaded()
    {
        OnRewardedVideoLoadedCallback.Raise();
        Tracking.OnRewardedLoadedEvent();
    }

    public virtual void OnRewardedAdFailedToLoad(QVAdErrorInfo error) => Tracking.OnRewardedAdFailedToLoadEvent(error.ErrorCode);

    public virtual void OnRewardedAdDisplayedEvent() => Tracking.OnRewardedVideoShown();

    public virtual void OnRewardedAdFailedToDisplay()
    {
        IsFullScreenAdShowing = false;
        Toast.ShowMessage("Rewarded Ad Failed, please try again later.");
        OnRewardedAdFailedToDisplayCallback.Raise();
    }

    public virtual void OnRewardedVideoReceivedReward() => OnRewardedVideoRewardGivenCallback.Raise();

    public virtual void OnRewardedVideoDismissed()
    {
        IsFullScreenAdShowing = false;
        showLastInterstitialTime = GameTime.UtcNow;
        OnRewardedVideoDismissedCallback.Raise();
    }

    static AdCheckResult ShowDummyRewardedAd()
    {
        Log.Info("QVGameAdManager: Using dummy rewarded ad (dev build only)");
        Log.Info("QVGameAdManager: Showing dummy rewarded ad with 15s duration");
        RandomQVAdPrefab.Of(RandomQVAdPrefab.QVAdType.QvRewarded).StartAd();
        return AdCheckResult.ShowAds;
    }
}
