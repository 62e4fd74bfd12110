/*
 * Shows a product with its price and reports the player's answer through one of two callbacks,
 * each called only after the sheet was told to close.
 */
namespace Kestrane.Game.Core.Purchases;

/// <summary>The last question before something is bought.</summary>
sealed class PurchaseSheet(IAPItem item, Action buy, Action cancel) : QVWindow
{
    public override void OnAndroidBackButtonPressed()
    {
        CloseWindow();
        cancel();
    }

    protected override void OnCreated()
    {
        var card = Card(Products.TitleOf(item), (860, 1020));
        card.Product(item, Top(130), 300);
        card.Text("This is a play shop: it takes no money.", Top(450), 44, lines: 2);
        card.Button(Skin.Gold, $"Buy for {item.PriceText}", Bottom(250), Buy, 640);
        // Shares the handler of the back button, so both ways out reach the cancel callback.
        card.Button(Skin.Violet, "Cancel", Bottom(60), OnAndroidBackButtonPressed, 640, 150);
    }

    void Buy()
    {
        CloseWindow();
        buy();
    }
}
