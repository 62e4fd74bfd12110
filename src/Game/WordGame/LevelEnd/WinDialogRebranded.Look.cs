using System.Numerics;
using Kestrane.Game.Core.Economy;
using Kestrane.Game.Core.LiveEvents.Screens;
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

    static readonly FramedPanel prizeLook = new(0xFF4A2FA0, 0xFF2C1670) { RaysAt = new(0.38f, 0.5f), RimWidth = 6 };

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
        var hero = page.Part("Hero", Top(), (960, 640));
        hero.Shine(Middle(up: -90));
        var title = hero.Ribbon(EventTheme.Crimson, Headline, Top(20), 840, 170).Node.Parent!;
        title.Scale = Vector2.Zero;
        title.After(0.2, () => title.PopIn());
        trophy = hero.Part("Trophy", Middle(up: -100), (420, 420));
        trophy.Picture("LevelEnd/Laurels", Middle(up: -6), 760);
        trophy.Sticker("Icons/Trophy", Middle(), 400);
        trophy.Scale = Vector2.Zero;
        return hero;
    }

    Node BuildCard(Node page)
    {
        const float inner = CardWidth - 2 * Margin;
        var card = page.Card("", (CardWidth, 0), Top());
        var top = 40f;
        if (Is2026 && Puzzle is null && PackConfig.GetPackForLevel(GameState.CurrentLevel - 1) is { } set)
        {
            var won = GameState.CurrentLevel - set.StartLevelNumber;
            pack = card.Part("Set", Top(top), (inner, PackProgressPanel.Height)).Add(new PackProgressPanel(set, won));
            top += PackProgressPanel.Height;
        }
        prize = BuildPrize(card.Framed(prizeLook, Top(top + 12), (inner, 140)).Node);
        top += 188;

        words = card.Part("Found words", Top(top), (inner, 0));
        WordChips.Fill(words, FoundWords, FoundExtraWords, MostRowsOfWords);
        Buttons.Pressable(words, words, OpenFoundWordsPanel);
        foreach (var (place, chip) in words.Children.Index())
            chip.PopIn(0.15 + place * 0.03);
        card.Size = new(CardWidth, top + words.Height + 36);
        return card;
    }

    Node BuildPrize(Node plate)
    {
        if (Puzzle is not null)
        {
            plate.Text(Puzzle.WinNote, at => at.Fill(left: 140, right: 40), 60, Palette.White);
            return plate.Picture("Icons/MedalGold", Left(34), 100).Node;
        }
        plate.Title($"+{CoinsToReward}", Middle(right: 90), 96, Palette.Umber, width: 240).Color = Skin.Gold.Top;
        return plate.Picture("UI/coins_2", Middle(right: -100, up: 6), 160).Node;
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
