using System.Numerics;

namespace Kestrane.Game.Ui.Layouts;

/// <summary>Switches a card to its wide size in a wide window, and scales it down where it does not fit.</summary>
/// <param name="card">The centred card.</param>
/// <param name="wideSize">Its size in a wide window.</param>
/// <param name="headroom">How far parts of it stand out at its top.</param>
sealed class CardFit(Node card, Vector2 wideSize, float headroom = 0) : LayoutRule
{
    const float Margin = 40;

    readonly Vector2 size = card.Size;

    protected override void Arrange()
    {
        card.Size = Screen.IsLandscape ? wideSize : size;
        var scale = Math.Min(1, Math.Min(Node.Width / card.Width, (Node.Height - 2 * Margin) / (card.Height + headroom)));
        card.Scale = new(scale);
        if (headroom > 0)
            card.Position = new(0, -headroom * scale / 2);
    }
}
