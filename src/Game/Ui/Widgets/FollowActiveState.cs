namespace Kestrane.Game.Ui.Widgets;

/// <summary>Keeps its part switched on exactly while another one is, from the end of each frame on.</summary>
public sealed class FollowActiveState(Node target) : Component
{
    bool lastState;

    // Listens rather than updates, because it must go on while its own part is switched off.
    protected override void OnCreated()
    {
        Frames.OnEnd.Add(Follow, this);
        Node.ActiveSelf = lastState = target.ActiveSelf;
    }

    void Follow()
    {
        if (target.IsAlive() && target.ActiveSelf != lastState)
            Node.ActiveSelf = lastState = target.ActiveSelf;
    }
}
