using Kestrane.Game.Core.Commerce.Ads.House;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Commerce.Ads;

/// <content>The banner.</content>
public abstract partial class QVGameAdManager<T>
{
    bool bannerLoaded;
    bool hasRoom;
    int holds;

    public Listeners OnBannerLoadedCallback { get; } = new();

    public Listeners OnBannerShownCallback { get; } = new();

    public Listeners OnBannerHiddenCallback { get; } = new();

    public Listeners OnBannerDestroyedCallback { get; } = new();

    public BannerAdPosition BannerAdPosition { get; set; } = BannerAdPosition.Bottom;

    /// <summary>Whether the game wants a banner now; there is one only where it is allowed.</summary>
    public bool BannerShouldBeVisible { get; private set; } = true;

    public bool BannerVisible => IsBannerWanted && bannerLoaded;

    /// <summary>The part of the screen's height that a level leaves to the banner, also while that is hidden.</summary>
    public float BannerRoom => hasRoom ? BannerAd.PartOfScreen : 0;

    bool IsBannerWanted => BannerShouldBeVisible && hasRoom && holds == 0;

    /// <summary>-1 while the mediation service is not ready.</summary>
    public float GetBannerHeightInPixels() => Network?.GetBannerAdHeightPixels() ?? 0;

    public void LoadBanner()
    {
        Tracking.LoadBannerCalled();
        if (AskGate(AdType.Banner, isLoadCheck: true) is var answer and not AdCheckResult.ShowAds)
            Tracking.OnBannerAfterCheckResult(answer);
        else
            Network?.RequestBannerAd(IsBannerWanted);
    }

    /// <summary>
    /// Hides the banner, or shows it where there may be one. Its room is kept from this call on, and one that becomes allowed
    /// later waits for the next call: nothing moves under the player's finger when a banner arrives.
    /// </summary>
    public virtual void HideBanner(bool hide)
    {
        BannerShouldBeVisible = !hide;
        hasRoom = QVGameManager.Available && QVGameManager.Instance is { ShowAds: true } game && IsOldEnoughForBanners(game);
        ApplyBannerVisibility();
    }

    /// <summary>
    /// Keeps the banner hidden, whatever is asked meanwhile, until <see cref="ReleaseBanner"/> is called as often.
    /// </summary>
    public void HoldBanner()
    {
        holds++;
        ApplyBannerVisibility();
    }

    public void ReleaseBanner()
    {
        holds = Math.Max(0, holds - 1);
        ApplyBannerVisibility();
    }

    public void DestroyBanner()
    {
        (hasRoom, Screen.Footer) = (false, 0);
        requested.Remove(AdType.Banner);
        Network?.DestroyBannerAd();
        OnBannerDestroyed();
    }

    /// <summary>Frees the player of banners and interstitials, for good.</summary>
    public void RemoveAds()
    {
        QVGameManager.Instance.DisableAds();
        DestroyBanner();
    }

    /// <summary>The same until the game manager resumes them.</summary>
    public void SuspendAds()
    {
        QVGameManager.Instance.SuspendAds();
        DestroyBanner();
    }

    public virtual void OnBannerLoaded()
    {
        Tracking.OnBannerAdLoadedEvent();
        Tracking.OnBannerAfterCheckResult(AdCheckResult.ShowAds);
        bannerLoaded = true;
        ApplyBannerVisibility();
        OnBannerLoadedCallback.Raise();
    }

    public virtual void OnBannerFailedLoaded(QVAdErrorInfo error) => Tracking.OnBannerAdFailedToLoadEvent(error.ErrorCode);

    public virtual void OnBannerDestroyed() => OnBannerDestroyedCallback.Raise();

    void ApplyBannerVisibility()
    {
        var hide = !IsBannerWanted;
        Screen.Footer = hide ? 0 : BannerAd.PartOfScreen;
        if (!QVGameManager.Available || (!hide && AskGate(AdType.Banner, isLoadCheck: false) != AdCheckResult.ShowAds))
            return;

        Network?.HideBanner(hide);
        (hide ? OnBannerHiddenCallback : OnBannerShownCallback).Raise();
    }
}
