using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Player.Lives;
using Kestrane.Game.Core.Player.Powerups;
using Kestrane.Game.Core.Player.Profile;
using Kestrane.Game.Features.DailyChallenge;
using Kestrane.Game.Features.DailyCheckIn;
using Kestrane.Game.Features.Events.Cup;
using Kestrane.Game.Features.Rush;
using Kestrane.Game.Features.Shop;

namespace Kestrane.Game.Tests.App;

/// <summary>One table of clocks for whatever lasts or comes again.</summary>
public class WrongClockTests
{
    const int FirstWrongDay = 3;
    const int Days = 10;
    const int FreeHours = 3 * 24 - 1;

    const string Rush =
        """
        "Update2026V1": 0, "rushMode": { "enabled": true, "durationSec": 600, "timeWindowSec": 3600, "intervalSec": 72000 }
        """;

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

    static readonly (string Name, int From, int To, Func<bool> IsThere)[] classicThings = [("a rush", 0, Days, StartRush)];

    [Theory]
    [InlineData("", true)]
    [InlineData(Rush, false)]
    public void A_clock_that_is_right_again_has_cost_and_earned_a_day_at_most(string configuration, bool is2026)
    {
        using var stage = WordStage.Start(level: 40, configuration: configuration, atHome: is2026);
        stage.FrameSeconds = 1.1;

        var faults =
            from clock in clocks
            from begun in (int[])[FirstWrongDay - 2, FirstWrongDay]
            from thing in is2026 ? Play2026(stage, clock, begun) : Play(stage, clock, begun, classicThings, () => { })
            where Math.Abs(thing.Value) > 1
            select $"{string.Join(", ", clock.Ahead)} days ahead, begun on day {begun}: {thing.Key} {thing.Value:+0;-0}";

        Assert.Empty(faults);
    }

    static Dictionary<string, int> Play2026(Stage stage, (bool IsDaily, int[] Ahead) clock, int begun)
    {
        var bonuses = UserInfo.Instance.VipDaysCompleted;
        var late = Play(stage, clock, begun, things, () => Begin(stage));
        late["VIP's bonuses"] = UserInfo.Instance.VipDaysCompleted - bonuses - 7;
        late["the streak"] = DailyChallengeController.Instance.GetDailyChallengeWinStreak() - Days;
        return late;
    }

    /// <returns>On how many days each thing was there too often.</returns>
    static Dictionary<string, int> Play(
        Stage stage,
        (bool IsDaily, int[] Ahead) clock,
        int begun,
        (string Name, int From, int To, Func<bool> IsThere)[] things,
        Action begin)
    {
        stage.Clock.Advance(TimeSpan.FromDays(40));
        stage.Restart().UntilSeen("Level 41");
        var start = stage.Clock.GetUtcNow();
        var late = things.ToDictionary(thing => thing.Name, _ => 0);
        for (var day = 0; day < begun + Days; day++)
        {
            var wrongDay = day - FirstWrongDay;
            int[] visits = clock.IsDaily ? [clock.Ahead.ElementAtOrDefault(wrongDay)] : wrongDay == 0 ? [.. clock.Ahead, 0] : [0];
            foreach (var ahead in visits)
            {
                stage.Clock.SetDate(start.AddDays(day + ahead).AddMinutes(10 * day));
                stage.Frames(3);
                if (day < begun)
                    continue;
                if (day == begun && ahead == visits[0])
                    begin();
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

        return late;
    }

    static void Begin(Stage stage)
    {
        Store.Buy(ShopConfig.Vip.ProductId);
        stage.UntilSeen("Take").Tap("Take").Until(() => ShopManager2026.IsSubscriptionActive);
        LifeManager.Instance.GrantUnlimitedLives(minutes: FreeHours * 60);
        HintUndoBalanceManager.Instance.ActivateUnlimited(PowerupType.HeadStart, durationSeconds: FreeHours * 3600);
        DailyCheckInManager.Initialize();
        DailyCheckInManager.PayReward();
    }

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

    static bool StartRush()
    {
        QVRushModeController.CollectReward();
        if (!QVRushModeController.Instance.HasRushModeWindowCountdownStarted)
            return false;
        QVRushModeController.Instance.StartRushMode();
        return true;
    }
}
