using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Core.Rewards;
using Kestrane.Game.Features.Events.SeasonPass.Host;

namespace Kestrane.Game.Features.Events.SeasonPass.Screens;

/// <summary>What the premium pass brings, and the button that buys it. It stays open when the purchase fails.</summary>
sealed class PassOfferPanel : QVWindow
{
    protected override bool AllowOnlyOneInstance => true;

    protected override void OnCreated()
    {
        var card = this.EventCard(PassLook.Theme with { Ribbon = PassLook.Premium }, "Premium Pass", (930, 1300));
        card.Sunburst(Top(-10), 500, 0xC0FFE9A0).Node.Icon(PassBundle.Sprite("img_goldticket"), Middle(), 380).Node.PopIn(0.1);
        card.TimerPill(PassLook.Theme, Top(380), PassLook.TimeLeft);
        card.Point(Top(475), RewardHelper.LoadIcon("chest_violet"), "Premium rewards", "A second, richer reward on every tier.");
        card.Point(Top(670), PassBundle.Sprite("no_ads_1"), "No ads, 8 lives", "For as long as this season lasts.");
        card.Point(Top(865), RewardHelper.LoadIcon("coins_5"), "Bonus Bank", "After the last tier, your words turn into coins.");

        var button = card.Button(Skin.Gold, "Activate", Bottom(50), Activate, 700, 160);
        button.Label.Node.Fill(left: 24, right: 280);
        button.Label.MinSize = 44;
        button.Face.Node.Plate(Plate.Flat(Skin.Gold.Lip) with { Corner = 34 }, Right(24), (240, 104)).Node
            .Outlined(KestraneBattlePassBridge.PriceText, Fill(10), 62, Palette.Umber);
    }

    void Activate() =>
        KestraneBattlePassBridge.PurchasePremiumPass(isBought =>
        {
            if (isBought)
                CloseWindow();
            else
                Toast.ShowMessage("Purchase failed. Please try again.");
        });
}
