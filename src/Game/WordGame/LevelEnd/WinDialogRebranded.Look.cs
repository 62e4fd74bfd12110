using System.Numerics;
using Kestrane.Game.Core.Economy;
using Kestrane.Game.Core.Manager;
using Kestrane.Game.Core.Progress;
using Kestrane.Game.Core.Progress.Packs;

namespace Kestrane.Game.WordGame.LevelEnd;

/// <content>
/// What the screen looks like: title and trophy, a card with what the level has brought, the features, the way on.
/// </content>
sealed partial class WinDialogRebranded
{
    const float CardWidth = 920;
    const float Margin = 44;
    const int MostRowsOfWords = 3;

    Counter balance = null!;
    Node trophy = null!;
    Node prize = null!;
    Node words = null!;
    PackProgressPanel? pack;
    ShareRow shareRow = null!;

    void Build()
    {
        Node.Get<Canvas>()!.TurnsWithWindow = true;
        var page = WindowRect.Part("Page", Fill());
        var hero = BuildHero(page);
        var card = BuildCard(page);
        shareRow = page.Part("Shares", Top()).Add(new ShareRow(shares));
        shareRow.Node.ActiveSelf = shares.Count > 0;
        var buttons = page.WinButtons(Top(), NextClick, Offer(RewardedClick));
        page.Add(new WinLayout(hero, card, shareRow.Node, buttons));
        BuildTopBar();
        WindowRect.Confetti();
    }

    void BuildTopBar()
    {
        balance = WindowRect.PrizeCounter(TopRight(36, 40));
        balance.Set(CurrencyController.GetBalance() - packRewardCoins); // The gift's coins are seen to arrive.
        WindowRect.RoundButton("Icons/Star", TopLeft(36, 40), ShowRateDialog);
        if (Is2026)
            return;
        WindowRect.RoundButton("Icons/Chart", TopLeft(160, 40), LeaderboardClick);
        if (Puzzle is null && QVGameManager.Instance.ShowAds)
            WindowRect.NoAdsButton(TopLeft(284, 40), ShowNoAdsPopup);
    }

    Node BuildHero(Node page)
    {
        var hero = page.Part("Hero", Top(), (960, 560));
        hero.Shine(Middle(up: -80));
        var title = hero.Title(Headline, Top(), 118).Node;
        title.Scale = Vector2.Zero;
        title.After(0.2, () => title.PopIn());
        trophy = hero.Picture("Icons/Trophy", Middle(up: -80), 390).Node;
        trophy.Scale = Vector2.Zero;
        return hero;
    }

    Node BuildCard(Node page)
    {
        const float inner = CardWidth - 2 * Margin;
        var card = page.Card("", (CardWidth, 0), Top());
        var top = 32f;
        if (Is2026 && Puzzle is null && PackConfig.GetPackForLevel(GameState.CurrentLevel - 1) is { } set)
        {
            var won = GameState.CurrentLevel - set.StartLevelNumber;
            pack = card.Part("Set", Top(top), (inner, PackProgressPanel.Height)).Add(new PackProgressPanel(set, won));
            top += PackProgressPanel.Height;
        }
        prize = BuildPrize(card.Plate(Plates.Inset, Top(top + 12), (inner, 130)).Node);
        top += 166;

        words = card.Part("Found words", Top(top), (inner, 0));
        WordChips.Fill(words, FoundWords, FoundExtraWords, MostRowsOfWords);
        Buttons.Pressable(words, words, OpenFoundWordsPanel);
        foreach (var (place, chip) in words.Children.Index())
            chip.PopIn(0.15 + place * 0.03);
        card.Size = new(CardWidth, top + words.Height + 32);
        return card;
    }

    Node BuildPrize(Node plate)
    {
        if (Puzzle is not null)
        {
            plate.Text(Puzzle.WinNote, at => at.Fill(left: 140, right: 40), 60);
            return plate.Picture("Icons/MedalGold", Left(34), 100).Node;
        }
        plate.Heading($"+{CoinsToReward}", Middle(right: 60), 88, Palette.Bronze, width: 220);
        return plate.Picture("Icons/Coin", Middle(right: -90), 100).Node;
    }

    WinButtonBuilders.AdOffer? Offer(Action watch) => HasRewardedAd ? new(RewardedCoinsToReward, CoinsToReward, watch) : null;

    void OpenFoundWordsPanel()
    {
        if (!IsLeaving)
        {
            new FoundWordsPopUp(FoundWords, FoundExtraWords, (part, close) =>
                part.WinButtons(Middle(), close + NextClick, Offer(close + RewardedClick))).Open();
        }
    }
}
