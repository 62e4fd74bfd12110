/*
 * Shows the pig and its coin count on one card and the offer on another. OnCreated builds both and
 * then starts FillUp, which counts from 0 to the stored balance and lets ShowBalance redraw the
 * bar and the pig on the way. The buy button hands over to the store, and the dialog closes when
 * OnBankBroken tells that the coins were paid.
 */
using System.Collections;
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Events.LiveEvents.Screens;

namespace Kestrane.Game.Features.PiggyBank.Screens;

/// <summary>Shows what is in the bank, and sells it.</summary>
[DialogSlot(DialogType.PiggyBank2026)]
sealed class PiggyBankDialog2026 : Dialog
{
    /// <summary>
    /// Shared by the count, the falling coins and the growing bubble, so that they keep the same
    /// pace.
    /// </summary>
    const double SecondsToFill = 0.9;
    const int DroppedCoins = 6;

    /// <summary>
    /// Both are set in OnCreated before FillUp starts, because ShowBalance writes to them.
    /// </summary>
    Image pig = null!;
    ProgressBar bar = null!;

    protected override void OnCreated()
    {
        var (stage, offer) = this.PairCard(Pig.Theme, "Piggy Bank", firstHeight: 600, secondHeight: 440);
        CardTitle!.Node.Parent!.Parent!.SignButton(Pig.Theme.Skin, Sign.Info, "Info", TopLeft(-24, -24), OnInfoClicked);
        stage.Sunburst(Middle(), 720, 0xB0FFD8A0);
        pig = stage.Picture(Pig.PictureOf(0), Middle(10, -10), 660);
        if (PiggyBankManager.IsFull)
            ShowFullBubble(stage);
        BuildOffer(offer);
        // Has to follow BuildOffer, since the first step of FillUp writes to the bar. The balance
        // is read once here, so the animation has a fixed goal.
        this.Run(FillUp(stage, PiggyBankPrefs.Balance));
        // The number of coins does not matter here; the dialog goes because its balance and offer
        // no longer hold.
        PiggyBankManager.OnBankBroken.Add(_ => Close(), this);
    }

    static void ShowFullBubble(Node stage)
    {
        var bubble = stage.Framed(FramedPanel.Of(Skin.Green), Top(30, 290), (240, 110)).Node;
        bubble.Outlined("Full", at => at.Fill(left: 16, right: 16, bottom: 8), 60, Skin.Green.Lip);
        bubble.Rotation = -10;
        bubble.GrowIn(SecondsToFill);
    }

    /// <summary>
    /// Fill and balance are read at the click, not when the dialog was built.
    /// </summary>
    static void OnBuyClicked() =>
        Store.Buy(PiggyBankManager.GetSku(), picture: Pig.PictureOf(PiggyBankManager.Fill), coins: PiggyBankPrefs.Balance);

    static void OnInfoClicked() => DialogController.Instance.ShowDialog(DialogType.PiggyBankTutorial2026, DialogShow.STACK);

    void BuildOffer(Node offer)
    {
        bar = offer.EventBar(Pig.Theme, Top(0, 30), 720, 92);
        bar.Node.Picture("Icons/Coin", Left(-64), 130);
        var note = PiggyBankManager.IsFull
            ? "Your bank is full. Break it to get all the coins!"
            : $"Every level you win drops {PiggyBankManager.GetDepositAmount()} coins into your bank.";
        offer.Text(note, Top(120), 48, Palette.White, 800, lines: 2).MinSize = 36;
        var buy = offer.Button(Skin.Green, PiggyBankManager.GetPriceText(), Bottom(4), OnBuyClicked, 560, 164).Guard();
        buy.Face.Node.Picture("Icons/Hammer", Middle(right: -196), 116).Node.Wiggle(delay: 1.5);
        // An empty bank cannot be bought, and its button gets no sheen.
        buy.Interactable = PiggyBankPrefs.Balance > 0;
        if (buy.Interactable)
            buy.Sheen();
    }

    // Coins drop into the slot while the pig and the bar fill to the balance.
    IEnumerator FillUp(Node stage, int balance)
    {
        ShowBalance(0);
        yield return Wait.Seconds(0.2);
        // Not waited for, so the count runs beside the loop below, whose six waits of 0.15 seconds
        // add up to the same 0.9. An empty bank drops no coins.
        Node.Count(0, balance, SecondsToFill, ShowBalance);
        for (var i = 0; i < DroppedCoins && balance > 0; i++)
        {
            DropCoin(stage, Sound.Chime(i));
            yield return Wait.Seconds(SecondsToFill / DroppedCoins);
        }

        // Starts after the last wait, when the filling is over.
        pig.Node.Hover(8);
    }

    /// <summary>
    /// The sound and the pig's punch wait for the end of the fall, when the coin removes itself.
    /// </summary>
    void DropCoin(Node stage, float pitch)
    {
        var coin = stage.Picture("Icons/Coin", Middle(-20, 330), 96).Node;
        coin.MoveYTo(180, 0.2).Ease(Ease.InQuad).Then(() =>
        {
            coin.Destroy();
            Sound.Play("Coin", 0.7f, pitch);
            pig.Node.PunchScale(0.03f, 0.14, elasticity: 0);
        });
    }

    /// <summary>
    /// Called for each counted value. The picture follows the bar's value so that the two agree:
    /// 1800 of 3600 is 0.5 and picture 4. A capacity below 1 gives 0 instead of a division by zero.
    /// </summary>
    void ShowBalance(int coins)
    {
        var capacity = PiggyBankManager.GetCapacity();
        (bar.Text, bar.Value) = ($"{coins:N0}/{capacity:N0}", capacity < 1 ? 0 : coins / (float)capacity);
        pig.Picture = Resources.Picture(Pig.PictureOf(bar.Value));
    }
}
