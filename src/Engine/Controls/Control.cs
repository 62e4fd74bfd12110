using Kestrane.Engine.Core;
using Kestrane.Engine.Drawing;
using Kestrane.Engine.Interaction;
using Kestrane.Engine.Motion;
using Kestrane.Engine.Objects;
using Kestrane.Engine.UI;
using SkiaSharp;

namespace Kestrane.Engine.Controls;

/// <summary>How a control stands to the player's finger.</summary>
public enum ControlState
{
    /// <summary>Untouched.</summary>
    Normal,

    /// <summary>Under the mouse.</summary>
    Hovered,

    /// <summary>Chosen by keys.</summary>
    Selected,

    /// <summary>Held down.</summary>
    Pressed,

    /// <summary>Out of use.</summary>
    Disabled,
}

/// <summary>The colours that a control gives its target.</summary>
public sealed record StateColors(SKColor Normal, SKColor Hovered, SKColor Pressed, SKColor Disabled)
{
    /// <summary>The colour of what keys have chosen.</summary>
    public SKColor Selected { get; init; } = SKColors.White;

    /// <summary>How long it takes to change over.</summary>
    public double Seconds { get; init; } = 0.1;

    /// <summary>The colour for a state.</summary>
    public SKColor Of(ControlState state) =>
        state switch
        {
            ControlState.Hovered => Hovered,
            ControlState.Selected => Selected,
            ControlState.Pressed => Pressed,
            ControlState.Disabled => Disabled,
            _ => Normal,
        };
}

/// <summary>What buttons, toggles and sliders have in common. The touches come from any graphic on or below the object.</summary>
public abstract class Control : Component, IPressHandler, IHoverHandler, ISelectHandler
{
    bool held;
    bool hovered;

    /// <summary>The control's own switch; it still catches touches when it is off.</summary>
    public bool Interactable
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    } = true;

    /// <summary>Whether it can be used: switched on, and so are all groups above.</summary>
    public bool IsUsable => IsRunning && Interactable && FadeGroup.Of(Node).Interactable;

    /// <summary>Whether keys lead to it while it can be used.</summary>
    public bool HasNavigation { get; set; } = true;

    /// <inheritdoc/>
    public bool TakesSelection => HasNavigation && IsUsable;

    /// <summary>How it stands to the player's finger, for what makes this visible.</summary>
    public ControlState State { get; private set; }

    /// <summary>Tells the new state.</summary>
    public Listeners<ControlState> OnStateChanged { get; } = new();

    /// <summary>What takes on the <see cref="Colors"/>.</summary>
    public Graphic? Target
    {
        get;
        set
        {
            field = value;
            ShowState(0);
        }
    }

    /// <summary>The target's colours, or none if something else shows the state.</summary>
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
        held = false;
        Refresh();
    }

    /// <inheritdoc/>
    public virtual void OnEnter(Touch touch)
    {
        hovered = true;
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

    /// <summary>Makes the state visible within some seconds.</summary>
    protected virtual void ShowState(double seconds)
    {
        if (Colors is not null && Target.IsAlive())
            Target.ColorTo(Colors.Of(State), seconds).Unscaled().Named("state");
    }
}
