using System.Numerics;
using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Core.Purchases;

namespace Kestrane.Game.Features.PiggyBank.Screens;

/// <summary>Shows what is in the bank, and sells it.</summary>
[DialogSlot(DialogType.PiggyBank2026)]
sealed class PiggyBankDialog2026 : Dialog
{
    const double SecondsToFill = 0.9;

    static readonly EventTheme theme = EventTheme.Dusk with { Ribbon = EventTheme.Shop.Skin };

    Image pig = null!;
    ProgressBar bar = null!;

    protected override void OnCreated()
    {
        var (balance, isFull) = (PiggyBankPrefs.Balance, PiggyBankManager.IsFull);
        var card = this.EventCard(theme, "Piggy Bank", (920, 1180));
        card.SignButton(theme.Skin, Sign.Info, "Info", TopLeft(-24, -24), OnInfoClicked);
        card.Sunburst(Top(-10), 820, 0xB0FFD8A0);
        pig = card.Picture(Pig.PictureOf(0), Top(80, 10), 620);
        bar = card.EventBar(theme, Top(700, 24), 680, 84);
        bar.Node.Picture("Icons/Coin", Left(-64), 120);
        if (isFull)
            ShowFullBubble(card);

        var note = isFull
            ? "Your bank is full. Break it to get all the coins!"
            : "Every level you win drops coins into your bank.";
        card.Text(note, Top(812), 44, Palette.White, 780, lines: 2);
        var price = Store.Find(PiggyBankManager.DEFAULT_SKU)?.PriceText ?? Products.PriceText(0);
        var buy = card.Button(Skin.Green, price, Bottom(56), OnBuyClicked, 540, 164);
        buy.Face.Node.Picture("Icons/Hammer", Left(24), 110);
        buy.Interactable = balance > 0;

        ShowBalance(0);
        Node.Count(0, balance, SecondsToFill, ShowBalance).Delay(0.2).Then(() => pig.Node.PunchScale(0.05f, 0.3));
        if (balance > 0)
            Sound.Play("Coins");
        PiggyBankManager.OnBankBroken.Add(_ => Close(), this);
    }

    static void ShowFullBubble(Node card)
    {
        var bubble = card.Framed(FramedPanel.Of(Skin.Green), Top(150, 290), (240, 110)).Node;
        bubble.Outlined("Full", at => at.Fill(left: 16, right: 16, bottom: 8), 60, Skin.Green.Lip);
        (bubble.Rotation, bubble.Scale) = (-10, Vector2.Zero);
        bubble.ScaleTo(1, 0.35).Ease(Ease.OutBack).Delay(SecondsToFill);
    }

    static void OnBuyClicked() => Store.Buy(PiggyBankManager.DEFAULT_SKU, picture: Pig.PictureOf(PiggyBankManager.Fill));

    static void OnInfoClicked() => DialogController.Instance.ShowDialog(DialogType.PiggyBankTutorial2026, DialogShow.STACK);

    void ShowBalance(int coins)
    {
        var capacity = PiggyBankManager.GetCapacity();
        (bar.Text, bar.Value) = ($"{coins}/{capacity}", capacity < 1 ? 0 : coins / (float)capacity);
        pig.Picture = Resources.Picture(Pig.PictureOf(bar.Value));
    }
}
