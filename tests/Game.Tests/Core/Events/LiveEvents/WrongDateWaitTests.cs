/*
 * Checks the short-lived things, such as the survival run, the daily check-in, the win streak and
 * the cup, against starts on a wrong date. As a test runs, On sets the clock and restarts, Play
 * makes gains, and the Progress string from before the wrong dates must equal the one read ten
 * minutes after the right date. Gains are made once per right day and none on the wrong ones, so
 * any difference comes from the restarts.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Features.DailyChallenge;
using Kestrane.Game.Features.DailyCheckIn;
using Kestrane.Game.Features.Events.Cup;
using Kestrane.Game.Features.Events.Cup.Host;
using Kestrane.Game.Features.Events.EndlessTreasure;
using Kestrane.Game.Features.Events.SurvivalRun;
using Kestrane.Game.Features.Events.VialSort;
using Kestrane.Game.Features.Events.VialSort.Host;

namespace Kestrane.Game.Tests.Core.Events.LiveEvents;

/// <summary>Starts with a wrong date, in what lasts an hour, a day or a weekend.</summary>
public class WrongDateWaitTests
{
    static readonly DateTimeOffset tuesday = new(2026, 5, 19, 12, 0, 0, TimeSpan.Zero);
    /// <summary>
    /// Four days after the Tuesday, so the two passes of the date test run forward in time.
    /// </summary>
    static readonly DateTimeOffset saturday = new(2026, 5, 23, 12, 0, 0, TimeSpan.Zero);

    /// <summary>
    /// Evaluated at each read. It includes whether a check-in reward is available, so a day that
    /// became claimable again would change the string even with the coins untouched.
    /// </summary>
    static string Progress =>
        $"run: {SurvivalRunManager.EventState}, {SurvivalRunManager.CurrentLevel} won, {SurvivalRunManager.RemainingUsers} left; "
        + $"deals: {EndlessTreasureManager.EventState}, {EndlessTreasureUserData.NextDealIndex} taken; "
        + $"vials: {VialSortManager.CurrentState}, {VialSortManager.Points} points; "
        + $"check-in: {DailyCheckInManager.IsRewardAvailable()}, day {DailyCheckInManager.CurrentDay}; "
        + $"streak: {DailyChallengeController.Instance.GetDailyChallengeWinStreak()}; "
        + $"packs: {PackInventory.Packs.Count}, coins: {CurrencyController.GetBalance()}";

    [Theory]
    [InlineData(-7)]
    [InlineData(-365)]
    [InlineData(365)]
    [InlineData(14, -14, 366)]
    public void A_wrong_date_takes_nothing_and_pays_nothing(params int[] wrongDays)
    {
        using var stage = WordStage.Start(level: 40, atHome: true);
        foreach (var day in (DateTimeOffset[])[tuesday, saturday])
        {
            On(stage, day);
            Play(stage);
            // Taken after Play, when the check-in has been claimed, and kept as a string while the
            // clock changes.
            var progress = Progress;

            foreach (var days in wrongDays)
                On(stage, day.AddDays(days));
            On(stage, day.AddMinutes(10));

            Assert.Equal(progress, Progress);
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(99)]
    public void A_cup_that_a_wrong_date_has_ended_goes_on_and_pays_once(int words)
    {
        using var stage = On(WordStage.Start(level: 40, atHome: true, popups: [PopupTurn.EventResult]), tuesday).InCup();
        KestraneCupMode.OnWordsCompleted(words);
        // The cup ends under the wrong date, and the test goes on only when its reward is claimed.
        On(stage, tuesday.AddDays(365)).Until(() => CupModeUserData.RewardClaimed);

        On(stage, tuesday.AddMinutes(10));
        KestraneCupMode.OnWordsCompleted(99);
        // An hour and a minute later the cup is on cooldown, and the inventory must hold a single
        // pack although words were completed again after the return.
        stage.Pass(TimeSpan.FromMinutes(61)).Seconds(2);

        Assert.Equal((CupModeState.OnCooldown, true), (CupModeUserData.CurrentState, CupModeUserData.RewardClaimed));
        Assert.Equal(CardPackType.Deluxe, Assert.Single(PackInventory.Packs).packType);
    }

    /// <summary>
    /// Sets the date before the restart so that the start already uses it, then waits for the
    /// survival run's manager and one second more.
    /// </summary>
    static Stage On(Stage stage, DateTimeOffset date)
    {
        stage.Clock.SetDate(date);
        return stage.Restart().Until(() => SurvivalRunManager.IsInitialized).Seconds(1);
    }

    static void Play(Stage stage)
    {
        EndlessTreasureOptions.IsHosted = true;
        if (!VialSortManager.IsInitialized)
            VialSortTesterHost.Start();
        stage.InRun(won: 2).Seconds(1);
        // The next index moves on with each claim, so the second day takes another deal.
        EndlessTreasureManager.ClaimFreeDeal(EndlessTreasureUserData.NextDealIndex);
        VialSortUserData.AddPoints(3);
        // Initialised here, ahead of the claim, because On does not wait for the check-in.
        DailyCheckInManager.Initialize();
        DailyCheckInManager.ClaimReward();
        DailyChallengeController.Instance.UpdateDailyChallengeWinStreak(4);
    }
}
