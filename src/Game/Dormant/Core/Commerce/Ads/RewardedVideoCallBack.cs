namespace Kestrane.Game.Dormant.Core.Commerce.Ads;

/// <summary>
/// A base for components that subscribe to rewarded ads while on screen. It subscribes to nothing itself. The game asks
/// <c>GameAdManager</c>.
/// </summary>
public class RewardedVideoCallBack : Component
{
    public const string ACTION_NAME = "rewarded_video";

    protected override void OnStart() => this.Schedule(0.1, AddEvents);

    protected virtual void AddEvents()
    {
    }
}
