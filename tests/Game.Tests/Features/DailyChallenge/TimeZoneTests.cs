/*
 * Plays the daily challenge, the check-in reward and the reminders under a clock whose zone and
 * time the tests set. MoveTo changes both together; then the game is restarted, or frames and
 * hours pass, before its state is read. Puzzle and medal follow the player's own date, while the
 * check-in reward waits 24 hours from its claim, whatever the date.
 */
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Online.Notifications;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Records.Analytics.Startup;
using Kestrane.Game.Features.DailyChallenge;
using Kestrane.Game.Features.DailyCheckIn;
using Kestrane.Game.Features.Shop;
using Kestrane.Game.WordGame;
using Kestrane.Services.Messaging;
using Daily = Kestrane.Game.Features.DailyChallenge.DailyChallenge;

namespace Kestrane.Game.Tests.Features.DailyChallenge;

/// <summary>Days as players in New York and in Tokyo live them, while the date in UTC is another one.</summary>
public class TimeZoneTests
{
    /// <summary>
    /// Read anew at each use, so it gives 5 March before local midnight and 6 March after it.
    /// </summary>
    static DateTime Day => DailyChallengeController.Instance.TodaysDate;

    /// <summary>
    /// 18:30 at -5 is 23:30 UTC, and 05:00 at +9 is 20:00 UTC on the day before, so both times
    /// midnight in UTC falls within the local 5 March.
    /// </summary>
    [Theory]
    [InlineData(-5, "2026-03-05 18:30", "05:2")]
    [InlineData(9, "2026-03-05 05:00", "18:5")]
    public void The_day_changes_at_the_players_own_midnight(int zone, DateTime start, string timeLeft)
    {
        using var stage = WordStage.Start(level: 12, popups: [PopupTurn.Calendar], atHome: true);
        Store.Buy(ShopConfig.Vip.ProductId);
        stage.Seconds(0.5).Tap("Take").Seconds(0.5);
        MoveTo(stage, zone, start);
        stage.Restart().UntilSeen("Mar. 5").Seconds(1).Tap(Find.Named("DailyChallengeDialog")!.Child("Play")!).Seconds(0.5);
        Assert.Equal(Daily.GetDailyChallengeLevelForDate(new(2026, 3, 5)), MainController.Instance.GameLevel);
        stage.Solve().UntilSeen("Challenge Complete").Seconds(1).Tap("Next").UntilSeen("Daily").Seconds(1);
        DailyCheckInOptions.ResetDailyCheckInCooldown();
        DailyCheckInManager.ClaimReward();
        // Taken after the claim, so that the balance already holds its coins and the 24 hours
        // count from here.
        var (coins, claimed) = (CurrencyController.GetBalance(), GameTime.UtcNow);

        stage.Tap("Daily").Seconds(1);
        Assert.Contains(stage.Texts, text => text.StartsWith(timeLeft));
        // Midnight in UTC is 19:00 or 09:00 on the same local day, so day, medal and balance must
        // stay.
        stage.Clock.Advance(GameTime.UtcNow.Date.AddDays(1) - GameTime.UtcNow);
        stage.Seconds(1);
        Assert.Equal((5, 1, coins), (Day.Day, CalendarIOManager.GetDayMedal(Day), CurrencyController.GetBalance()));

        Assert.False(DailyCheckInManager.IsRewardDue);
        stage.Press(Key.Escape).Clock.Advance(GameTime.UntilTomorrow);
        stage.UntilSeen("Mar. 6");
        Assert.Equal(
            (6, 0, coins + 400), (Day.Day, CalendarIOManager.GetDayMedal(Day), CurrencyController.GetBalance()));
        stage.Clock.Advance(claimed + TimeSpan.FromDays(1) - GameTime.UtcNow);
        Assert.True(DailyCheckInManager.IsRewardDue);
    }

