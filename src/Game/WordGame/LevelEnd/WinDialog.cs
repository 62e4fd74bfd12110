/*
 * Closes a won level and shows the outcome on one card, with the trophy and prize in one block and
 * the words and the Next button in the other. OnCreated ends the level first, then builds the
 * card, and only then lets an interstitial show. When that ad is dismissed, a callback brings up
 * the no-ads button, which Build has made but kept hidden. ClaimEffect works on the counter, plate
 * and label that Build left in the fields.
 */
using System.Collections;
using Kestrane.Game.Core.Classic;
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.WordGame.LevelEnd;

/// <summary>The level-complete dialog of the classic look: one card.</summary>
[DialogSlot(DialogType.Win)]
sealed class WinDialog : LevelEndDialog
{
    Counter balance = null!;
    Node prize = null!;
    Label prizeNote = null!;
    Node noAdsButton = null!;

    /// <summary>
    /// A bare coin amount needs less room than a level's own note.
    /// </summary>
    float PrizeWidth => Level.WinNote is null ? 380 : 560;

    protected override void OnCreated()
    {
        base.OnCreated();
        // A level that does not count as progress, or a dialog without a controller, is shown
        // without ending anything.
        if (Level.IsProgress && Controller is not null)
            EndLevel();
        Build();
        Controller?.Canvas.FadeToLandscape();
        // Registered after Build, since the callback touches noAdsButton, and before the ad is
        // shown, so that its dismissal is not missed. While a rating is due, no ad is started
        // here.
        GameAdManager.Instance.OnInterstitialDismissedCallback.Add(OfferNoAds, this);
        if (!IsRatingDue)
            GameAdManager.Instance.ShowLoadedInterstitials();
    }

    protected override void ClaimEffect()
    {
        // The label was written before any ad was watched, so it takes the amount really paid
        // before the coins fly.
        prizeNote.Text = $"+{CoinsPaid}";
        prize.FlyTo(balance, CurrencyController.GetBalance(), pieces: 6, haste: 2);
    }

    void Build()
    {
        TurnWithWindow();
        balance = WindowRect.PrizeCounter(TopRight(36, 30));
        FollowBalance(balance, () => 0);
        var card = WindowRect.Card(Level.WinTitle, (988, 1420), look: CardLook.Violet);
        WindowRect.Add(new CardFit(card, new(1804, 810), Parts.RibbonRise));
        card.GetBelow<Label>()!.Node.PopIn(0.35);
        // The margins fit the two blocks exactly. Stacked, 670 + 16 + 570 = 1256, which is 1420
        // less 120 and 44. Side by side, 800 + 16 + 900 = 1716, which is 1804 less twice 44.
        var body = card.Part("Body", at => at.Fill(44, 120, 44, 44));
        var (result, actions) = (body.Part("Result", Middle(), (800, 670)), body.Part("Actions", Middle(), (900, 570)));
        body.Add(new PairLayout(result, actions, gap: 16, margin: 0));
        body.SendToBack();
        BuildPrize(result);
        BuildWords(actions.Plate(Plates.Card with { Corner = 40, Shadow = 8 }, at => at.Fill(bottom: 226)).Node);
        actions.NextButton(Bottom(), NextClick);
        WindowRect.Confetti();
    }

    void BuildPrize(Node block)
    {
        var stand = block.Part("Trophy", Top(10), (block.Width, TrophyStand.Height));
        stand.Sunburst(Middle(), 760, Skin.Gold.Top);
        this.Run(Present(stand.Add(new TrophyStand(Level.WinInscription, Level.WinPicture))));
        // Beside the ad button the plate moves to the left corner: 380 for coins and 400 for the
        // button leave 20 of the block's 800.
        prize = block.Plate(Plate.Raised(Skin.Gold), HasRewardedAd ? BottomLeft(0, 20) : Bottom(20), (PrizeWidth, 130)).Node;
        // The order of the cases matters. A level without a note shows coins even if it has a
        // goal; a goal's count, such as "3/10", comes before the plain note.
        var (picture, note) = Level switch
        {
            { WinNote: null } => ("Icons/Coin", $"+{CoinsToReward}"),
            { WinGoal: { } goal } => (goal.Picture, $"{goal.Done}/{goal.Total}"),
            var other => (other.WinPicture!, other.WinNote),
        };
        prize.Picture(picture, Left(24, up: 4), 96);
        prizeNote = prize.Outlined(note, at => at.Fill(124, 0, 40, 8), 76, Skin.Gold.Lip);
        if (HasRewardedAd)
            block.AdButton(BottomRight(0, 10), new(RewardedCoinsToReward, CoinsToReward, RewardedClick), 400);
        block.RoundButton("Icons/ThumbUp", TopRight(0, -20), ShowRateDialog, plate: Plates.Token);
        noAdsButton = block.NoAdsButton(TopLeft(0, -20), ShowNoAdsPopup);
        noAdsButton.Hide();
    }

    // The card stands by then, so that no frame has to paint both.
    IEnumerator Present(TrophyStand trophy)
    {
        yield return Wait.Until(() => FinishedOpen);
        yield return trophy.PlayTrophyIntro();
    }

    // Whoever has just sat through an ad is offered a game without.
    void OfferNoAds() => noAdsButton.ActiveSelf = Level.IsProgress && QVGameManager.Instance.ShowAds;

    void BuildWords(Node sheet)
    {
        List<string> lists = [];
        if (FoundWords.Count > 0)
            lists.Add($"Found Words:\n{string.Join(", ", FoundWords)}");
        if (FoundExtraWords.Length > 0)
            lists.Add($"Found Extra Words:\n{string.Join(", ", FoundExtraWords)}");
        // Divides the sheet evenly among the lists that have words; the 1 keeps the division valid
        // when there are none. Two lists on a sheet 344 high get 172 each, starting at 0 and 172.
        var height = sheet.Height / Math.Max(1, lists.Count);
        foreach (var (place, text) in lists.Index())
        {
            var top = place * height;
            sheet.Text(text, at => at.Fill(24, top + 8, 24, sheet.Height - top - height + 8), 52, lines: 3).MinSize = 24;
        }
    }

    static void ShowRateDialog()
    {
        GameAnalyticsEvents.SendPushOpened("rate_me", "view");
        // Postponed before the dialog opens, so the checker is told whichever button the player
        // then presses.
        QVGameManager.Instance.RateChecker.AskLater();
        NativeDialog.OpenDialog(
            "Like this game?", "Please rate to support future updates!", "Rate", "Later", CUtils.RateGame, cancelable: true);
    }
}
