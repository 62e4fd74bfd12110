/*
 * Gives a product its title and its picture, both chosen by the coins it brings; with 0 coins it
 * is shown as the removal of ads. PurchaseSheet puts the two together on its card. Icon sizes and
 * offsets are fractions of the size asked for, so a picture keeps its proportions at any scale.
 */
namespace Kestrane.Game.Core.Purchases;

/// <summary>Shows what can be bought.</summary>
static class Products
{
    /// <summary>What a product is called: its coins, or what it does.</summary>
    public static string TitleOf(IAPItem item) => item.PremiumCurrency > 0 ? $"{item.PremiumCurrency:N0} Coins" : "No ads";

    /// <summary>A picture of a product: the more coins, the more there is to see.</summary>
    public static Node Product(this Node parent, IAPItem item, Place place, float size)
    {
        var picture = parent.Part("Product", place, (size, size));
        // Each upper bound belongs to the next step: 499 coins show three loose coins, 500 show
        // five, and 1000 show the bag.
        switch (item.PremiumCurrency)
        {
            case 0:
                picture.Picture("Icons/Television", Middle(), size * 0.8f);
                picture.Picture("Icons/Prohibited", BottomRight(), size * 0.5f);
                break;
            case < 500:
                Heap((-0.2f, 0.08f), (0.2f, 0.12f), (0, -0.12f));
                break;
            case < 1000:
                Heap((0, 0.24f), (-0.24f, 0.1f), (0.24f, 0.12f), (-0.12f, -0.14f), (0.14f, -0.16f));
                break;
            case < 2000:
                picture.Picture("Icons/MoneyBag", Middle(), size);
                break;
            case < 5000:
                picture.Picture("Icons/Chest", Middle(), size);
                break;
            default:
                picture.Picture("Icons/ChestOpen", Middle(), size);
                break;
        }
        return picture;

        void Heap(params ReadOnlySpan<(float Right, float Up)> coins)
        {
            // At size 300, (0.24, 0.12) puts a coin of size 162 at 72 right and 36 up.
            foreach (var (right, up) in coins)
                picture.Picture("Icons/Coin", Middle(right * size, up * size), size * 0.54f);
        }
    }
}
