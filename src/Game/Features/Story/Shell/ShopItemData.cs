/*
 * Turns the store's catalogue into the coin packs the story sells. From keeps the products that
 * IsCoinPack accepts and numbers them from 0; name, picture and badge all follow from that number,
 * while coins and price come from the product.
 */
using Kestrane.Game.Core.Commerce.Purchases;
using SkiaSharp;

namespace Kestrane.Game.Features.Story.Shell;

/// <summary>A coin pack of the story's shop. Its name and badge follow from its place among the packs.</summary>
public sealed record ShopItemData(IAPItem Product, int Position)
{
    static readonly string[] names =
        ["Handful of Coins", "Pouch of Coins", "Bag of Coins", "Chest of Coins", "Vault of Coins", "Fortune of Coins"];

    static readonly string[] pictures = ["coins_1", "coins_2", "coins_5", "chest_bronze_open", "chest_gold_open", "coins_6"];

    public int CoinAmount => Product.FreemiumCurrency;

    /// <summary>
    /// A seventh pack, at position 6, has no name here and is called by its amount, while Picture
    /// stays at the last entry.
    /// </summary>
    public string DisplayName => names.ElementAtOrDefault(Position) ?? $"{CoinAmount:N0} Coins";

    public string Picture => $"UI/{pictures[Math.Min(Position, pictures.Length - 1)]}";

    public (string Text, SKColor Color)? Badge =>
        Position switch
        {
            1 => ("POPULAR", 0xFF3380E6),
            3 => ("BEST VALUE", 0xFF33B333),
            _ => null,
        };

    public string GetFormattedPrice() => Product.PriceText;

    public static bool IsCoinPack(IAPItem item) => item is { ProductType: PType.Consumable, FreemiumCurrency: > 0 };

    /// <summary>
    /// Numbered after the filter, so other products leave no gaps; reordering the catalogue moves
    /// names and badges to other packs.
    /// </summary>
    public static List<ShopItemData> From(IEnumerable<IAPItem> catalogue) =>
        [.. catalogue.Where(IsCoinPack).Select((item, position) => new ShopItemData(item, position))];
}
