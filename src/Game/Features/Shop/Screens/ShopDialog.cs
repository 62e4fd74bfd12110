using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Features.Shop.Screens;

/// <summary>
/// Sells coins and a game without ads: all there is, or one offer by itself. Whoever leaves the shop with few coins and has
/// bought none may watch an ad for some.
/// </summary>
[DialogSlot(DialogType.Shop)]
[DialogSlot(DialogType.StarterSale)]
[DialogSlot(DialogType.NoAds)]
sealed partial class ShopDialog : Dialog
{
    const int FewCoins = 240;

    readonly List<PushButton> greyed = [];
    LoadingScreen loadingScreen = null!;

    /// <summary>The offers that stand by themselves.</summary>
    public enum ShopDialogType
    {
        Starter,
        NoAd,
    }

    /// <summary>Whether something was bought while it was open.</summary>
    public bool PurchasedItem { get; private set; }

    bool ShowFreeCoinsDialogAfter =>
        DialogType == DialogType.Shop
        && !PurchasedItem
        && CurrencyController.GetBalance() <= FewCoins
        && GameAdManager.Instance.IsRewardedLoaded;

    public void UpdateDialogType(ShopDialogType type) =>
        CardTitle!.Text = type == ShopDialogType.NoAd ? "NO ADS" : "STARTER PACK";

    // Only for players who leave: another dialog that takes its place needs no offer above it.
    public override void OnAndroidBackButtonPressed()
    {
        base.OnAndroidBackButtonPressed();
        if (ShowFreeCoinsDialogAfter)
            OfferFreeCoins();
    }

    protected override void OnCreated()
    {
        var card = DialogType == DialogType.Shop ? BuildShop()
            : BuildOffer(DialogType == DialogType.NoAds ? ShopDialogType.NoAd : ShopDialogType.Starter);
        loadingScreen = card.Part("Loading", Fill()).Add<LoadingScreen>();
        Store.OnPurchaseSuccess.Add(OnPurchaseSuccess, this);
        Store.OnPurchaseFailed.Add(_ => RestoreButtons(), this);
    }

    protected override void OnStart()
    {
        if (DialogType == DialogType.NoAds && !QVGameManager.Instance.ShowAds)
            Close();
    }

    static void OfferFreeCoins() =>
        DialogController.Instance.ShowDialog(DialogType.RewardedVideo, DialogShow.REPLACE_CURRENT);

    void BuyItemClicked(PushButton button, int index)
    {
        loadingScreen.SetActiveStatus(true);
        button.Interactable = false;
        greyed.Add(button);
        Store.Buy(Store.Catalogue[index].ProductID);
    }

    void OnPurchaseSuccess(IAPItem item, int index)
    {
        PurchasedItem = true;
        Sound.Play(Sound.Others.Win);
        RestoreButtons();
        Close();
    }

    void RestoreButtons()
    {
        loadingScreen.SetActiveStatus(false);
        greyed.ForEach(button => button.Interactable = true);
        greyed.Clear();
    }
}
