/*
 * Builds the win screen in two halves, rays, title and trophy in the upper one, a card with the
 * rewards and the buttons in the lower one. The card is filled from the top down: a step takes the
 * height at which it may start and hands back the height for the next, so set bar, prize and word
 * lists follow each other without knowing one another. Build also keeps the coin counter and the
 * prize plate in fields. ClaimEffect and the gift's flight read them later, so Build has to run
 * before either.
 */
using Kestrane.Game.Core.Ads;
using Kestrane.Game.Core.Analytics;
using Kestrane.Game.Core.Economy;
using Kestrane.Game.Core.Manager;
using Kestrane.Game.Core.Progress;
using Kestrane.Game.Core.Progress.Packs;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.WordGame.LevelEnd;

/// <content>What the celebration looks like: the trophy above, what the level has brought below or beside it.</content>
sealed partial class WinDialog
{
    Counter balance = null!;
    Node prize = null!;

    /// <summary>
    /// Asked anew at every use, because whether an ad is loaded can change while the screen is
    /// open.
    /// </summary>
    static bool HasRewardedAd =>
        GameState.CurrentLevel >= QVGameManager.Instance.ShowRewardedAdLevel && GameAdManager.Instance.IsRewardedLoaded;

    void Build()
    {
        Node.Get<Canvas>()!.TurnsWithWindow = true;
        ShowGround();
        var upper = WindowRect.Part("Upper", Fill());
        var lower = WindowRect.Part("Lower", Fill());
        WindowRect.Add(new GameFrame(upper, lower));

        upper.Shine(Middle(up: -160));
        upper.Title("Well done!", Top(180), 130).Node.PopIn(0.35);
        upper.Picture("Icons/Trophy", Middle(up: -160), 420).Node.PopIn(0.1);
        balance = upper.PrizeCounter(TopRight(36, 62));
        upper.RoundButton("Icons/Star", TopLeft(36, 60), ShowRateDialog);
        if (!IsNew && QVGameManager.Instance.ShowAds)
            upper.RoundButton("Icons/Television", TopLeft(160, 60), ShowNoAdsPopup).Node.Picture("Icons/Prohibited", BottomRight(), 50);

        // The first row starts 125 below the card's top. Without a set bar the prize stands there,
        // with one it moves down by 95.
        var top = 125f;
        var card = lower.Card(IsDailyChallenge ? "Challenge Complete" : "Level Complete", (860, IsNew ? 710 : 620), Top());
        if (IsNew && !IsDailyChallenge)
            top = UpdatePackProgressUI(card, top);
        top = AddPrize(card, top);
        ListWords(card, top);
        AddButtons(lower);
        WindowRect.Confetti();
    }

    // The landscape alone lies behind the dimmed back, without board and wheel.
    void ShowGround()
    {
        if (Controller?.Canvas.BgImage is { } ground)
            Node.Part("Ground", Fill()).Add(new Image { Painting = ground.Painting, Color = ground.Color }).Node.SendToBack();
    }

    // The set that the level belongs to: with its last one it is seen full, and what it has paid.
    float UpdatePackProgressUI(Node card, float top)
    {
        // The set is looked up for the level before the current one, and a level outside every set
        // leaves the height as it was.
        var level = GameState.CurrentLevel - 1;
        if (PackConfig.GetPackForLevel(level) is not { } pack)
            return top;
        // Counts the won level itself. In a set of 10 that starts at 11, level 13 gives 13 - 11 +
        // 1 = 3, shown as "3/10", and the bar moves from 0.2 to 0.3.
        var won = level - pack.StartLevelNumber + 1;
        card.Text($"Set {pack.Index + 1}", TopLeft(50, top), 52, width: 230);
        card.ProgressBar(TopLeft(290, top), 420, (won - 1f) / pack.LevelCount, $"{won}/{pack.LevelCount}", onCard: true)
            .MoveTo((float)won / pack.LevelCount).Delay(0.6);
        var gift = card.Picture("Icons/Gift", TopRight(40, top - 36), 104).Node;
        if (won == pack.LevelCount)
        {
            gift.Plate(Plate.Flat(Palette.DeepNight), Bottom(-18), (120, 50)).Node
                .Text($"+{PackManager.GetPackCompletionReward()}", Fill(), 36, Palette.White);
            // The balance read here is taken to hold the set's reward already. The counter is put
            // back by that amount, so that the flying gift has something to count up to.
            balance.Set(CurrencyController.GetBalance() - PackManager.GetPackCompletionReward());
            gift.PopIn(1).Then(() =>
            {
                gift.Glitter();
                gift.FlyTo(balance, CurrencyController.GetBalance());
            });
        }
        return top + 95;
    }

