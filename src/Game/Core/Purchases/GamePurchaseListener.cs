/*
 * Grants what a finished purchase contains: coins for a consumable, or the end of ads for a
 * product on the ad-free list. Any other product passes through without effect.
 */
using Kestrane.Game.Core.Ads;
using Kestrane.Game.Core.Economy;
using Kestrane.Game.Core.Manager;
using Kestrane.Game.Core.Progress;

namespace Kestrane.Game.Core.Purchases;

/// <summary>Hands over what was bought.</summary>
public static class GamePurchaseListener
{
    /// <summary>The place in the catalogue of the pack that each player can buy once.</summary>
    public const int OneTimeOffer = 5;

    const string OneTimeKey = "OTPpurchased";

    static readonly string[] adFreeProducts = ["word.no.ads.01.499", "kestrane.dazozoz.no.ads.01.499"];

    /// <summary>
    /// Set by GrantCoins and kept in the preferences; a missing entry does not count as taken
    /// unless GetInt yields 1.
    /// </summary>
    public static bool IsOneTimeOfferTaken => QVPrefs.GetInt(OneTimeKey) == 1;

    public static void OnPurchaseSuccess(IAPItem item, int index)
    {
        // The type is tested first, so a consumable gives coins whatever its id, and an ad-free
        // product has to be of another type to reach its branch.
        if (item.ProductType == PType.Consumable)
            GrantCoins(item, index);
        else if (adFreeProducts.Contains(item.ProductID))
            DisableAds();
    }

    static void GrantCoins(IAPItem item, int index)
    {
        CurrencyController.CreditBalance(item.PremiumCurrency, "iap_coin_grant");
        Toast.ShowMessage("Your purchase is successful");
        CUtils.SetBuyItem();
        if (index == OneTimeOffer)
            QVPrefs.SetInt(OneTimeKey, 1);
    }

    static void DisableAds()
    {
        QVGameManager.Instance.DisableAds();
        GameAdManager.Instance.DestroyBanner();
    }
}
