using Kestrane.Game.Core.Classic;
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Player.Economy;

namespace Kestrane.Game.Core.Commerce.Purchases;

/// <summary>
/// Hands over what was bought. Features register what their products grant; any other product is granted by its type in the
/// catalogue.
/// </summary>
public static class GamePurchaseListener
{
    /// <summary>The place in the catalogue of the classic shop's pack that each player can buy once.</summary>
    public const int OneTimeOffer = 5;

    public const string NoAdsProduct = "word.no.ads.01.499";

    const string OneTimeKey = "OTPpurchased";

    static readonly string[] adFreeProducts = [NoAdsProduct, "kestrane.dazozoz.no.ads.01.499"];
    static readonly PerGame<List<(GrantOrder Order, Func<IAPItem, int, GrantResult> Grant)>> rules = new(() => []);

    public static bool IsOneTimeOfferTaken => QVPrefs.GetInt(OneTimeKey) == 1;

    /// <summary>Adds a rule, which is given each taken product and its place in the catalogue.</summary>
    public static void Register(GrantOrder order, Func<IAPItem, int, GrantResult> grant)
    {
        if (!rules.Value.Contains((order, grant)))
            rules.Value.Add((order, grant));
    }

    /// <summary>Grants a product; false when that has to wait.</summary>
    public static bool OnPurchaseSuccess(IAPItem item, int index)
    {
        foreach (var (_, grant) in rules.Value.OrderBy(rule => rule.Order))
        {
            if (grant(item, index) is var result and not GrantResult.NotMine)
                return result == GrantResult.Granted;
        }

        return GrantByType(item, index);
    }

    static bool GrantByType(IAPItem item, int index)
    {
        switch (item.ProductType)
        {
            case PType.NonConsumable:
                if (adFreeProducts.Contains(item.ProductID))
                    GameAdManager.Instance.RemoveAds();
                return true;
            case PType.Consumable when item.PremiumCurrency > 0:
                GrantCoins(item, index);
                return true;
            default:
                Log.Warning($"[GamePurchaseListener] No feature grants {item} now; its receipt stays open.");
                return false;
        }
    }

    static void GrantCoins(IAPItem item, int index)
    {
        CurrencyController.CreditBalance(item.PremiumCurrency, "iap_coin_grant");
        CUtils.SetBuyItem();
        if (index == OneTimeOffer)
            QVPrefs.SetInt(OneTimeKey, 1);
    }
}
