using Kestrane.Game.Dialogs;
using Kestrane.Game.Economy;

namespace Kestrane.Game.WordGame.ExtraWords;

/// <summary>Shows how full the gift is, and hands out what is in it. The coins are the player's before the first one flies.</summary>
sealed class ExtraWordDialog : Dialog
{
    Counter balance = null!;
    Node gift = null!;
    ProgressBar bar = null!;
    Label coins = null!;
    Node claim = null!;
    Node close = null!;

    protected override void OnCreated()
    {
        balance = Body.Counter("Icons/Coin", TopRight(36, 62), CurrencyController.GetBalance());
        var card = Card("Extra words", (860, 1060));
        gift = card.Picture("Icons/Gift", Top(140), 300).Node;
        card.Text("Good words that are not on the board fill this gift.", Top(460), 44, lines: 2);
        bar = card.ProgressBar(Top(650, right: -80), 520, onCard: true);
        card.Picture("Icons/Coin", Top(636, right: 230), 100);
        coins = card.Text("", Top(740, right: 230), 52, 0xFFC2640C, width: 200);
        claim = card.Button(Skin.Green, "Claim", Bottom(60), Claim).Node;
        close = card.Button(Skin.Violet, "Got it!", Bottom(60), CloseWindow).Node;
        Refresh();
    }

    void Claim()
    {
        var pieces = ExtraWordGift.Coins;
        ExtraWordGift.Claim();
        gift.FlyTo(balance, CurrencyController.GetBalance(), pieces);
        gift.PunchScale(0.2f, 0.4, elasticity: 0.5f);
        Refresh();
    }

    void Refresh()
    {
        bar.Text = $"{ExtraWordGift.Words}/{ExtraWordGift.Target}";
        bar.MoveTo((float)ExtraWordGift.Words / ExtraWordGift.Target);
        coins.Text = $"+{ExtraWordGift.Coins}";
        claim.ActiveSelf = ExtraWordGift.IsFull;
        close.ActiveSelf = !ExtraWordGift.IsFull;
    }
}
