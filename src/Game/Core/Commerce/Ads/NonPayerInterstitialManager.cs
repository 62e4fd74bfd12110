using Kestrane.Game.Core.Commerce.Purchases;

namespace Kestrane.Game.Core.Commerce.Ads;

/// <summary>Decides who is offered a game without ads: players who have seen an interstitial and never paid.</summary>
public static class NonPayerInterstitialManager
{
    const string Key = "HasSeenInterstitial";

    public static bool HasSeenInterstitial() => QVPrefs.GetInt(Key) == 1;

    public static void MarkInterstitialSeen() => QVPrefs.SetInt(Key, 1);

    public static bool ShouldShowRemoveAdsPromo() => HasSeenInterstitial() && !Store.HasPurchased;
}
