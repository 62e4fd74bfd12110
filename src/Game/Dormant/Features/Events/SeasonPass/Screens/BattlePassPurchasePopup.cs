/*
 * Sells the premium pass from a single card with a countdown and a price button. OnCreated builds
 * the card once, and OnUpdate compares the season's remaining time with the limit each time it
 * runs. The price button calls Purchase, whose callback decides whether the window goes away.
 */
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Features.Events.SeasonPass;
using Kestrane.Game.Features.Events.SeasonPass.Screens;

namespace Kestrane.Game.Dormant.Features.Events.SeasonPass.Screens;

/// <summary>
/// The shared premium offer. It closes in a season's last minutes, when buying is no longer worth it. The game uses
/// <c>PassOfferPanel</c>.
/// </summary>
sealed class BattlePassPurchasePopup : QVWindow
{
    const int MinimumSecondsToShow = 300;
    const float FallbackPrice = 9.99f;

    protected override void OnCreated()
    {
        var card = this.EventCard(PassLook.Theme, "Premium Pass", (900, 800));
        card.Sunburst(Top(30), 500).Node.Icon(PassLook.Ticket, Middle(), 400);
        card.TimerPill(
            PassLook.Theme, Top(470), () => EventTimerHelper.FormatTimeSpan(BattlePassManager.GetTimeRemaining(), strict: true));
        // The price comes from the store's product; without a product id or a matching product,
        // the button shows FallbackPrice.
        card.PriceButton(Bottom(60), Purchase, 460, 150).Label.Text =
            Store.Find(BattlePassIapConfig.ResolveGoldenPassProductId() ?? "")?.PriceText ?? Products.PriceText(FallbackPrice);
    }

    protected override void OnUpdate()
    {
        // The limit is inclusive: at 301 seconds left the window stays, at 300 it closes.
        if (BattlePassManager.GetTimeRemaining().TotalSeconds <= MinimumSecondsToShow)
            CloseWindow();
    }

    void Purchase() =>
        BattlePassManager.PurchasePremiumPass(isBought =>
        {
            // A purchase that fails leaves the window open, so the player can try again.
            if (!isBought)
                return;
            BattlePassManager.Callbacks?.ShowBattlePassScreen();
            CloseWindow();
        });
}
