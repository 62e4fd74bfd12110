using Kestrane.Game.WordGame.Gifts;

namespace Kestrane.Game.WordGame.ExtraWords;

/// <summary>Shows how full the gift is, and hands out what is in it.</summary>
[DialogSlot(DialogType.ExtraWord)]
sealed class ExtraWordDialog : GiftDialog
{
    const int MostPieces = 25;

    ProgressBar bar = null!;
    Label coins = null!;
    Node claim = null!;
    Node close = null!;

    protected override void OnCreated()
    {
        var card = GiftCard("Extra words", 1060, ExtraWordGift.Picture);
        card.Text("Good words that are not on the board fill this jar.", Top(460), 44, lines: 2);
        bar = card.ProgressBar(Top(650, right: -50), 520, onCard: true);
        card.Picture("Icons/Coin", Top(636, right: 260), 100);
        coins = card.Text("", Top(740, right: 260), 52, Palette.Bronze, width: 200);
        claim = card.Button(Skin.Green, "Claim", Bottom(60), Claim).Node;
        close = card.Button(Skin.Violet, "Got it!", Bottom(60), CloseWindow).Node;
        Refresh();
    }

    void Claim()
    {
        var pieces = Math.Min(ExtraWordGift.Coins, MostPieces);
        ExtraWordGift.Claim();
        LetCoinsFly(pieces);
        Refresh();
    }

    void Refresh()
    {
        var isFull = ExtraWordGift.IsFull;
        (claim.ActiveSelf, close.ActiveSelf) = (isFull, !isFull);
        coins.Text = $"+{ExtraWordGift.Coins}";
        bar.Text = ExtraWordGift.ProgressText;
        bar.MoveTo((float)ExtraWordGift.Words / ExtraWordGift.Target);
    }
}
