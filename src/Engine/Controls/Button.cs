using Kestrane.Engine.Core;
using Kestrane.Engine.Interaction;

namespace Kestrane.Engine.Controls;

/// <summary>Does something when it is tapped.</summary>
public class Button : Control, IClickHandler
{
    const double SecondsToSee = 0.6;

    double shownAt;

    /// <summary>Raised on a tap. Code can raise it too, whatever the button's state.</summary>
    public Listeners OnClick { get; } = new();

    /// <summary>
    /// Whether it spends something, buys or leaves the game. Such a button ignores taps that began before the player can have
    /// seen it, and Enter presses it only if the player selected it.
    /// </summary>
    public bool IsGuarded { get; set; }

    /// <inheritdoc/>
    public override int Precedence
    {
        get => IsGuarded ? -1 : base.Precedence;
        set => base.Precedence = value;
    }

    /// <inheritdoc/>
    public bool TakesQuickTaps { get; set; }

    bool IClickHandler.TakesTaps => !IsGuarded || Time.UnscaledNow - shownAt >= SecondsToSee;

    /// <inheritdoc/>
    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        shownAt = Time.UnscaledNow;
    }

    void IClickHandler.OnClick(Touch touch)
    {
        if (IsUsable)
            Click();
    }

    /// <summary>Handles a tap on a usable button.</summary>
    protected virtual void Click() => OnClick.Raise();
}
