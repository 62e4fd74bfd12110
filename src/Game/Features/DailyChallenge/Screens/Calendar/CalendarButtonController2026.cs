/*
 * Decides, whenever a day is chosen, whether the calendar offers its free buttons or a pair that
 * takes coins or an ad. OnDateSelected makes the choice and ShowPanel applies it, bringing the ad
 * offer and the coin button up to date as well. Both ways of paying go through OpenAfresh inside a
 * save transaction, and then start the puzzle with the play action. The paid mark is held by
 * DailyChallengeController, not here, and makes the free buttons show for a past day.
 */
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Features.DailyChallenge.Screens.Calendar;

/// <summary>
/// Chooses the buttons below the calendar. Today's puzzle is free, and so is a solved one and every day in the classic interface;
/// any other past day costs coins or an ad, and is then played from its start.
/// </summary>
/// <param name="traditionalPanel">The buttons of a free puzzle.</param>
/// <param name="play">Starts the chosen puzzle.</param>
sealed class CalendarButtonController2026(Node traditionalPanel, Action play) : Component
{
    public const string PastPuzzleCostKey = "dailyChallengePastPuzzleCost";

    const string Tag = "[CalendarButtonController2026]";

    Node previousDatePanel = null!;
    PushButton payCoinsButton = null!, watchAdButton = null!;

    /// <summary>Whether the chosen puzzle was paid for. Whoever goes back home from it has to pay again.</summary>
    public static bool IsPaidPastPuzzle { get => Controller.IsPaid; set => Controller.IsPaid = value; }

    static DailyChallengeController Controller => DailyChallengeController.Instance;

    protected override void OnCreated()
    {
        // The panel has to exist before the signal is heard, because ShowPanel sets its nodes.
        BuildPreviousDatePanel();
        DailyChallengeController.OnDateSelected.Add(OnDateSelected, this);
    }

    static int GetPastPuzzleCost() => QVGameManager.Instance.Configuration.Get<int>(PastPuzzleCostKey);

    void BuildPreviousDatePanel()
    {
        // Placed beside the traditional panel, under the same parent and with the same place and
        // size, so that either can stand in for the other.
        previousDatePanel = traditionalPanel.Parent!.Part("Paid buttons", Bottom(26), (1000, 150));
        payCoinsButton = previousDatePanel.Button(Skin.Violet, "Play", Left(), OnPayCoinsButtonClicked, 470, 150).Guard(TapGuard.Buying);
        payCoinsButton.Label.Node.Fill(left: 224, right: 20);
        payCoinsButton.Face.Node.Outlined($"-{GetPastPuzzleCost()}", Left(20), 60, Skin.Violet.Lip, 116);
        payCoinsButton.Face.Node.Picture("Icons/Coin", Left(136), 84);

        watchAdButton = previousDatePanel.Button(Skin.Green, "Play for Free", Right(), OnWatchAdButtonClicked, 506, 150).Guard();
        watchAdButton.Label.Node.Fill(left: 124, right: 20);
        (watchAdButton.Label.FontSize, watchAdButton.Label.MinSize) = (58, 38);
        watchAdButton.Face.Node.Sticker("Icons/Television", Left(22, up: 4), 92);
    }

    void OnDateSelected(DateTime day)
    {
        Log.Info($"{Tag} Date selected: {day.Day}/{day.Month}/{day.Year}");
        // The order matters: the classic interface is settled first and never reaches the paid
        // panel. In the new one a day is free if it is today, has a medal or is already paid for;
        // an unsolved, unpaid day of last week gets the paid buttons.
        if (!ExperimentHelper.IsUpdate2026Enabled())
            ShowPanel("legacy panel for control group", isPaid: false);
        else if (CalendarIOManager.IsToday(day) || CalendarIOManager.GetDayMedal(day) > 0 || IsPaidPastPuzzle)
            ShowPanel("variant current-date panel", isPaid: false);
        else
            ShowPanel("variant previous-date panel", isPaid: true);
    }

    void ShowPanel(string name, bool isPaid)
    {
        Log.Info($"{Tag} Showing {name}");
        (traditionalPanel.ActiveSelf, previousDatePanel.ActiveSelf) = (!isPaid, isPaid);
        // Without an ad to offer, the coin button stands alone and moves from the left to the
        // middle. The conditional picks a placement, which is then applied to the button's node.
        watchAdButton.Node.ActiveSelf = GameAdManager.Instance.OffersRewarded;
        (watchAdButton.Node.ActiveSelf ? Left() : Middle())(payCoinsButton.Node);
        // A balance equal to the cost is enough: with a cost of 100, 100 coins enable the button
        // and 99 do not.
        payCoinsButton.Interactable = CurrencyController.GetBalance() >= GetPastPuzzleCost();
    }

    void OnPayCoinsButtonClicked()
    {
        // Read again at the tap, since the button's state dates from the last ShowPanel. The old
        // balance is also kept for the analytics event after the debit.
        var (cost, balance) = (GetPastPuzzleCost(), CurrencyController.GetBalance());
        Log.Info($"{Tag} PayCoins clicked — cost={cost}, balance={balance}");
        if (balance < cost)
        {
            Log.Warning($"{Tag} Not enough coins to unlock past puzzle");
            ExperimentHelper.OpenShop();
            return;
        }

        // Debit and unlocking share one transaction, so that coins are not saved as spent without
        // the puzzle being saved as paid.
        SaveTransaction.Run(() =>
        {
            CurrencyController.DebitBalance(cost, skipAnalytics: true);
            OpenAfresh();
        });
        // The debit skipped its own analytics; this event carries the spending, as the balance
        // before it and a negative amount: 500 and -100 for a cost of 100.
        GameAnalyticsEvents.SendSearchDailyChallengeReplayWithCoins(
            Controller.GetCurrentDailyChallengeKey(), Prefs.UnlockedLevel, balance, -cost);
        Log.Info($"{Tag} Debited {cost} coins — starting daily challenge");
        Sound.Play("Coins");
        play();
    }

    void OnWatchAdButtonClicked()
    {
        Log.Info($"{Tag} WatchAd button clicked");
        if (!GameAdManager.Instance.IsRewardedLoaded)
        {
            Toast.ShowMessage("No ad is available right now.");
            return;
        }

        // Two callbacks share the work: the first unlocks the puzzle and saves, the second starts
        // it, and only if the ad was watched.
        GameAdManager.Instance.WatchRewarded(this, () => SaveTransaction.Run(OpenAfresh), isWatched =>
        {
            if (isWatched)
                OnRewardedAdCompleted();
        });
    }

    void OnRewardedAdCompleted()
    {
        Log.Info($"{Tag} Rewarded ad completed — starting daily challenge");
        GameAnalyticsEvents.SendSearchDailyChallengeReplayWithAds(
            Controller.GetCurrentDailyChallengeKey(), Prefs.UnlockedLevel, CurrencyController.GetBalance());
        play();
    }

    /// <summary>
    /// Progress is held by the controller and cached by DailyChallenge. Both have to be cleared, or
    /// the paid puzzle could resume where it was left instead of beginning afresh.
    /// </summary>
    static void OpenAfresh()
    {
        Controller.ClearCurrentDailyChallengeProgress();
        DailyChallenge.Instance.ClearCachedProgress();
        IsPaidPastPuzzle = true;
    }
}
