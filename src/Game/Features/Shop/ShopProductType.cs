namespace Kestrane.Game.Features.Shop;

/// <summary>The kinds of offers in the shop.</summary>
public enum ShopProductType
{
    StarterPack,
    SaleBundle,
    CoinPack,
    VIPSubscription,
    PremiumPass,
}
