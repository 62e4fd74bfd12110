using System.Numerics;

namespace Kestrane.Game.Ui.Layouts;

/// <summary>
/// Gives a card its other shape in a window that is wider than high, and makes it smaller where there is no room for it.
/// </summary>
/// <param name="card">What stands in the middle.</param>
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
