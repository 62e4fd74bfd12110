namespace Kestrane.Game.Core.Commerce.Ads.Placement;

/// <summary>
/// A safe frame that also keeps clear of a banner that is only hidden, so that a level stands still when a window or the home
/// screen comes over it.
/// </summary>
public sealed class BannerRoomFrame : SafeFrame
{
    protected override float LeastFooter => GameAdManager.Instance.BannerRoom;

    protected override void OnCreated() => GameAdManager.Instance.OnBannerDestroyedCallback.Add(Fit, this);
}
