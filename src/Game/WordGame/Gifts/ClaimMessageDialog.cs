using Kestrane.Game.Core.Economy;
using Kestrane.Game.Core.Manager;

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
        var card = GiftCard("A gift for you", 880);
        card.Text($"+{QVGameManager.Instance.PushNotifGrant}", Top(500), 90, Palette.Bronze);
        claim = card.Button(Skin.Green, "Claim", Bottom(60), Claim).Node;
    }

    void Claim()
    {
        claim.Hide();
        SaveTransaction.Run(() =>
        {
            CurrencyController.CreditBalance(QVGameManager.Instance.PushNotifGrant, "push_notif");
            QVGameManager.Instance.PushNotifGrant = 0;
        });
        LetCoinsFly(Pieces);
        this.Schedule(SecondsToFly, CloseWindow);
    }
}
