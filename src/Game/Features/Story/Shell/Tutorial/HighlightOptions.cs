using System.Numerics;

namespace Kestrane.Game.Features.Story.Shell.Tutorial;

/// <summary>How a step of the tutorial is shown.</summary>
/// <param name="ArrowDirection">Where the bubble stands: "up", "down", "left" or "right", else in the middle.</param>
/// <param name="ExtraVerticalPadding">Makes the hole higher.</param>
/// <param name="VerticalOffset">Moves the hole upwards.</param>
/// <param name="ShowHand">Whether a hand points at the control.</param>
/// <param name="DismissOnOverlayTap">Whether a tap beside the hole ends the step, too.</param>
sealed record HighlightOptions(
    string ArrowDirection = "up",
    float ExtraVerticalPadding = 0,
    float VerticalOffset = 0,
    bool ShowHand = true,
    bool DismissOnOverlayTap = false)
{
    /// <summary>The way from the control to the bubble.</summary>
    public Vector2 Direction => ArrowDirection.ToLowerInvariant() switch
    {
        "up" => Vector2.UnitY,
        "down" => -Vector2.UnitY,
        "left" => -Vector2.UnitX,
        "right" => Vector2.UnitX,
        _ => Vector2.Zero,
    };
}
