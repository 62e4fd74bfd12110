using Kestrane.Game.Core.Ads;

namespace Kestrane.Game.Core.LiveEvents;

/// <summary>The banner of the game's ad manager; does nothing while there is no ad manager.</summary>
public sealed class KestraneBannerController : IBannerController
{
    public bool ShowBanner => Ads?.BannerShouldBeVisible ?? false;

    public Listeners? OnBannerLoaded => Ads?.OnBannerLoadedCallback;

    public Listeners? OnBannerShown => Ads?.OnBannerShownCallback;

    static GameAdManager? Ads => GameAdManager.Available ? GameAdManager.Instance : null;

    public static void Register() => SAEventUI.BannerController = new KestraneBannerController();

    public void HideBanner(bool hide) => Ads?.HideBanner(hide);
}
