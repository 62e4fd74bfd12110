using SkiaSharp;

namespace Kestrane.Engine.Controls;

/// <summary>The colours that a control gives its target.</summary>
public sealed record StateColors(SKColor Normal, SKColor Hovered, SKColor Pressed, SKColor Disabled)
{
    /// <summary>The colour while selected with the keyboard.</summary>
    public SKColor Selected { get; init; } = SKColors.White;

    /// <summary>The duration of a colour transition.</summary>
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
