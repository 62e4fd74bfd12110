namespace Kestrane.Game.Core.Ads;

/// <summary>For what wants to hear of ads that pay while it is on screen; by itself it listens to none.</summary>
public class RewardedVideoCallBack : Component
{
    public const string ACTION_NAME = "rewarded_video";

    protected override void OnStart() => this.Schedule(0.1, AddEvents);

    protected virtual void AddEvents()
    {
    }
}
