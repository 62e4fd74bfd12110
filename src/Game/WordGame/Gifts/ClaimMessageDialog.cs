/*
 * Pays out the coins held in PushNotifGrant when the player taps the button. Claim credits the
 * balance and zeroes the grant inside one SaveTransaction, then starts the coin flight and closes
 * the window after SecondsToFly.
 */
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.WordGame.Gifts;

/// <summary>Hands over the coins that came with a message.</summary>
[DialogSlot(DialogType.ClaimMessage)]
sealed class ClaimMessageDialog : GiftDialog
{
    const int Pieces = 10;
    const double SecondsToFly = 1.4;

    Node claim = null!;

    protected override void OnCreated()
    {
        var card = Card("A Gift for You", (860, 930));
        var stand = GiftStand(card.Part("Gift", Top(120), (772, 530)), "Icons/Gift");
        stand.Picture("Icons/Coin", Bottom(30, right: -150), 104);
        stand.Title($"+{QVGameManager.Instance.PushNotifGrant:N0}", Bottom(20, right: 60), 96, Palette.Umber, width: 300);
        claim = card.Button(Skin.Green, "Claim", Bottom(60), Claim).Node;
    }

    void Claim()
    {
        // Hidden before anything is paid, so that a second tap during the 1.4 seconds of flight
        // cannot run Claim again.
        claim.Hide();
        SaveTransaction.Run(() =>
        {
            CurrencyController.CreditBalance(QVGameManager.Instance.PushNotifGrant, "push_notif");
            QVGameManager.Instance.PushNotifGrant = 0;
        });
        // Comes after the payment, because ClaimEffect reads the balance that the flight leads up
        // to.
        ClaimEffect(Pieces);
        this.Schedule(SecondsToFly, CloseWindow);
    }
}
