using Kestrane.Engine.Core;
using Kestrane.Engine.Interaction;

namespace Kestrane.Engine.Controls;

/// <summary>Does something when it is tapped.</summary>
public class Button : Control, IClickHandler
{
    /// <summary>Raised on a tap. Code can raise it too, whatever the button's state.</summary>
    public Listeners OnClick { get; } = new();

    /// <summary>Raised by a press that does nothing, since it may not have been meant for this button.</summary>
    public Listeners OnStrayTap { get; } = new();

    /// <summary>
    /// What keeps stray taps from it if it spends something, leaves or starts something. Enter then presses it only if the player
    /// selected it.
    /// </summary>
    public TapGuard? Guard { get; set; }

    /// <inheritdoc/>
    public override int Precedence
    {
        get => Guard is null ? base.Precedence : -1;
        set => base.Precedence = value;
    }

    /// <inheritdoc/>
    public bool TakesQuickTaps { get; set; }

    bool IClickHandler.TakesTaps => Guard is null || Time.UnscaledNow - ShownAt >= Guard.Sight;

    /// <summary>Since when it has done what it does now.</summary>
    internal double ShownAt { get; private set; }

    /// <summary>To be called when taps do something else from now on, which the player must have seen first.</summary>
    public void Renew() => ShownAt = Time.UnscaledNow;

    /// <inheritdoc/>
    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        Renew();
    }

    void IClickHandler.OnClick(Touch touch)
    {
        if (IsUsable)
            Click();
    }

    /// <summary>Handles a tap on a usable button.</summary>
    protected virtual void Click() => OnClick.Raise();
}