    /// <summary>
    /// Between the fourth and fifth win, the flight from 9 to -8 takes 41 hours but skips no date,
    /// and the one from -8 to 9 skips a date within 31 hours; both keep the streak. The last two
    /// rows skip dates over 67 and 45 hours, so the fifth win counts as 1.
    /// </summary>
    [Theory]
    [InlineData(-5, 1, 0, 0)]
    [InlineData(9, -8, 0, 0)]
    [InlineData(-8, 9, 1, 0)]
    [InlineData(-5, 0, 2, 4)]
    [InlineData(-8, -5, 1, 4)]
    public void A_flight_costs_neither_a_puzzle_nor_a_day_of_the_streak(int home, int there, int datesWithoutWin, int daysLost)
    {
        using var stage = WordStage.Start(level: 12);
        for (var win = 1; win <= 16; win++)
        {
            var hasFlown = win > 4;
            MoveTo(stage, hasFlown ? there : home, new(2026, 3, win + (hasFlown ? 3 + datesWithoutWin : 3), 20, 30, 0));
            stage.Frames(2);
            Assert.True(Daily.Instance.IsFirstTimePlayingCurrentChallenge);
            DailyChallengeController.Instance.SaveCurrentDailyChallengeProgress("{}");
            DailyChallengeController.Instance.OnDailyChallengeCompleted(deleteSavedFile: false, sendDefaultEvents: false);
            Assert.Equal(hasFlown ? win - daysLost : win, DailyChallengeController.Instance.GetDailyChallengeWinStreak());
        }
    }

    [Fact]
    public void A_day_on_which_the_clocks_change_is_an_hour_shorter_for_countdown_and_reminder()
    {
        using var stage = WordStage.Start(level: 12).Seconds(1);
        var summer = TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(
            new(2026, 1, 1), new(2026, 12, 31), TimeSpan.FromHours(1),
            TimeZoneInfo.TransitionTime.CreateFixedDateRule(new(1, 1, 1, 2, 0, 0), 3, 29),
            TimeZoneInfo.TransitionTime.CreateFixedDateRule(new(1, 1, 1, 3, 0, 0), 10, 25));
        stage.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("Home", TimeSpan.FromHours(1), null, null, null, [summer]);
        // At 02:00 the clock jumps to 03:00, so 22.5 hours remain at 00:30, not 23.5. By 20:00 the
        // zone is two hours ahead of UTC, which makes the planned hour 18.
        stage.Clock.SetDate(new(2026, 3, 29, 0, 30, 0, TimeSpan.FromHours(1)));

        Assert.Equal(22.5, GameTime.UntilTomorrow.TotalHours, precision: 3);
        NotificationsManager.Instance.ScheduleNotification(new DateTime(2026, 3, 29, 20, 0, 0), "", "Tonight", "Trial");
        Assert.Equal(18, NotificationCenter.Planned.Single(each => each.Body == "Tonight").Due.Hour);
    }

    [Theory]
    [InlineData(-8, 0)]
    [InlineData(5.5, 15)]
    public void The_reminder_comes_once_at_the_hour_of_the_last_starts_and_in_the_present_language(double zone, int minute)
    {
        using var stage = WordStage.Start(level: 12);
        MoveTo(stage, zone, new(2026, 3, 5, 8, minute, 0));
        for (var day = 0; day < 14; day++)
        {
            StartupHours.NoteStart(GameTime.UtcNow);
            // Seven starts come at 8 o'clock, then the 36 hours move the other seven to 20
            // o'clock, 12 to 18 March. The clock ends on 19 March, so the reminder is due on the
            // 20th at 20.
            stage.Clock.Advance(TimeSpan.FromHours(day == 6 ? 36 : 24));
        }

        stage.Restart().UntilSeen("Level 13").Seconds(1).Speak("DE");
        List<string> reminders = [];
        NotificationsManager.Instance.LocalNotificationDelivered.Add(reminder =>
        {
            if (reminder.Group == NotificationsManager.DEFAULT_CHANNEL_NAME)
                reminders.Add($"{Time.LocalNow:dd HH} {reminder.Body}");
        });
        stage.Game.Pause(true);
        // Three days pass, so a reminder that repeats each evening would fail the check for a
        // single one.
        for (var hour = 0; hour < 72; hour++)
        {
            stage.Clock.Advance(TimeSpan.FromHours(1));
            stage.Frames(2);
        }

        Assert.Matches("^20 20 .*(Rätsel|Medaille)", Assert.Single(reminders));
    }

    static void MoveTo(Stage stage, double zone, DateTime time)
    {
        // The time must have no UTC or local kind, as DateTimeOffset throws when kind and offset
        // disagree.
        var offset = TimeSpan.FromHours(zone);
        stage.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("Home", offset, null, null);
        stage.Clock.SetDate(new(time, offset));
    }
}
