/*
 * Shows one product and passes the player's answer to the caller's callbacks; it buys nothing
 * itself. Take locks the window and hands it to the take callback, whose owner must call Finish
 * once the store has answered. Cancel and the Android back button share one path, which closes the
 * sheet and then calls cancel.
 */
namespace Kestrane.Game.Core.Commerce.Purchases;

/// <summary>The store's last question before something is bought. After a yes it stays until the store has answered.</summary>
sealed class PurchaseSheet(IAPItem item, string? picture, Action<PurchaseSheet> take, Action cancel) : QVWindow
{
    Node buttons = null!;
    Node waiting = null!;

    public void Finish()
    {
        AllowedToClose = true;
        CloseWindow();
    }

    public override void OnAndroidBackButtonPressed()
    {
        // Leaving during a purchase would report it as failed while the store may still complete
        // it.
        if (!AllowedToClose)
            return;

        CloseWindow();
        cancel();
    }

    protected override void OnCreated()
    {
        var card = Card(item.ProductName, (860, 980));
        CardTitle?.IsVerbatim = true;
        var stage = card.Framed(FramedPanel.Of(Skin.Violet) with { RaysAt = new(0.25f, 0.5f) }, Top(130), (740, 340)).Node;
        stage.Picture(picture ?? Products.PictureOf(item), Left(30), 300);
        stage.Outlined(item.PriceText, Right(30), 100, Skin.Violet.Lip, width: 360).IsVerbatim = true;
        card.Text("Test purchase: you will not be charged.", Top(490), 42, lines: 2);
        buttons = card.Part("Buttons", Fill());
        buttons.Button(Skin.Green, "Take", Bottom(200), Take, 640, 160).Guard(TapGuard.Buying);
        buttons.Button(Skin.Violet, "Cancel", Bottom(50), OnAndroidBackButtonPressed, 640, 124);
        waiting = card.Picture("Icons/Hourglass", Middle(up: -280), 180).Node;
        waiting.Hide();
    }

    void Take()
    {
        // Locked before take is called, so that a Finish from within it is not undone.
        AllowedToClose = false;
        buttons.Hide();
        waiting.Show();
        waiting.TurnBy(-180, 0.9).Ease(Ease.InOutCubic).Climb().Restless();
        take(this);
    }
}
