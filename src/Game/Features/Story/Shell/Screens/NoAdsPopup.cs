using Kestrane.Game.Core.Ads;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Manager;
using Kestrane.Game.Core.Purchases;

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

    public static bool IsOffered => StoryModeConfig.NoAdsEnabled && NonPayerInterstitialManager.ShouldShowRemoveAdsPromo();

    public static bool HasShownPopup() => QVPrefs.GetInt(KEY_HAS_SHOWN_NO_ADS_POPUP) == 1;

    public static void TryShowAfterInterstitial()
    {
        if (IsOffered && !HasShownPopup())
            Offer();
    }

    [DebugOption("Story", "Reset No-Ads Offer")]
    public static void ResetPopupShown() => QVPrefs.SetInt(KEY_HAS_SHOWN_NO_ADS_POPUP, 0);

    protected override void OnCreated()
    {
        var card = Sheet("No Ads", (860, 1000));
        card.Sunburst(Top(30), 600, Skin.Gold.Top);
        card.Picture("Ads/NoAds", Top(140), 380);
        card.Text("Enjoy the story without interruptions. Ads stay away for good.", Top(550), 50, width: 720, lines: 3);
        card.Button(Skin.Green, Store.Find(StoryModeConfig.NoAdsProductId)?.PriceText ?? "$9.99", Bottom(56), Buy);
        Store.OnPurchaseSuccess.Add((_, _) => CloseWindow(), this);
    }

    static void Offer()
    {
        QVPrefs.SetInt(KEY_HAS_SHOWN_NO_ADS_POPUP, 1);
        new NoAdsPopup().Open();
    }

    void Buy()
    {
        if (QVGameManager.Instance.ShowAds)
            Store.Buy(StoryModeConfig.NoAdsProductId);
        else
            CloseWindow();
    }
}
