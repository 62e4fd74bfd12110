namespace Kestrane.Game.Dormant.Ui.Widgets;

/// <summary>Watches the targets of all <see cref="FollowActiveState"/>s, which cannot do so while they are inactive.</summary>
public sealed class FollowActiveStateManager : Singleton<FollowActiveStateManager>
{
    readonly Dictionary<FollowActiveState, TargetInfo> followers = [];

    public static void Register(FollowActiveState follower, Node target)
    {
        Instance.followers[follower] = new(target, target.ActiveSelf);
        follower.OnTargetActiveStateChanged(target.ActiveSelf);
    }

    public static void Unregister(FollowActiveState follower)
    {
        if (Available)
            Instance.followers.Remove(follower);
    }

    // On a copy, because a part that becomes active may register further followers.
    protected override void OnLateUpdate()
    {
        foreach (var (follower, info) in followers.ToArray())
        {
            if (!info.Target.IsAlive() || info.Target.ActiveSelf == info.LastState || follower.IsDestroyed)
                continue;

            followers[follower] = info with { LastState = info.Target.ActiveSelf };
            follower.OnTargetActiveStateChanged(info.Target.ActiveSelf);
        }
    }

    readonly record struct TargetInfo(Node Target, bool LastState);
}
