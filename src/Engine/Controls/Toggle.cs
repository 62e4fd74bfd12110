using Kestrane.Engine.Core;
using Kestrane.Engine.Interaction;

namespace Kestrane.Engine.Controls;

/// <summary>Is switched on and off by taps.</summary>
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

    /// <summary>Raised when the player, or code, switches it.</summary>
    public Listeners<bool> OnChanged { get; } = new();

    /// <summary>Raised on every change, quiet ones too, for updating the visuals.</summary>
    public Listeners<bool> OnShown { get; } = new();

    bool IClickHandler.TakesQuickTaps => true;

    /// <summary>Sets it without raising <see cref="OnChanged"/>.</summary>
    public void SetQuietly(bool on)
    {
        isOn = on;
        OnShown.Raise(on);
    }

    void IClickHandler.OnClick(Touch touch)
    {
        if (IsUsable)
            IsOn = !IsOn;
    }
}
