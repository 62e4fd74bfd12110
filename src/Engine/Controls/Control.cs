using Kestrane.Engine.Core;
using Kestrane.Engine.Drawing;
using Kestrane.Engine.Interaction;
using Kestrane.Engine.Motion;
using Kestrane.Engine.Objects;
using Kestrane.Engine.UI;

namespace Kestrane.Engine.Controls;

/// <summary>The base of buttons, toggles and sliders. Touches come from any graphic on the node or its descendants.</summary>
public abstract class Control : Component, IPressHandler, IHoverHandler, ISelectHandler
{
    bool held;
    bool hovered;

    /// <summary>The control's own flag; it still blocks touches when this is false.</summary>
    public bool Interactable
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    } = true;

    /// <summary>Whether it and all groups above it are interactable.</summary>
    public bool IsUsable => IsRunning && Interactable && FadeGroup.Of(Node).Interactable;

    /// <summary>Whether keyboard navigation reaches it.</summary>
    public bool HasNavigation { get; set; } = true;

    /// <inheritdoc/>
    public bool TakesSelection => HasNavigation && IsUsable;

    /// <inheritdoc/>
    public virtual int Precedence { get; set; }

    /// <summary>The current interaction state.</summary>
    public ControlState State { get; private set; }

    /// <summary>Raised with the new state.</summary>
    public Listeners<ControlState> OnStateChanged { get; } = new();

    /// <summary>The graphic that is tinted with the <see cref="Colors"/>.</summary>
    public Graphic? Target
    {
        get;
        set
        {
            field = value;
            ShowState(0);
        }
    }

    /// <summary>The target's colours; null if something else shows the state.</summary>
    public StateColors? Colors
    {
        get;
        set
        {
            field = value;
            ShowState(0);
        }
    }

    /// <inheritdoc/>
    public virtual void OnPress(Touch touch)
    {
        held = hovered = true;
        Refresh();
    }

    /// <inheritdoc/>
    public virtual void OnRelease(Touch touch)
    {
        held = hovered = false;
        Refresh();
    }

    /// <inheritdoc/>
    public virtual void OnEnter(Touch touch)
    {
        hovered = held || touch is { IsMouse: true, IsDown: false };
        Refresh();
    }

    /// <inheritdoc/>
    public virtual void OnLeave(Touch touch)
    {
        hovered = false;
        Refresh();
    }

    /// <inheritdoc/>
    public virtual void OnSelect() => Refresh();

    /// <inheritdoc/>
    public virtual void OnDeselect() => Refresh();

    /// <inheritdoc/>
    protected internal override void OnEnabled() => Refresh();

    /// <inheritdoc/>
    protected internal override void OnDisabled() => (held, hovered) = (false, false);

    internal void Refresh()
    {
        if (!IsRunning)
            return;
        var state = !IsUsable ? ControlState.Disabled
            : hovered && held ? ControlState.Pressed
            : Selection.Current == this ? ControlState.Selected
            : hovered ? ControlState.Hovered
            : ControlState.Normal;
        if (state == State)
            return;
        State = state;
        ShowState(Colors?.Seconds ?? 0);
        OnStateChanged.Raise(state);
    }

    /// <summary>Shows the state, with a transition of the given length.</summary>
    protected virtual void ShowState(double seconds)
    {
        if (Colors is not null && Target.IsAlive())
            Target.ColorTo(Colors.Of(State), seconds).Unscaled().Named("state");
    }
}
