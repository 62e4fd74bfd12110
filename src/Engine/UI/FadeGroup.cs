using Kestrane.Engine.Controls;
using Kestrane.Engine.Objects;

namespace Kestrane.Engine.UI;

/// <summary>Fades a node and its descendants, and can block their touches.</summary>
public sealed class FadeGroup : Component
{
    /// <summary>How visible the group is, from 0 to 1.</summary>
    public float Alpha
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Node?.Repaint();
        }
    } = 1;

    /// <summary>Whether buttons in the group can be pressed.</summary>
    public bool Interactable
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            NotifyControls();
        }
    } = true;

    /// <summary>Whether the group's elements catch touches; if not, these reach what lies below.</summary>
    public bool BlocksTouches { get; set; } = true;

    /// <summary>The combined values of all groups on a node and its ancestors.</summary>
    internal static (float Alpha, bool BlocksTouches, bool Interactable) Of(Node? node)
    {
        var (alpha, blocks, interactable) = (1f, true, true);
        for (; node is not null; node = node.Parent)
        {
            if (node.Get<FadeGroup>() is not { IsRunning: true } group)
                continue;
            alpha *= group.Alpha;
            blocks &= group.BlocksTouches;
            interactable &= group.Interactable;
        }
        return (alpha, blocks, interactable);
    }

    /// <inheritdoc/>
    protected internal override void OnEnabled() => NotifyControls();

    /// <inheritdoc/>
    protected internal override void OnDisabled() => NotifyControls();

    void NotifyControls()
    {
        if (Node is null)
            return;
        Game.Invalidate();
        foreach (var control in Find.Below<Control>(Node))
            control.Refresh();
    }
}
