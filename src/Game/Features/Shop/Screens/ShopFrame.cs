using System.Numerics;

namespace Kestrane.Game.Features.Shop.Screens;

/// <summary>Puts the shop's packs above everything else, or beside it where the window is wide.</summary>
sealed class ShopFrame(Node packs, Node extras, float extrasHeight) : LayoutRule
{
    const float Margin = 50;
    const float Head = 216;
    const float Gap = 20;
    const float ExtrasWidth = 860;

    static readonly Vector2 packsSize = new(880, 740);

    /// <summary>How large the card is with so much below, or beside, the packs.</summary>
    public static (float Width, float Height) Size(float extrasHeight) =>
        (2 * Margin + packsSize.X, Head + packsSize.Y + Gap + extrasHeight + Margin);

    /// <inheritdoc cref="Size"/>
    public static (float Width, float Height) WideSize =>
        (2 * Margin + packsSize.X + Gap + ExtrasWidth, Head + packsSize.Y + Margin);

    protected override void Arrange()
    {
        packs.At(0, 1, Margin, -Head).Size = packsSize;
        var (beside, below) = (Margin + packsSize.X + Gap, Head + packsSize.Y + Gap);
        var spare = packsSize.Y - extrasHeight;
        if (Screen.IsLandscape)
            extras.At(0, 1, beside, -Head - spare / 2).Size = new(ExtrasWidth, extrasHeight);
        else
            extras.At(0, 1, Margin, -below).Size = new(packsSize.X, extrasHeight);
    }
}
