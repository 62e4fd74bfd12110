/*
 * Claims the daily check-in reward through the manager, the dialog and the Gifts button, and reads
 * the outcome from coins, day and round. A reward falls due 24 hours after the last claim, so the
 * tests advance the clock or reset the cooldown before they claim. Calls without a class name go
 * to DailyCheckInManager through the static import.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.DailyCheckIn;
using static Kestrane.Game.Features.DailyCheckIn.DailyCheckInManager;

namespace Kestrane.Game.Tests.Features.DailyCheckIn;

public class DailyCheckInTests
{
    [Fact]
    public void A_week_pays_more_each_day_and_begins_again()
    {
        using var stage = WordStage.Start(level: 3);
        Initialize();
        var paid = new List<int>();
        for (var day = 0; day < 8; day++)
        {
            var before = CurrencyController.GetBalance();
            // One tick short of a day the claim is refused, and the refusal must not start the
            // wait again, since one more tick is enough.
            stage.Clock.Advance(TimeSpan.FromTicks(TimeSpan.TicksPerDay - 1));
            Assert.False(ClaimReward());
            stage.Clock.Advance(TimeSpan.FromTicks(1));
            Assert.True(ClaimReward());
            paid.Add(CurrencyController.GetBalance() - before);
        }

        // The eighth claim is day 1 of round 2 and pays 120 again, which leaves day 2 as the next.
        Assert.Equal([120, 180, 240, 300, 360, 420, 480, 120], paid);
        Assert.Equal((2, 2), (CurrentDay, CurrentRound));
    }

    [Fact]
    public void A_day_can_pay_two_rewards()
    {
        using var content = new ChangedContent(
            ("DailyCheckInRewards", """{ "rewards": [{ "day": 1, "amount": 50, "secondaryAmount": 25 }] }"""));
        using var stage = StartStage.Open(options: content.Use).UntilStage(LoadingStage.EndOfStartup).Expect("manifest failed");
        DailyCheckInOptions.ResetDailyCheckInCooldown();
        Assert.True(ClaimReward());
        // On top of the 480 held before, the 50 and 25 of the table arrive as 120 and 60 coins.
        Assert.Equal(480 + 120 + 60, CurrencyController.GetBalance());
    }

    [Fact]
    public void A_day_beyond_the_table_a_broken_time_and_midnight_do_not_block_it()
    {
        using var stage = WordStage.Start(level: 3);
        QVPrefs.SetInt("DailyCheckIn_CurrentDay", 9);
        // A claim time that is no number leads to a wait, not to a reward at once, so Claim is not
        // offered yet.
        QVPrefs.SetString("DailyCheckIn_LastClaimTicks", "yesterday");
        OpenDailyCheckInDialog();
        Assert.False(stage.Seconds(1).Sees("Claim"));
        Assert.Equal(1, stage.Resize(960, 540).Element("Cell 7").Scale.X);
        stage.Clock.Advance(TimeSpan.FromHours(13));
        stage.UntilSeen("Your gift comes later today!");

        GameTime.AdvancingDays = 1;
        stage.UntilSeen("Claim").Seconds(1).Tap("Day 7").Seconds(0.5);
        // Day 9 is paid as day 7, the last of the table, with 480 coins, and the next day is 1.
        Assert.Equal((480 + 480, 1), (CurrencyController.GetBalance(), CurrentDay));
    }

    [Fact]
    public void The_classic_game_screen_pays_the_daily_reward_too()
    {
        using var stage = WordStage.Start(level: 12, configuration: "\"Update2026V1\": 0").UntilSeen("Gifts").Seconds(1);
        // After 23 hours the date is new but the reward is not due, hence the other message; the
        // last hour makes it due.
        stage.Tap("Gifts").UntilSeen("Come back tomorrow for your gift!").Clock.Advance(TimeSpan.FromHours(23));
        stage.Seconds(1).Tap("Gifts").UntilSeen("Your gift comes later today!").Clock.Advance(TimeSpan.FromHours(1));
        stage.Seconds(1).Tap("Gifts").Seconds(1).Tap("Claim").Seconds(1).Tap("Gifts").Seconds(1);
        Assert.Equal((480 + 120, false), (CurrencyController.GetBalance(), stage.Sees("Claim")));
        Assert.Empty(stage.Errors);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void A_waiting_reward_opens_by_itself_once_in_a_run(int level, bool opens)
    {
        using var stage = WordStage.Start(level, popups: [PopupTurn.CheckIn]);
        DailyCheckInOptions.ResetDailyCheckInCooldown();
        Feature.TellAll(feature => feature.OnLevelWon(new(level, Words: 4)));
        Feature.TellAll(feature => feature.OnEntriesShown());
        Assert.False(stage.Seconds(1).Sees("Daily Rewards"));

        // Winning a level and showing the entries open nothing; only this start from home does,
        // and not yet at level 1.
        Feature.TellAll(feature => feature.OnLevelStarted(new(level) { IsFromHome = true }));
        Assert.Equal(opens, stage.Seconds(1).Sees("Daily Rewards"));

        DialogController.Instance.CloseCurrentDialog();
        // At level 2 the reward is still unclaimed, so what stops the dialog here is that it has
        // opened before.
        TryShowAutoPopup(fromLevelComplete: false);
        Assert.False(stage.Seconds(1).Sees("Daily Rewards"));
    }
}
