/*
 * Draws the season pass as a shop card with a countdown and a button on its right side. OnCreated
 * builds one button for buying and one for owners, and OnUpdate picks which of them is visible.
 * Both lead to OnPurchaseButtonClicked, which chooses the screen from the current state of
 * BattlePassManager.
 */
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Features.Events.SeasonPass;
using Kestrane.Game.Features.Events.SeasonPass.Screens;

namespace Kestrane.Game.Dormant.Features.Events.SeasonPass.Screens;

/// <summary>The pass as a card for a shop. It hides when the season is over. The game uses the banner of <c>ShopUI</c>.</summary>
sealed class ShopCardBattlePass : Component
{
    Node price = null!;
    Node owned = null!;

    public static void OnPurchaseButtonClicked()
    {
        // This method is public and static, so it checks the season itself and does not rely on
        // the card being hidden.
        if (!BattlePassManager.IsSeasonActive)
            return;
        // Owners go to the pass screen, others to the offer; without registered callbacks nothing
        // opens.
        if (BattlePassManager.HasPremiumPass)
            BattlePassManager.Callbacks?.ShowBattlePassScreen();
        else
            BattlePassManager.Callbacks?.ShowPurchasePopup();
    }

    protected override void OnCreated()
    {
        var card = Node.Framed(PassLook.PremiumCard with { RaysAt = new(0.13f, 0.5f) }, Fill()).Node;
        card.Picture("UI/crown_icon", Left(36), 170);
        card.Outlined("Premium Pass", TopLeft(230, 20), 54, PassLook.Premium.Lip, 360);
        card.TimerPill(PassLook.Theme, BottomLeft(290, 26), () =>
            EventTimerHelper.FormatTimeSpan(BattlePassManager.GetTimeRemaining(), strict: true));
        // Both buttons take the same place, so OnUpdate must keep exactly one of them active.
        price = card.PriceButton(Right(24), OnPurchaseButtonClicked, 320).Node;
        owned = card.Button(Skin.Green, "Active", Right(24), OnPurchaseButtonClicked, 320, 116).Node;
    }

    protected override void OnUpdate()
    {
        (price.ActiveSelf, owned.ActiveSelf) = (!BattlePassManager.HasPremiumPass, BattlePassManager.HasPremiumPass);
        Node.ActiveSelf = BattlePassManager.IsSeasonActive;
    }
}
