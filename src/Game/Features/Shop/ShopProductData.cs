using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Player.Boosters;

namespace Kestrane.Game.Features.Shop;

/// <summary>An offer of the shop, with its price in US dollars and what it grants.</summary>
public sealed record ShopProductData(
    string ProductId,
    string DisplayName,
    ShopProductType Type,
    float Price,
    int Coins,
    int SpatulaCount = 0,
    int HandCount = 0,
    int WandCount = 0)
{
    public string PriceText => Products.PriceText(Price);

    public bool IsStarterPack => Type == ShopProductType.StarterPack;

    public bool IsSubscription => Type == ShopProductType.VIPSubscription;

    public bool IsPremiumPass => Type == ShopProductType.PremiumPass;

    /// <summary>The boosters that it holds, in the order in which they are granted and shown.</summary>
    public IEnumerable<(BoosterType Type, int Count)> Boosters =>
        new[] { (BoosterType.Spatula, SpatulaCount), (BoosterType.Hand, HandCount), (BoosterType.Wand, WandCount) }
            .Where(booster => booster.Item2 > 0);
}
