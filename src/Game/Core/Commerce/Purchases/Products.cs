using System.Globalization;

namespace Kestrane.Game.Core.Commerce.Purchases;

/// <summary>How products are shown.</summary>
public static class Products
{
    /// <summary>"$1.99"; "N/A" for a price that is not above 0.</summary>
    public static string PriceText(float price) => price > 0 ? price.ToString("$0.00", CultureInfo.InvariantCulture) : "N/A";

    /// <summary>The more coins, the more there is to see.</summary>
    public static string CoinPicture(int coins) =>
        "UI/coins_" + coins switch
        {
            < 300 => 1,
            < 1000 => 2,
            < 2000 => 3,
            < 5000 => 4,
            < 10000 => 5,
            _ => 6,
        };

    public static string PictureOf(IAPItem item) =>
        item switch
        {
            { ProductType: PType.NonConsumable } => "Ads/NoAds",
            { ProductType: PType.Consumable, PremiumCurrency: > 0 } => CoinPicture(item.PremiumCurrency),
            { FreemiumCurrency: > 0 } => CoinPicture(item.FreemiumCurrency / 5),
            { ProductType: PType.Subscription } => "UI/vip_crown",
            _ => "UI/crown_icon",
        };
}
