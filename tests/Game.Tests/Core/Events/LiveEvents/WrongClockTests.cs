/*
 * Plays through many days with a device clock that is wrong for a while, and counts how far timed
 * goods and daily rewards end up from what a correct clock gives. The test combines each row of
 * clocks with two beginning days; Play sets the clock visit by visit, Begin hands out the goods,
 * and the table of things is asked what is there. Plays share one stage and follow each other in
 * time, so the order within a visit and the gap between plays matter.
 */
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Player.Lives;
using Kestrane.Game.Core.Player.Powerups;
using Kestrane.Game.Core.Player.Profile;
using Kestrane.Game.Features.DailyChallenge;
using Kestrane.Game.Features.DailyCheckIn;
using Kestrane.Game.Features.Events.Cup;
using Kestrane.Game.Features.Shop;

namespace Kestrane.Game.Tests.Core.Events.LiveEvents;

/// <summary>One table of clocks for whatever lasts or comes again.</summary>
public class WrongClockTests
{
    const int FirstWrongDay = 3;
    const int Days = 10;
    /// <summary>
    /// 71 hours, an hour short of three days: still running on the third day's visit, after about
    /// 48 hours, and over on the fourth, after about 72.
    /// </summary>
    const int FreeHours = 3 * 24 - 1;

    /// <summary>By how many days the clock is ahead at visits on one day, or on days after each other.</summary>
    static readonly (bool IsDaily, int[] Ahead)[] clocks =
    [
        (false, [-3]), (false, [-9]), (false, [-30]), (false, [3]), (false, [9]), (false, [30]),
        (true, [-3, -3, -3]), (true, [-9, -9, -9]), (true, [-30, -30, -30]),
        (true, [3, 3, 3]), (true, [9, 9, 9]), (true, [30, 30, 30]),
        (false, [9, -9]), (false, [-9, 9]), (false, [-9, -3]), (false, [3, 30]),
    ];

    /// <summary>What is there for some days after its beginning.</summary>
    static readonly (string Name, int From, int To, Func<bool> IsThere)[] things =
    [
        ("VIP", 0, 7, () => ShopManager2026.IsSubscriptionActive),
        ("free boosters", 0, 3, () => HintUndoBalanceManager.Instance.IsUnlimited(PowerupType.HeadStart)),
        ("unlimited lives", 0, 3, () => LifeManager.Instance.UnlimitedLives),
        ("a gift", 1, Days, DailyCheckInManager.ClaimReward),
        ("a cup", 0, Days, StartCup),
    ];

    [Fact]
    public void A_clock_that_is_right_again_has_cost_and_earned_a_day_at_most()
    {
        using var stage = WordStage.Start(level: 40, atHome: true);
        stage.FrameSeconds = 0.1;
        // The query runs only inside Assert.Empty. A play begins either two days before the clock
        // goes wrong or on that very day.
        var faults =
            from clock in clocks
            from begun in (int[])[FirstWrongDay - 2, FirstWrongDay]
            from fault in Play(stage, clock.IsDaily, clock.Ahead, begun)
            select $"{string.Join(", ", clock.Ahead)} days ahead, begun on day {begun}: {fault}";

        Assert.Empty(faults);
    }

    static IEnumerable<string> Play(Stage stage, bool isDaily, int[] wrong, int begun)
    {
        // 40 days carry the clock past the furthest date an earlier play can have shown, day 5 +
        // 30 = 35 after its start, so nothing left from it is still running.
        stage.Clock.Advance(TimeSpan.FromDays(40));
        stage.Restart().UntilSeen("Level 41");
        var start = stage.Clock.GetUtcNow();
        var bonuses = UserInfo.Instance.VipDaysCompleted;
        var late = things.ToDictionary(thing => thing.Name, _ => 0);
        for (var day = 0; day < begun + Days; day++)
        {
            var wrongDay = day - FirstWrongDay;
            // Daily clocks give one visit a day, and ElementAtOrDefault yields 0 before and after
            // the wrong days. Otherwise all wrong visits fall on one day and end with a correct
            // one.
            int[] visits = isDaily ? [wrong.ElementAtOrDefault(wrongDay)] : wrongDay == 0 ? [.. wrong, 0] : [0];
            foreach (var ahead in visits)
            {
                // Ten minutes more each day keep correct visits slightly over 24 hours apart.
                stage.Clock.SetDate(start.AddDays(day + ahead).AddMinutes(10 * day));
                stage.Frames(2);
                if (day < begun)
                    continue;
                if (day == begun && ahead == visits[0])
                    Begin(stage);
                // Only visits with a correct clock are scored: +1 for a thing that is there
                // outside its days, -1 for one missing within them. The check still runs on wrong
                // visits after the first day, because asking for a gift or a cup also takes it.
                // Lives that last two days too long give +2.
                foreach (var (name, from, to, isThere) in things.Where(_ => day > begun || ahead == 0))
                    late[name] += (isThere(), ahead, day - begun >= from && day - begun < to) switch
                    {
                        (true, 0, false) => 1,
                        (false, 0, true) => -1,
                        _ => 0,
                    };
                ShopManager2026.TryGrantDailyBonus();
                DailyChallengeController.Instance.CheckForTodaysDailyChallenge();
                DailyChallengeController.Instance.OnDailyChallengeCompleted(deleteSavedFile: false, sendDefaultEvents: false);
            }
        }

        // VIP should bring 7 bonuses, and a challenge won on each of the 10 days a streak of 10,
        // so both are stored as differences from that.
        late["VIP's bonuses"] = UserInfo.Instance.VipDaysCompleted - bonuses - 7;
        late["the streak"] = DailyChallengeController.Instance.GetDailyChallengeWinStreak() - Days;
        return late.Where(thing => Math.Abs(thing.Value) > 1).Select(thing => $"{thing.Key} {thing.Value:+0;-0}").ToList();
    }

    static void Begin(Stage stage)
    {
        Store.Buy(ShopConfig.Vip.ProductId);
        stage.UntilSeen("Take").Tap("Take").Until(() => ShopManager2026.IsSubscriptionActive);
        LifeManager.Instance.GrantUnlimitedLives(minutes: FreeHours * 60);
        HintUndoBalanceManager.Instance.ActivateUnlimited(PowerupType.HeadStart, durationSeconds: FreeHours * 3600);
        DailyCheckInManager.Initialize();
        // Takes the gift of the first day, which is why the table expects the next one only from
        // day 1.
        DailyCheckInManager.PayReward();
    }

    /// <summary>
    /// Not a mere question: it collects the prize of a finished cup and, if the state is then
    /// NotStarted, begins another. True therefore means that a new cup could be had on this visit.
    /// </summary>
    static bool StartCup()
    {
        CupModeController.Instance.Step();
        CupModeUserData.GrantPrize();
        CupModeController.Instance.Step();
        if (CupModeUserData.CurrentState != CupModeState.NotStarted)
            return false;
        CupModeUserData.StartCup(CupModeController.Config);
        return true;
    }
}
