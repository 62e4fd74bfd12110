using Kestrane.Engine.Core;
using Kestrane.Engine.Interaction;
using Kestrane.Engine.Objects;
using Kestrane.Engine.UI;

namespace Kestrane.Engine.Controls;

/// <summary>Sets a number by dragging along the element, from left to right, or by the arrow keys.</summary>
public sealed class Slider : Control, IDragHandler, IKeyHandler
{
    const int KeySteps = 20;

    float value;

    /// <summary>The number at the left end.</summary>
    public float Min { get; set; }

    /// <summary>The number at the right end.</summary>
    public float Max { get; set; } = 1;

    /// <summary>The value. Setting it raises <see cref="OnChanged"/>.</summary>
    public float Value
    {
        get => value;
        set
        {
            var before = this.value;
            SetQuietly(value);
            if (this.value != before)
                OnChanged.Raise(this.value);
        }
    }

    /// <summary>The fill; its right anchor follows the value.</summary>
    public Node? Bar
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>The handle; its anchors follow the value.</summary>
    public Node? Handle
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>Raised when the player or code changes the value.</summary>
    public Listeners<float> OnChanged { get; } = new();

    bool IDragHandler.FollowsAtOnce => true;

    /// <summary>Sets the value without raising <see cref="OnChanged"/>.</summary>
    public void SetQuietly(float value)
    {
        this.value = Math.Clamp(value, Min, Max);
        Show();
    }

    /// <inheritdoc/>
    public override void OnPress(Touch touch)
    {
        base.OnPress(touch);
        OnDrag(touch);
    }

    /// <inheritdoc/>
    public void OnDrag(Touch touch)
    {
        if (!IsUsable)
            return;
        var way = Handle?.Parent ?? Node;
        Value = float.Lerp(Min, Max, (way.FromScreen(touch.Point) - way.Min).X / way.Width);
    }

    /// <inheritdoc/>
    public bool OnKey(in InputEvent key)
    {
        var step = (Max - Min) / KeySteps;
        if (key.Key is Key.Left or Key.Right && IsUsable)
            Value += key.Key == Key.Left ? -step : step;
        return key.Key is Key.Left or Key.Right or Key.Enter or Key.Space;
    }

    void Show()
    {
        var part = Max > Min ? (value - Min) / (Max - Min) : 0;
        if (Bar is not null)
            Bar.AnchorMax = Bar.AnchorMax with { X = part };
        if (Handle is not null)
            (Handle.AnchorMin, Handle.AnchorMax) = (Handle.AnchorMin with { X = part }, Handle.AnchorMax with { X = part });
    }
}
