using System.Numerics;

namespace Kestrane.Game.Ui.Layouts;

/// <summary>
/// Gives a card its other shape in a window that is wider than high, and makes it smaller where there is no room for it.
/// </summary>
sealed class CardFit(Node card, Vector2 wideSize) : LayoutRule
{
    const float Margin = 40;

    readonly Vector2 size = card.Size;

    protected override void Arrange()
    {
        card.Size = Screen.IsLandscape ? wideSize : size;
        card.Scale = new(Math.Min(Math.Min(1, Node.Width / card.Width), (Node.Height - 2 * Margin) / card.Height));
    }
}
