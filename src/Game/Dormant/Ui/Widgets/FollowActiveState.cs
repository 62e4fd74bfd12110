namespace Kestrane.Game.Dormant.Ui.Widgets;

/// <summary>Keeps its part active exactly while another one is, from the end of each frame on.</summary>
public sealed class FollowActiveState(Node targetObject) : Component
{
    public void OnTargetActiveStateChanged(bool isActive) => Node.ActiveSelf = isActive;

    protected override void OnCreated() => FollowActiveStateManager.Register(this, targetObject);

    protected override void OnDestroyed() => FollowActiveStateManager.Unregister(this);
}
