/*
 * Rebuilds the buttons whenever a date is selected: a coins-or-ad pair, "Check" or "Play". Both
 * paid routes end in PlayFromTheStart, which wipes the day's progress, sets the paid flag and runs
 * the play action of the owner. The selected day itself is held by DailyChallengeController, which
 * is also asked for the key that goes into the analytics.
 */
using Kestrane.Game.Core.Ads;
using Kestrane.Game.Core.Analytics;
using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.Economy;
using Kestrane.Game.Core.Manager;
using Kestrane.Game.Core.Progress;

namespace Kestrane.Game.Features.DailyChallenge.Screens;

/// <summary>
/// The buttons below the calendar. Today's puzzle is free, and so is every day in the classic interface; otherwise a past day
/// costs coins or an ad, and is then played from its start.
/// </summary>
sealed class CalendarButtonController2026(Action play, Action check) : Component
{
    public const string PastPuzzleCostKey = "dailyChallengePastPuzzleCost";

    static readonly PerGame<bool> isPaidPastPuzzle = new(() => false);

    /// <summary>Whether the puzzle on the game screen is one that was paid for. Whoever leaves it has to pay again.</summary>
    public static bool IsPaidPastPuzzle { get => isPaidPastPuzzle.Value; set => isPaidPastPuzzle.Value = value; }

    static DailyChallengeController Controller => DailyChallengeController.Instance;

    static int GetPastPuzzleCost() => QVGameManager.Instance.Configuration.Get<int>(PastPuzzleCostKey);

    /// <summary>
    /// No button stands here until a date is selected, so this has to be subscribed before the
    /// screen picks its opening day.
    /// </summary>
    protected override void OnCreated() => DailyChallengeController.OnDateSelected.Add(RefreshButtons, this);

    void RefreshButtons(DateTime day)
    {
        Node.DestroyChildren();
        // Asked before the medal, so a past day that is already won still shows the paid pair in
        // the 2026 interface, and "Check" is left there for today alone.
        if (ExperimentHelper.IsUpdate2026Enabled() && !CalendarIOManager.IsToday(day))
            ShowVariantPreviousDatePanel();
        else if (CalendarIOManager.GetDayMedal(day) > 0)
            Node.Button(Skin.Violet, "Check", Middle(), check, 620, 150);
        else
            Node.Button(Skin.Gold, "Play", Middle(), play, 620, 150);
    }

    void ShowVariantPreviousDatePanel()
    {
        var cost = GetPastPuzzleCost();
        var pay = Node.Button(Skin.Violet, "Play", Left(), OnPayCoinsButtonClicked, 470, 150);
        pay.Label.Node.Fill(left: 224, right: 20);
        pay.Face.Node.Outlined($"-{cost}", Left(20), 60, Skin.Violet.Lip, 116);
        pay.Face.Node.Picture("Icons/Coin", Left(136), 84);
        // Worked out once, as the buttons are built: a balance equal to the cost is enough. The
        // press itself is decided by DebitBalance.
        pay.Interactable = CurrencyController.GetBalance() >= cost;

        var watch = Node.Button(Skin.Green, "Play for Free", Right(), OnWatchAdButtonClicked, 506, 150);
        watch.Label.Node.Fill(left: 124, right: 20);
        (watch.Label.FontSize, watch.Label.MinSize) = (58, 38);
        watch.Face.Node.Picture("Icons/Television", Left(22, up: 4), 96);
    }

    void OnPayCoinsButtonClicked()
    {
        // The balance is read before the debit, so the event reports what the player had: with 500
        // coins and a cost of 100 it sends 500 and -100.
        var (cost, balance) = (GetPastPuzzleCost(), CurrencyController.GetBalance());
        if (!CurrencyController.DebitBalance(cost, skipAnalytics: true))
        {
            Log.Warning("[CalendarButtonController2026] Not enough coins to unlock past puzzle");
            ExperimentHelper.OpenShop();
            return;
        }

        GameAnalyticsEvents.SendSearchDailyChallengeReplayWithCoins(
            Controller.GetCurrentDailyChallengeKey(), Prefs.UnlockedLevel, balance, -cost);
        PlayFromTheStart();
    }

    void OnWatchAdButtonClicked()
    {
        if (GameAdManager.Instance.IsRewardedLoaded)
            GameAdManager.Instance.WatchRewarded(this, OnRewardedAdEnded);
        else
            Toast.ShowMessage("No ad is ready right now.");
    }

    void OnRewardedAdEnded(bool isWatched)
    {
        // An ad that was not watched to its reward changes nothing: no event is sent and the
        // progress stays.
        if (!isWatched)
            return;

        GameAnalyticsEvents.SendSearchDailyChallengeReplayWithAds(
            Controller.GetCurrentDailyChallengeKey(), Prefs.UnlockedLevel, CurrencyController.GetBalance());
        PlayFromTheStart();
    }

    void PlayFromTheStart()
    {
        // Stored progress and the cached copy both have to go, or the puzzle could resume half
        // solved. The play action comes last because it closes the calendar and hands over to the
        // controller, by when the flag must be set.
        Controller.ClearCurrentDailyChallengeProgress();
        DailyChallenge.Instance.ClearCachedProgress();
        IsPaidPastPuzzle = true;
        play();
    }
}
