/*
 * Turns bought product ids into "Thank you!" popups. The public Show passes each id to the private
 * one, which looks first among the 2026 products and then in the store's catalogue, picks the
 * goods, picture and note, and hands them to Celebrate. An id that no case knows gives null and no
 * popup.
 */
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Player.Profile;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Screens;
using Kestrane.Game.Features.Shop.Screens.Offers;

namespace Kestrane.Game.Features.Shop.Screens;

/// <summary>Celebrates what the two shops sell. Other features celebrate their own products.</summary>
static class PurchaseCelebration
{
    /// <summary>One after the other; returns the last, or null when there is nothing to celebrate here.</summary>
    public static QVWindow? Show(IReadOnlyList<string> products) =>
        products.Select(Show).LastOrDefault(static popup => popup is not null);

    /// <summary>
    /// The order counts: a product that GetProductById does not find, or a premium pass, fails the
    /// first two patterns and falls through to the catalogue checks.
    /// </summary>
    static RewardPopup? Show(string product) =>
        ShopManager2026.GetProductById(product) switch
        {
            { IsSubscription: true } vip =>
                Celebrate([NoAds, .. WasBonusPaidWith(vip) ? GoodsOf(vip) : []], "UI/vip_crown", "VIP Activated!"),
            { IsPremiumPass: false } offer => Celebrate(GoodsOf(offer), offer.Boosters.Any() ? "UI/chest_gold" : null),
            _ when product == GamePurchaseListener.NoAdsProduct => Celebrate([NoAds]),
            _ when Store.Find(product) is { PremiumCurrency: > 0 } item => Celebrate([RewardHelper.Coins(item.PremiumCurrency)]),
            _ => null,
        };

    static RewardItemVis NoAds => RewardItemVis.Custom(Resources.Picture("Ads/NoAds"), "NO ADS", "");

    static RewardPopup Celebrate(RewardItemVis[] goods, string? centre = null, string note = "Your purchase is successful") =>
        RewardPopup.ShowWithCenterImage("Thank you!", note, centre is null ? null : Resources.Picture(centre), goods);

    /// <summary>
    /// With no recorded purchase the right side is null, the comparison is false, and the popup
    /// shows NO ADS without the goods.
    /// </summary>
    static bool WasBonusPaidWith(ShopProductData vip) =>
        UserInfo.Instance.VipLastBonusTicks >= Store.LastTaken(vip.ProductId)?.Ticks;

    static RewardItemVis[] GoodsOf(ShopProductData offer) =>
        [RewardHelper.Coins(offer.Coins), .. offer.Boosters.Select(booster => ShopParts.Look(booster.Type, booster.Count))];
}
