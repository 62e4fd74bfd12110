using Kestrane.Game.Core.Ads;
using Kestrane.Game.Core.Analytics;
using Kestrane.Game.Core.Economy;
using Kestrane.Game.Core.Manager;
using Kestrane.Game.Core.Progress;

namespace Kestrane.Game.WordGame.LevelEnd;

/// <summary>The level-complete dialog of the classic look: one card.</summary>
[DialogSlot(DialogType.Win)]
sealed class WinDialog : LevelEndDialog
{
    Counter balance = null!;
    Node prize = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Puzzle is null && Controller is not null)
            EndLevel();
        Build();
        Controller?.Canvas.FadeToLandscape();
        if (!IsRatingDue)
            GameAdManager.Instance.ShowLoadedInterstitials();
    }

    protected override void ClaimEffect() => prize.FlyTo(balance, CurrencyController.GetBalance(), pieces: 6, haste: 2);

    void Build()
    {
        TurnWithWindow();
        balance = WindowRect.PrizeCounter(TopRight(36, 30));
        var card = WindowRect.Card(Headline, (988, 1420), look: CardLook.Violet);
        WindowRect.Add(new CardFit(card, new(1804, 810), Parts.RibbonRise));
        card.GetBelow<Label>()!.Node.PopIn(0.35);
        var body = card.Part("Body", at => at.Fill(44, 120, 44, 44));
        var (result, actions) = (body.Part("Result", Middle(), (800, 670)), body.Part("Actions", Middle(), (900, 570)));
        body.Add(new PairLayout(result, actions, gap: 16, margin: 0));
        body.SendToBack();
        BuildPrize(result);
        BuildWords(actions.Plate(Plates.Card with { Corner = 40, Shadow = 8 }, at => at.Fill(bottom: 226)).Node);
        actions.WinButtons(Bottom(), NextClick, HasRewardedAd ? new(RewardedCoinsToReward, CoinsToReward, RewardedClick) : null);
        WindowRect.Confetti();
    }

    void BuildPrize(Node block)
    {
        var stand = block.Part("Trophy", Top(10), (block.Width, TrophyStand.Height));
        stand.Sunburst(Middle(), 760, Skin.Gold.Top);
        this.Run(stand.Add(new TrophyStand("★")).PlayTrophyIntro());
        prize = block.Plate(Plate.Raised(Skin.Gold), Bottom(20), (Puzzle is null ? 380 : 560, 130)).Node;
        prize.Picture(Puzzle?.WinPicture ?? "Icons/Coin", Left(24, up: 4), 96);
        prize.Outlined(Puzzle?.WinNote ?? $"+{CoinsToReward}", at => at.Fill(124, 0, 40, 8), 76, Skin.Gold.Lip);
        block.RoundButton("Icons/Star", BottomLeft(0, 30), ShowRateDialog, plate: Plates.Token);
        block.RoundButton("Icons/Chart", TopLeft(0, -20), LeaderboardClick, plate: Plates.Token);
        if (Puzzle is null && QVGameManager.Instance.ShowAds)
            block.NoAdsButton(BottomRight(0, 30), ShowNoAdsPopup);
    }

    void BuildWords(Node sheet)
    {
        List<string> lists = [];
        if (FoundWords.Count > 0)
            lists.Add($"Found Words:\n{string.Join(", ", FoundWords)}");
        if (FoundExtraWords.Length > 0)
            lists.Add($"Found Extra Words:\n{string.Join(", ", FoundExtraWords)}");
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
        NativeDialog.OpenDialog(
            "Like this game?", "Please rate to support future updates!", "Rate", "Later", CUtils.RateGame, cancelable: true);
    }
}
