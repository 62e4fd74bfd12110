namespace Kestrane.Game.Core.LiveEvents.Screens;

/// <summary>Keeps the banner ad away while its node is active. One that was meant to show is back when the last of these is gone.</summary>
public sealed class BannerSuppression : Component
{
    static readonly PerGame<int> active = new(() => 0);
    static readonly PerGame<bool> shouldRestore = new(() => false);

    static IBannerController? Banner => SAEventUI.BannerController;

    protected override void OnEnabled()
    {
        active.Value++;
        Banner?.OnBannerLoaded?.Add(HideBanner);
        Banner?.OnBannerShown?.Add(HideBanner);
        HideBanner();
    }

    protected override void OnDisabled()
    {
        Banner?.OnBannerLoaded?.Remove(HideBanner);
        Banner?.OnBannerShown?.Remove(HideBanner);
        if (--active.Value > 0 || !shouldRestore.Value)
            return;
        shouldRestore.Value = false;
        Banner?.HideBanner(false);
    }

    void HideBanner()
    {
        shouldRestore.Value |= Banner?.ShowBanner == true;
        Banner?.HideBanner(true);
    }
}
