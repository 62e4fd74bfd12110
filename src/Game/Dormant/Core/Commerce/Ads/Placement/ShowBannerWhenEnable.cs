using Kestrane.Game.Core.Commerce.Ads;

namespace Kestrane.Game.Dormant.Core.Commerce.Ads.Placement;

/// <summary>
/// Shows the banner with its screen and hides it afterwards, by the kind of device. The game uses <c>HideBannerWhenEnable</c>.
/// </summary>
public sealed class ShowBannerWhenEnable : Component
{
    public bool ShowBannerWhenEnabledOnPhone { get; init; }

    public bool ShowBannerWhenEnabledOnTablet { get; init; }

    public bool KeepBannerShownAfterCloseOnPhone { get; init; }

    public bool KeepBannerShownAfterCloseOnTablet { get; init; }

    protected override void OnEnabled()
    {
        Log.Info("Banner is hidden when this component is active");
        if (GameAdManager.Available && (DeviceInfo.IsDeviceTablet ? ShowBannerWhenEnabledOnTablet : ShowBannerWhenEnabledOnPhone))
            GameAdManager.Instance.HideBanner(false);
    }

    protected override void OnDisabled()
    {
        if (GameAdManager.Available)
            GameAdManager.Instance.HideBanner(
                !(DeviceInfo.IsDeviceTablet ? KeepBannerShownAfterCloseOnTablet : KeepBannerShownAfterCloseOnPhone));
    }
}
