/*
 * Plays days in the game with a clock that is wrong for a while, and counts how far each reward,
 * lasting benefit and streak strays from what an honest clock would give. AssertRight runs every
 * clock through Play, which moves the clock from visit to visit and keeps one balance per thing:
 * above zero is too much, below zero is too little. A balance beyond one either way is a fault.
 * The clocks of a test share one stage and follow each other on it, so the player's state carries
 * over and amounts are compared with earlier ones, not with zero.
 */
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Lives;
using Kestrane.Game.Core.Player.Powerups;
using Kestrane.Game.Core.Player.Profile;
using Kestrane.Game.Features.DailyChallenge;
using Kestrane.Game.Features.DailyCheckIn;
using Kestrane.Game.Features.Events.Cards;
using Kestrane.Game.Features.Events.Cup;
using Kestrane.Game.Features.Events.SeasonPass;
using Kestrane.Game.Features.Events.SurvivalRun;
using Kestrane.Game.Features.Rush;
using Kestrane.Game.Features.Shop;
using Kestrane.Services.Messaging;
using Kestrane.Services.Purchases;

namespace Kestrane.Game.Tests.App;

/// <summary>One table of clocks for whatever lasts or comes again.</summary>
public class WrongClockTests
{
    /// <summary>
    /// Days count from 0, so the days 0 to 2 have a right clock.
    /// </summary>
    const int FirstWrongDay = 3;
    const int Days = 10;
    /// <summary>
    /// Offsets are fractions of a day, as the clocks below are given in days.
    /// </summary>
    const double Second = 1 / 86400.0;
    const double TenMinutes = 1 / 144.0;

    /// <summary>
    /// Members of a JSON object without the braces around them.
    /// </summary>
    const string Rush =
        """
        "Update2026V1": 0, "rushMode": { "enabled": true, "durationSec": 600, "timeWindowSec": 3600, "intervalSec": 72000 }
        """;

    /// <summary>
    /// By how many days the clock is ahead at each visit, day by day from the first wrong one on. Without a visit the player is away.
    /// </summary>
    static readonly double[][][] clocks =
    [
        [[0, -Second, 0]], [[0, -TenMinutes, TenMinutes, -TenMinutes, 0]],
        [[-3, 0]], [[-9, 0]], [[-30, 0]], [[3, 0]], [[9, 0]], [[30, 0]],
        [[-3], [-3], [-3]], [[-9], [-9], [-9]], [[-30], [-30], [-30]],
        [[3], [3], [3]], [[9], [9], [9]], [[30], [30], [30]],
        [[9, -9, 0]], [[-9, 9, 0]], [[-9, -3, 0]], [[3, 30, 0]],
        [[9], [-9]], [[-9], [9]], [[3], [-3]], [[3], [30]],
        [[-3], [-9]], [[-9], [-3]], [[-3, -9, 0]],
        [[9], [], [], []], [[], [], [], [-9]],
    ];

    /// <summary>What is there for some days after its beginning.</summary>
    static readonly (string Name, int Days, Func<bool> IsThere)[] lasting =
    [
        ("VIP", 7, () => ShopManager2026.IsSubscriptionActive),
        ("free boosters", 3, () => HintUndoBalanceManager.Instance.IsUnlimited(PowerupType.HeadStart)),
        ("unlimited lives", 3, () => LifeManager.Instance.UnlimitedLives),
        ("a reminder for tomorrow", int.MaxValue, () => NotificationCenter.Planned.Any(
            reminder => reminder.Due > GameTime.UtcNow && reminder.Due < GameTime.UtcNow.AddDays(1.5))),
    ];

    /// <summary>What the player can have once a day.</summary>
    static readonly (string Name, Func<bool> Take)[] daily = [("a gift", DailyCheckInManager.ClaimReward), ("a cup", TakeCup)];

    /// <summary>What begins anew with each period of the calendar, and is kept until then. Without a name there is none.</summary>
    static readonly (string Name, Func<string> Period, Func<int> Earned, Action Earn)[] kept =
    [
        ("the season", () => BattlePassUserData.CurrentSeasonId, () => BattlePassManager.TotalPoints,
            () => BattlePassManager.AddPoints(5, PointSource.Debug)),
        ("the album", () => StampCollectionUserData.CurrentSeasonId, () => StampCollectionUserData.UniqueCardsCollected, EarnCard),
        ("the run", () => SurvivalRunManager.Config!.IsEventActive() ? SurvivalRunUserData.CurrentEventId : "",
            () => SurvivalRunManager.CurrentLevel, WinLevelOfRun),
    ];

