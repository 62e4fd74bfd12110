using Kestrane.Game.DailyChallenges;
using Kestrane.Game.Dialogs;
using Kestrane.Game.Economy;
using Kestrane.Game.Foundation;
using Kestrane.Game.WordGame.Board;
using Kestrane.Services;

namespace Kestrane.Game.WordGame.LevelEnd;

/// <summary>
/// Celebrates a won level. The next one is open as soon as this is; the coins are the player's when they go on, and also when
/// they leave the game here.
/// </summary>
[DialogSlot(DialogType.Win)]
sealed class WinDialog : Dialog
{
    const int LastOfTutorial = 19;
    const double SecondsToFly = 0.45;

    readonly bool isDailyChallenge = MainController.Instance.IsDailyChallenge;
    readonly int coins = LevelReward.Draw();
    Counter balance = null!;
    Node prize = null!;
    bool isPaid;

    // A finger that is still about the letters must not end the party.
    protected override bool ClosesWhenTouchedBeside => false;

    public override void OnAndroidBackButtonPressed() => GoOn();

    protected override void OnCreated()
    {
        if (isDailyChallenge)
            DailyChallengeController.Instance.OnDailyChallengeCompleted(deleteSavedFile: false, sendDefaultEvents: true);
        else
            UnlockNextLevel();
        Node.Get<Canvas>()!.TurnsWithWindow = true;
        ShowGround();
        var upper = WindowRect.Part("Upper", Fill());
        var lower = WindowRect.Part("Lower", Fill());
        WindowRect.Add(new GameFrame(upper, lower));

        upper.Shine(Middle(up: -160));
        upper.Title("Well done!", Top(180), 130).Node.PopIn(0.35);
        upper.Picture("Icons/Trophy", Middle(up: -160), 420).Node.PopIn(0.1);
        balance = upper.PrizeCounter(TopRight(36, 62));

        var card = lower.Card(isDailyChallenge ? "Challenge Complete" : "Level Complete", (860, 600), Top(30));
        prize = card.Plate(Plates.Inset, Top(130), (660, 130)).Node;
        prize.Picture(isDailyChallenge ? "Icons/Calendar" : "Icons/Coin", Left(205), 96);
        prize.Text(
            isDailyChallenge ? $"{DailyChallenge.GetCurrentDailyChallengeCompletedDays()}" : $"+{coins}",
            Left(305),
            76,
            Palette.Bronze,
            width: 160);
        ListWords(card);
        lower.Button(Skin.Green, "Next", Bottom(110), GoOn, 580, 190);
        WindowRect.Confetti();
    }

    protected override void OnQuit() => Pay();

    static void UnlockNextLevel()
    {
        if (Prefs.UnlockedLevel == LastOfTutorial)
            AnalyticsService.Send("Tutorial Complete");
        GameState.CurrentLevel = Prefs.UnlockedLevel += 1;
        CPlayerPrefs.Save();
    }

    static void ListWords(Node card)
    {
        var found = WordRegion.Instance.GetFoundLevelWords();
        var extra = Prefs.GetExtraWords(0, 0, MainController.Instance.StoredLevel);
        card.Text($"Found Words:\n{Enumerate(found, extra.Length == 0 ? 170 : 88)}", Top(275), 44, lines: extra.Length == 0 ? 5 : 3);
        if (extra.Length > 0)
            card.Text($"Found Extra Words:\n{Enumerate(extra, 38)}", Top(450), 44, lines: 2);
    }

    // As many words as there is room for, and the number of the others.
    static string Enumerate(IReadOnlyCollection<string> words, int letters)
    {
        var named = words.TakeWhile(word => (letters -= word.Length + 2) >= 0).ToList();
        return string.Join(", ", named) + (named.Count < words.Count ? $" +{words.Count - named.Count}" : "");
    }

    // The landscape alone lies behind the dimmed back, without board and wheel.
    void ShowGround()
    {
        var ground = MainController.Instance.Canvas.BgImage;
        Node.Part("Ground", Fill()).Add(new Image { Painting = ground.Painting, Color = ground.Color }).Node.SendToBack();
    }

    void GoOn()
    {
        if (isPaid)
            return;
        Pay();
        if (isDailyChallenge)
        {
            MainController.Instance.OnDailyChallengeComplete();
            return;
        }
        prize.FlyTo(balance, CurrencyController.GetBalance(), pieces: 6, haste: 1.6f);
        this.Schedule(SecondsToFly, MainController.Instance.LoadNextLevel);
    }

    void Pay()
    {
        if (isPaid)
            return;
        isPaid = true;
        if (!isDailyChallenge)
            CurrencyController.CreditBalance(coins, "level_end_coins");
    }
}
