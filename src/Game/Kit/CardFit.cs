namespace Kestrane.Game.Kit;

/// <summary>Makes a card smaller where the window is too low for it.</summary>
sealed class CardFit(Node card) : LayoutRule
{
    const float Margin = 40;

    protected override void Arrange() => card.Scale = new(Math.Min(1, (Node.Height - 2 * Margin) / card.Height));
}
