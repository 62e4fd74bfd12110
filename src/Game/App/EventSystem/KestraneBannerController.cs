/*
 * Passes the banner calls of the live events on to the ad manager. Register puts an instance into
 * SAEventUI, where the events find it, and each use looks the manager up again, so one that
 * becomes available later is picked up.
 */
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Events.LiveEvents.Banner;

namespace Kestrane.Game.App.EventSystem;

/// <summary>Lends the ad manager's banner to the live events. Without an ad manager it ignores every call.</summary>
sealed class KestraneBannerController : IBannerController
{
    public event Action OnBannerLoaded
    {
        // A handler added while there is no manager is dropped, not kept for later.
        add => Ads?.OnBannerLoadedCallback.Add(value);
        remove => Ads?.OnBannerLoadedCallback.Remove(value);
    }

    public event Action OnBannerShown
    {
        add => Ads?.OnBannerShownCallback.Add(value);
        remove => Ads?.OnBannerShownCallback.Remove(value);
    }

    public bool ShowBanner => Ads?.BannerShouldBeVisible == true;

    static GameAdManager? Ads => GameAdManager.Available ? GameAdManager.Instance : null;

    public static void Register() => SAEventUI.BannerController = new KestraneBannerController();

    public void HideBanner(bool hide) => Ads?.HideBanner(hide);
}
