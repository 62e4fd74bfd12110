using Kestrane.Game.Core.Ads;
using Kestrane.Game.Core.Analytics;
using Kestrane.Game.Core.Economy;
using Kestrane.Game.Core.Manager;
using Kestrane.Game.Core.Progress;

namespace Kestrane.Game.WordGame.LevelEnd;

/// <summary>The level-complete dialog of the classic look: one plain card.</summary>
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
        if (!TryAskForRating())
            GameAdManager.Instance.ShowLoadedInterstitials();
    }

    protected override void ClaimEffect() => prize.FlyTo(balance, CurrencyController.GetBalance(), pieces: 6, haste: 2);

    void Build()
    {
        Node.Get<Canvas>()!.TurnsWithWindow = true;
        balance = WindowRect.PrizeCounter(TopRight(36, 62));
        var card = WindowRect.Card(Headline, (920, 1020));
        WindowRect.Add(new CardFit(card, card.Size, Parts.RibbonRise));
        card.GetBelow<Label>()!.Node.PopIn(0.35);
        prize = card.Plate(Plates.Inset, Top(140), (820, 120)).Node;
        prize.Picture(Puzzle?.WinPicture ?? "Icons/Coin", Left(30), 90);
        prize.Text(Puzzle?.WinNote ?? $"+{CoinsToReward}", at => at.Fill(left: 130, right: 130), 64, Palette.Bronze);
        if (FoundWords.Count > 0)
            card.Text($"Found Words:\n{string.Join(", ", FoundWords)}", Top(275), 42, lines: 4).MinSize = 24;
        if (FoundExtraWords.Length > 0)
            card.Text($"Found Extra Words:\n{string.Join(", ", FoundExtraWords)}", Top(495), 42, lines: 3).MinSize = 24;
        BuildButtons(card);
    }

    void BuildButtons(Node card)
    {
        card.WinButtons(Bottom(136), NextClick, HasRewardedAd ? new(RewardedCoinsToReward, CoinsToReward, RewardedClick) : null);
        card.RoundButton("Icons/Star", Bottom(24, right: -130), ShowRateDialog, 96);
        card.RoundButton("Icons/Chart", Bottom(24), LeaderboardClick, 96);
        if (Puzzle is null && QVGameManager.Instance.ShowAds)
            card.NoAdsButton(Bottom(24, right: 130), ShowNoAdsPopup);
    }

    static void ShowRateDialog()
    {
        GameAnalyticsEvents.SendPushOpened("rate_me", "view");
        NativeDialog.OpenDialog(
            "Like this game?", "Please rate to support future updates!", "Rate", "Later", CUtils.RateGame, cancelable: true);
    }
}
