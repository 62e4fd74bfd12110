namespace Kestrane.Game.Features.Shop;

public enum ShopProductType
{
    StarterPack,
    SaleBundle,
    CoinPack,
    VIPSubscription,
    PremiumPass,
}
