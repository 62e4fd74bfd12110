namespace Kestrane.Game.Core.Commerce.Ads.Placement;

/// <summary>
/// Keeps the banner hidden while its screen is active, also one that loads meanwhile. When the last such screen goes, the banner
/// is as the game wanted it before: back in a level, still hidden at home.
/// </summary>
public sealed class HideBannerWhenEnable : Component
{
    bool isHolding;

    public bool HideBannerInLandScape { get; init; } = true;

    public bool HideBannerInPortrait { get; init; } = true;

    public bool KeepBannerHidingAfterCloseOnPhone { get; init; }

    public bool KeepBannerHidingAfterCloseOnTablet { get; init; }

    public bool ShouldHideBanner() => Screen.IsLandscape ? HideBannerInLandScape : HideBannerInPortrait;

    /// <summary>Hides the banner if the window's shape asks for it. Another shape does not bring it back.</summary>
    public void CheckToHideBanner()
    {
        if (isHolding || !IsRunning || !ShouldHideBanner() || !GameAdManager.Available)
            return;

        isHolding = true;
        GameAdManager.Instance.HoldBanner();
    }

    protected override void OnCreated() => Screen.OnResized.Add(CheckToHideBanner, this);

    protected override void OnEnabled() => CheckToHideBanner();

    protected override void OnDisabled()
    {
        if (!isHolding || !GameAdManager.Available)
            return;

        isHolding = false;
        if (DeviceInfo.IsDeviceTablet ? KeepBannerHidingAfterCloseOnTablet : KeepBannerHidingAfterCloseOnPhone)
            GameAdManager.Instance.HideBanner(true);
        GameAdManager.Instance.ReleaseBanner();
    }
}
