/*
 * Sells the removal of ads and decides when the offer may appear. TryShowAfterInterstitial and the
 * room button both end in Offer, which records the showing in the preferences and then opens the
 * window. The window's button buys through the store, and a successful purchase closes it.
 * IsOffered is the common condition for the room button, the automatic showing and the promotion
 * in the shop.
 */
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Features.Story.Shell.Screens;

/// <summary>
/// Offers a game without ads: once by itself after the first interstitial, and then from its button in the room.
/// </summary>
sealed class NoAdsPopup : StoryPopup
{
    const string KEY_HAS_SHOWN_NO_ADS_POPUP = "HasShownNoAdsPopup";

    /// <summary>Its button among those of the events.</summary>
    public static readonly HomeEntry Entry = new("No Ads", "Ads/NoAds", Side.Right, Offer)
    {
        Skin = Skin.Red,
        IsShown = () => IsOffered,
    };

    public static bool IsOffered =>
        StoryModeConfig.NoAdsEnabled && QVGameManager.Instance.ShowAds && NonPayerInterstitialManager.ShouldShowRemoveAdsPromo();

    public static bool HasShownPopup() => QVPrefs.GetInt(KEY_HAS_SHOWN_NO_ADS_POPUP) == 1;

    public static void TryShowAfterInterstitial()
    {
        // The conditions are checked in this order, and the first that fails gives the logged
        // reason; null means that all have passed.
        var obstacle =
            !StoryModeConfig.NoAdsEnabled ? "No Ads feature disabled"
            : !NonPayerInterstitialManager.HasSeenInterstitial() ? "User hasn't seen an ad yet"
            : HasShownPopup() ? "Already shown popup before"
            : !IsOffered ? "User is a payer"
            : null;
        Log.Info($"[NoAdsPopup] {(obstacle is null ? "Showing popup for first time after ad" : $"{obstacle}, skipping")}");
        if (obstacle is null)
            Offer();
    }

    public static void MarkPopupShown()
    {
        QVPrefs.SetInt(KEY_HAS_SHOWN_NO_ADS_POPUP, 1);
        Log.Info("[NoAdsPopup] Marked popup as shown");
    }

    [DebugOption("Story", "Reset No-Ads Offer")]
    public static void ResetPopupShown()
    {
        QVPrefs.SetInt(KEY_HAS_SHOWN_NO_ADS_POPUP, 0);
        Log.Info("[NoAdsPopup] Reset popup shown state");
    }

    protected override void OnCreated()
    {
        var (picture, offer) = Sheets("No Ads", 500, 400);
        var panel = picture.Framed(Showcase with { RaysAt = new(0.7f, 0.5f) }, at => at.Fill(top: 10, bottom: 10)).Node;
        panel.Heroine("happy", BottomLeft(8, 7), (440, 500), wholeHeight: 590);
        panel.Picture("Ads/NoAds", Middle(right: 200), 340).Node.Pulse();
        offer.Text("Enjoy the story without interruptions. Ads stay away for good.", Top(), 50, width: 780, lines: 3);
        // The store's price text is used if the product is found and has one, otherwise the fixed
        // text.
        offer.Button(Skin.Green, Store.Find(StoryModeConfig.NoAdsProductId)?.PriceText ?? "$9.99", Bottom(), Buy).Guard();
        Store.OnPurchaseSuccess.Add((_, _) => CloseWindow(), this);
    }

    static void Offer()
    {
        // Opening from the room button sets the mark too, so the automatic showing does not come
        // after it.
        MarkPopupShown();
        new NoAdsPopup().Open();
    }

    void Buy()
    {
        // Ads may have been switched off while the window was open, and then there is nothing left
        // to buy.
        if (QVGameManager.Instance.ShowAds)
            Store.Buy(StoryModeConfig.NoAdsProductId);
        else
            CloseWindow();
    }
}