    /// <summary>
    /// Plays with all the lasting, daily and kept things, and adds the VIP bonuses and the streak
    /// to the balance.
    /// </summary>
    [Fact]
    public void A_clock_that_is_right_again_has_cost_and_earned_a_day_at_most()
    {
        using var stage = WordStage.Start(level: 40, atHome: true);
        DailyCheckInManager.Initialize();
        AssertRight(stage, (clock, begun) => Play2026(stage, clock, begun));
    }

    /// <summary>
    /// Has a test of its own because the rush needs its own configuration and is the only thing
    /// counted here.
    /// </summary>
    [Fact]
    public void A_clock_that_is_right_again_has_cost_and_earned_a_rush_at_most()
    {
        using var stage = WordStage.Start(level: 40, configuration: Rush);
        AssertRight(stage, (clock, begun) => Play(stage, clock, begun, _ => stage.Frames(2), [], [("a rush", TakeRush)], []));
    }

    /// <summary>
    /// Tries each clock with things begun on day 1, before it goes wrong, and on day 3, the first
    /// wrong day. The second needs a visit on each day that the clock lists, so [[9], [], [], []]
    /// is played from day 1 only.
    /// </summary>
    static void AssertRight(Stage stage, Func<double[][], int, Dictionary<string, int>> play)
    {
        stage.FrameSeconds = 1.1;
        PopupQueue.AllowOnly();
        // A line may read "-3 0 days ahead, begun on day 1: a gift +2". The five decimals keep a
        // second visible, as -0.00001.
        string[] faults = [..
            from clock in clocks
            from begun in (int[])[FirstWrongDay - 2, FirstWrongDay]
            where begun < FirstWrongDay || clock.All(visits => visits.Length > 0)
            from thing in play(clock, begun)
            where Math.Abs(thing.Value) > 1
            select $"{string.Join(" then ", clock.Select(visits => string.Join(" ", visits.Select(ahead => $"{ahead:0.#####}"))))} "
                + $"days ahead, begun on day {begun}: {thing.Key} {thing.Value:+0;-0}"];
        Assert.True(faults.Length == 0, string.Join('\n', faults));
    }

    /// <summary>
    /// Adds to the balance of Play two counters that the game keeps by itself, which can be judged
    /// only when all days are over.
    /// </summary>
    static Dictionary<string, int> Play2026(Stage stage, double[][] clock, int begun)
    {
        // Read before playing, because the counter runs on from one clock to the next.
        var bonuses = UserInfo.Instance.VipDaysCompleted;
        var late = Play(stage, clock, begun, isFirst => Visit(stage, isFirst), lasting, daily, kept);
        var days = Enumerable.Range(begun, Days).Select(day => VisitsOn(day, clock).Length > 0).ToList();
        // A bonus is due for each of the first seven days on which the player came.
        late["VIP's bonuses"] = UserInfo.Instance.VipDaysCompleted - bonuses - days.Take(7).Count(isHere => isHere);
        // The streak should span the days since the last absence. For [[], [], [], [-9]] begun on
        // day 1, the player is away at the indexes 2 to 4, so 10 - 1 - 4 = 5 days are due. Without
        // an absence LastIndexOf gives -1, and all 10 are due.
        late["the streak"] =
            DailyChallengeController.Instance.GetDailyChallengeWinStreak() - (Days - 1 - days.LastIndexOf(false));
        return late;
    }

    /// <returns>On how many days each thing was there too often.</returns>
    static Dictionary<string, int> Play(
        Stage stage,
        double[][] clock,
        int begun,
        Action<bool> visited,
        (string Name, int Days, Func<bool> IsThere)[] lasting,
        (string Name, Func<bool> Take)[] daily,
        (string Name, Func<string> Period, Func<int> Earned, Action Earn)[] kept)
    {
        // Noon, so that the small offsets stay within the same UTC day. The 50 days put the start
        // behind every time that the clock before it has shown, as none is more than 30 days
        // ahead.
        var start = new DateTimeOffset(stage.Clock.GetUtcNow().Date.AddDays(50.5), TimeSpan.Zero);
        var late = new Dictionary<string, int>();
        // What the player had at the end of the latest visit, by thing and period.
        var earned = new Dictionary<(string, string), int>();
        for (var day = 0; day < begun + Days; day++)
        {
            var visits = VisitsOn(day, clock);
            for (var visit = 0; visit < visits.Length; visit++)
            {
                // Each day's visit comes ten minutes later than the day before's, so that spans of
                // whole days have clearly run out. What is begun at 12:10 on day 1 for three days
                // is looked at on day 4 at 12:40.
                stage.Clock.SetDate(start.AddDays(day + TenMinutes * day + visits[visit]));
                stage.Frames();
                // Before the beginning only the clock moves on.
                if (day < begun)
                    continue;
                visited(day == begun && visit == 0);
                var isRight = visits[visit] == 0;
                // Lasting things are judged only while the clock is right. One that is there too
                // long adds 1, one that is missing too early takes 1 away.
                foreach (var (name, days, isThere) in isRight ? lasting : [])
                    Count(name, (isThere() ? 1 : 0) - (day - begun < days ? 1 : 0));
                // One is due at the first visit of a day and none at the others, so a second gift
                // on the same day adds 1 and a refused first one takes 1 away.
                foreach (var (name, take) in daily)
                    Count(name, (take() ? 1 : 0) - (visit == 0 ? 1 : 0));
                foreach (var (name, period, amount, earn) in kept.Where(thing => thing.Period() != ""))
                {
                    var before = amount();
                    // Counts what has been lost or gained since the last visit in the same period.
                    // A period that is met for the first time is compared with itself and counts
                    // 0.
                    Count(name, before - earned.GetValueOrDefault((name, period()), before));
                    if (visit == 0)
                        earn();
                    earned[(name, period())] = amount();
                    // At the first visit of a day with a right clock, earning must have an effect;
                    // otherwise the day counts as lost.
                    Count(name, isRight && visit == 0 && amount() == before ? -1 : 0);
                }
            }
        }

        return late;

        void Count(string name, int days) => late[name] = late.GetValueOrDefault(name) + days;
    }

    /// <summary>
    /// Before the first wrong day and after the last listed one there is a single visit with a
    /// right clock. An empty array is a day away, which differs from a day that is not listed:
    /// [[9], [], [], []] has no visit on the days 4 to 6 and a right one from day 7 on.
    /// </summary>
    static double[] VisitsOn(int day, double[][] clock) =>
        day < FirstWrongDay ? [0] : clock.ElementAtOrDefault(day - FirstWrongDay) ?? [0];

    /// <summary>
    /// The first visit begins the lasting things; this one and all later ones complete the daily
    /// challenge, on which the streak rests.
    /// </summary>
    static void Visit(Stage stage, bool isFirst)
    {
        if (isFirst)
        {
            var taking = StoreService.Take(ShopConfig.Vip.ProductId, GameTime.UtcNow);
            // The purchase is completed by running the stage, so Result is read only after that
            // and does not block.
            stage.Until(() => taking.IsCompleted);
            ReceiptDesk.Instance.Deliver(taking.Result);
            // Both grants last three days, given in minutes here and in seconds below, and must
            // agree with the 3 in the table of lasting things.
            LifeManager.Instance.GrantUnlimitedLives(minutes: 3 * 24 * 60);
            HintUndoBalanceManager.Instance.ActivateUnlimited(PowerupType.HeadStart, durationSeconds: 3 * 24 * 3600);
        }
        DailyChallengeController.Instance.CheckForTodaysDailyChallenge();
        DailyChallengeController.Instance.OnDailyChallengeCompleted(deleteSavedFile: false, sendDefaultEvents: false);
    }

    /// <summary>
    /// Hands out the prize of a cup that is still open, then starts a new one if the controller is
    /// back at NotStarted. The result tells whether a new cup could be had.
    /// </summary>
    static bool TakeCup()
    {
        CupModeController.Instance.Step();
        CupModeUserData.GrantPrize();
        CupModeController.Instance.Step();
        if (CupModeUserData.CurrentState != CupModeState.NotStarted)
            return false;
        CupModeUserData.StartCup(CupModeController.Config);
        return true;
    }

    /// <summary>
    /// Collects the reward of the last rush first, then starts another if its window has opened.
    /// </summary>
    static bool TakeRush()
    {
        QVRushModeController.CollectReward();
        if (!QVRushModeController.Instance.HasRushModeWindowCountdownStarted)
            return false;
        QVRushModeController.Instance.StartRushMode();
        return true;
    }

    /// <summary>
    /// Picks a card that the player lacks, so that the number of unique cards grows by one. First
    /// throws if the album is full.
    /// </summary>
    static void EarnCard() => StampCollectionUserData.AddCard(
        StampCollectionManager.AlbumDefinition!.Cards.First(card => !StampCollectionUserData.HasCard(card.cardId)).cardId, 0);

    /// <summary>
    /// A level can be won only in a run that has started, so the first win of a run starts it.
    /// </summary>
    static void WinLevelOfRun()
    {
        if (SurvivalRunUserData.State == SurvivalRunState.NotStarted)
            SurvivalRunOptions.StartRun();
        SurvivalRunOptions.WinLevel();
    }
}