    /// <summary>
    /// Shows a puzzle's own note if there is a puzzle, otherwise the coins. The returned height is
    /// the plate's 120 and a gap of 15.
    /// </summary>
    float AddPrize(Node card, float top)
    {
        prize = card.Plate(Plates.Inset, Top(top), (760, 120)).Node;
        if (puzzle is not null)
        {
            prize.Picture("Icons/MedalGold", Left(30), 90);
            prize.Text(puzzle.WinNote, at => at.Fill(left: 130, right: 30), 60);
        }
        else
        {
            prize.Picture("Icons/Coin", Left(255), 90);
            prize.Text($"+{coinsToReward}", Left(355), 72, Palette.Bronze, width: 160);
        }
        return top + 135;
    }

    /// <summary>
    /// Without a word region nothing is listed and the rest of the card stays empty.
    /// </summary>
    static void ListWords(Node card, float top)
    {
        if (!WordRegion.Available)
            return;
        var found = WordRegion.Instance.GetFoundLevelWords();
        var extra = Prefs.GetExtraWords(0, 0, MainController.Instance.StoredLevel);
        // A line takes 44 * 1.3 = 57.2. On a card 620 high with the list at 260, 340 / 57.2 gives
        // 5 whole lines. Extra words take two of them, for their heading and one row, which leaves
        // 3.
        var lines = (int)((card.Height - top - 20) / (44 * 1.3f)) - (extra.Length > 0 ? 2 : 0);
        // One line goes to the heading, so 3 lines leave two rows of about 42 letters for the
        // words.
        card.Text($"Found Words:\n{Enumerate(found, 42 * (lines - 1))}", Top(top), 44, lines: lines);
        if (extra.Length > 0)
            card.Text($"Found Extra Words:\n{Enumerate(extra, 38)}", Top(top + 44 * 1.3f * lines), 44, lines: 2);
    }

    // As many words as there is room for, and the number of the others.
    static string Enumerate(IReadOnlyCollection<string> words, int letters)
    {
        // The lambda uses up the letter budget as it runs, so the list must be made just once,
        // here. Each word costs its length and 2 for the comma and space. With 20 letters and
        // words of 5, 6 and 7, the budget falls to 13, then 5, then -4: two are named and " +1"
        // follows.
        var named = words.TakeWhile(word => (letters -= word.Length + 2) >= 0).ToList();
        return string.Join(", ", named) + (named.Count < words.Count ? $" +{words.Count - named.Count}" : "");
    }

    /// <summary>
    /// Without an ad to offer, one wide button stands in the middle. Otherwise two narrower ones
    /// share the row, 220 to either side of it.
    /// </summary>
    void AddButtons(Node lower)
    {
        if (IsDailyChallenge || !HasRewardedAd)
        {
            lower.Button(Skin.Green, "Next", Bottom(60), NextClick, 580, 190);
            return;
        }
        var rewarded = lower.Button(Skin.Gold, $"+{RewardedCoinsToReward}", Bottom(60, right: -220), RewardedClick, 410, 190);
        rewarded.Node.Name = "Watch an ad";
        rewarded.Face.Node.Picture("Icons/Television", Left(36), 120);
        rewarded.Label.Node.Fill(left: 150);
        lower.Button(Skin.Green, "Next", Bottom(60, right: 220), NextClick, 410, 190);
    }

    static void ShowRateDialog()
    {
        GameAnalyticsEvents.SendPushOpened("rate_me", "view");
        NativeDialog.OpenDialog("Like this game?", "Please rate to support future updates!", "Rate", "Later", CUtils.RateGame, cancelable: true);
    }

    // The offer comes with the next level.
    void ShowNoAdsPopup()
    {
        NextClick();
        Prefs.ShowNoAdsDialog = true;
    }

    /// <summary>
    /// Reads the balance at the moment of the call, so the payment has to be booked before this
    /// runs.
    /// </summary>
    void ClaimEffect() => prize.FlyTo(balance, CurrencyController.GetBalance(), pieces: 6, haste: 1.6f);
}
