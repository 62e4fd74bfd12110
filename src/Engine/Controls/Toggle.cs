using Kestrane.Engine.Core;
using Kestrane.Engine.Interaction;

namespace Kestrane.Engine.Controls;

/// <summary>Is switched on and off by taps, and by dragging its knob.</summary>
public sealed class Toggle : Control, IClickHandler
{
    bool isOn;

    /// <summary>Whether it is on. Setting it raises <see cref="OnChanged"/>.</summary>
    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value)
                return;
            SetQuietly(value);
            OnChanged.Raise(value);
        }
    }

    /// <summary>Whether it has a knob, which goes to the right to switch it on.</summary>
    public bool HasKnob { get; init; }

    /// <summary>Raised when the player, or code, switches it.</summary>
    public Listeners<bool> OnChanged { get; } = new();

    /// <summary>Raised on every change, quiet ones too, for updating the visuals.</summary>
    public Listeners<bool> OnShown { get; } = new();

    /// <summary>Sets it without raising <see cref="OnChanged"/>.</summary>
    public void SetQuietly(bool on)
    {
        isOn = on;
        OnShown.Raise(on);
    }

    /// <inheritdoc/>
    public override void OnRelease(Touch touch)
    {
        base.OnRelease(touch);
        var way = touch.Point - touch.Start; // If the finger is still down, it has gone too far for a tap.
        if (HasKnob && touch.IsDown && IsUsable && Math.Abs(way.X) > Math.Abs(way.Y))
            IsOn = way.X > 0;
    }

    void IClickHandler.OnClick(Touch touch)
    {
        if (IsUsable)
            IsOn = !IsOn;
    }
}
