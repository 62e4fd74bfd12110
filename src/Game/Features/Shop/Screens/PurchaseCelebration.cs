using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Player.Profile;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Screens;
using Kestrane.Game.Features.Shop.Screens.Offers;

namespace Kestrane.Game.Features.Shop.Screens;

/// <summary>Celebrates what the two shops sell. Other features celebrate their own products.</summary>
static class PurchaseCelebration
{
    public static void Show(IAPItem item, int index)
    {
        var offer = ShopManager2026.GetProductById(item.ProductID);
        if (offer is { IsSubscription: true })
            Celebrate([NoAds, .. WasBonusPaidWith(offer) ? GoodsOf(offer) : []], "UI/vip_crown", "VIP Activated!");
        else if (offer is { IsPremiumPass: false })
            Celebrate(GoodsOf(offer), offer.Boosters.Any() ? "UI/chest_gold" : null);
        else if (item.ProductID == GamePurchaseListener.NoAdsProduct)
            Celebrate([NoAds]);
        else if (item.PremiumCurrency > 0)
            Celebrate([RewardHelper.Coins(item.PremiumCurrency)]);
    }

    static RewardItemVis NoAds => RewardItemVis.Custom(Resources.Picture("Ads/NoAds"), "NO ADS", "");

    static void Celebrate(RewardItemVis[] goods, string? centre = null, string note = "Your purchase is successful") =>
        RewardPopup.ShowWithCenterImage("Thank you!", note, centre is null ? null : Resources.Picture(centre), goods);

    static bool WasBonusPaidWith(ShopProductData vip) =>
        UserInfo.Instance.VipLastBonusTicks >= Store.LastTaken(vip.ProductId)?.Ticks;

    static RewardItemVis[] GoodsOf(ShopProductData offer) =>
        [RewardHelper.Coins(offer.Coins), .. offer.Boosters.Select(booster => ShopParts.Look(booster.Type, booster.Count))];
}
