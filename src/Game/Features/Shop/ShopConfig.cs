using static Kestrane.Game.Features.Shop.ShopProductType;

namespace Kestrane.Game.Features.Shop;

/// <summary>The shop's offers. The store's catalogue has a row of the same id and price for each.</summary>
public static class ShopConfig
{
    public static readonly ShopProductData Starter = new(
        "word.starter.pack.01.199", "Starter Pack", StarterPack, 1.99f, 1200, 6, 6, 6);

    /// <summary>Its coins and hands are the daily bonus; taking it pays nothing on top.</summary>
    public static readonly ShopProductData Vip = new(
        "word.subscription.01.999", "VIP Weekly", VIPSubscription, 9.99f, 400, HandCount: 2);

    public static readonly IReadOnlyList<ShopProductData> Products =
    [
        Starter,
        new("word.sale.bundle.01.599", "Small Bundle", SaleBundle, 5.99f, 1200, 2, 2, 2),
        new("word.sale.bundle.01.1349", "Medium Bundle", SaleBundle, 13.49f, 2940, 5, 5, 5),
        new("word.sale.bundle.01.2599", "Large Bundle", SaleBundle, 25.99f, 6240, 7, 7, 7),
        new("word.sale.bundle.01.4988", "Economy Bundle", SaleBundle, 49.88f, 13440, 10, 10, 10),
        new("word.sale.bundle.01.9999", "Deluxe Bundle", SaleBundle, 99.99f, 35600, 20, 20, 20),
        new("word.coins.199", "240 Coins", CoinPack, 1.99f, 240),
        new("word.coins.399", "720 Coins", CoinPack, 3.74f, 720),
        new("word.coins.549", "1200 Coins", CoinPack, 5.49f, 1200),
        new("word.coins.999", "2940 Coins", CoinPack, 9.99f, 2940),
        new("word.coins.1999", "6240 Coins", CoinPack, 19.99f, 6240),
        new("word.coins.3999", "13440 Coins", CoinPack, 39.99f, 13440),
        Vip,
        new("com.word.premium.pass", "Premium Pass", PremiumPass, 4.99f, 0),
    ];
}
