/*
 * Tests which notifications are planned, when they are delivered and whether the player sees them.
 * NotificationCenter.Planned holds what is still to come, and Host.Notifications what was shown
 * outside the game. The tests move the stage's clock, by Advance in one leap or by Seconds with
 * frames in between, and use Pause and Focus to put the game away. Delivery happens in a frame, so
 * after a leap a frame has to run before the result is read.
 */
using Kestrane.Game.Core.Online.Notifications;
using Kestrane.Game.WordGame;
using Kestrane.Services.Messaging;

namespace Kestrane.Game.Tests.Core.Online;

public class ReminderTests
{
    const string AllTimes = "\"showNightNotifs\": true, \"showEveningNotifs\": true, \"showLunchNotifs\": true";

    /// <summary>
    /// Daily reminders get their messages first: of 12, nine go to the days and three are left for
    /// 12:30, 17:30 and 20:30. With 5 messages, all go to the days and none is left for a time of
    /// day.
    /// </summary>
    [Theory]
    [InlineData(10, 12, 9, "12:30", "17:30", "20:30")]
    [InlineData(18, 12, 9, "16:00")]
    [InlineData(10, 5, 5)]
    public void A_player_who_stays_away_is_reminded_as_long_as_there_are_messages(
        int hour, int messages, int days, params string[] times)
    {
        using var stage = WordStage.Start(configuration: AllTimes).Seconds(1);
        // Goes to the given hour of the next day, so the result doesn't depend on the time at
        // which the stage starts.
        stage.Clock.Advance(GameTime.UtcNow.Date.AddDays(1).AddHours(hour) - GameTime.UtcNow);
        // The start has planned reminders of its own, which would spoil the counts.
        NotificationsManager.Instance.CancelAllNotifications();
        ReminderPlan.Schedule(NotificationsManager.Instance, ReminderPlan.Messages().Take(messages));

        var isDaily = NotificationCenter.Planned.ToLookup(each => each.Due - GameTime.UtcNow > TimeSpan.FromDays(1));
        Assert.Equal(days, isDaily[true].Count());
        // The first daily one is due after 1.1 days, which is 26 hours and 24 minutes.
        Assert.Equal(1.1, (isDaily[true].First().Due - GameTime.UtcNow).TotalDays, precision: 3);
        Assert.Equal(times, isDaily[false].Select(each => $"{each.Due:HH:mm}"));
    }

    [Fact]
    public void A_restart_plans_the_reminders_anew_without_doubles()
    {
        using var stage = WordStage.Start().Seconds(1);
        var before = NotificationCenter.Planned.ToList();
        stage.Restart().UntilSeen("Level 1").Seconds(1);
        Assert.Equal(before.Count, NotificationCenter.Planned.Count);
        // The equal count would also hold if the restart had left the old plan alone; this shows
        // that the reminders were replaced.
        Assert.DoesNotContain(
            NotificationCenter.Planned, each => each.Channel == "Reminder Notification" && before.Contains(each));
    }

    [Theory]
    [InlineData("Allow", true)]
    [InlineData("Don't allow", false)]
    public void The_start_asks_once_for_a_missing_permission(string answer, bool isPlanned)
    {
        using var stage = WordStage.Start().Seconds(1);
        NotificationCenter.IsAllowed = false;
        // Clears what the first start planned, so that anything found later stems from the answer.
        NotificationCenter.CancelAll();

        stage.Restart().UntilSeen(answer).Seconds(0.5).Tap(answer).Seconds(1);
        Assert.Equal(isPlanned, NotificationCenter.Planned.Any(each => each.Channel == ReminderPlan.Channel));
        // Either answer is remembered, a refusal too.
        Assert.False(stage.Restart().Seconds(3).Sees(answer));
    }

    [Fact]
    public void A_player_who_gives_up_gets_a_word_unless_they_come_back_first()
    {
        // MTE and TRS are no words of this board. After one such miss, even 40 seconds away bring
        // no clue. After the second, 20 seconds are too short and the 40 seconds back in the game
        // don't count, but 31 seconds away are enough.
        using var stage = WordStage.Start(5, "stream", "tea|team|").Seconds(1).Trace("MTE");
        PutAway(seconds: 40);
        stage.Trace("TRS");
        PutAway(seconds: 20);
        stage.Seconds(40);
        Assert.Empty(stage.Host.Notifications);

        stage.Game.Pause(true);
        stage.Seconds(31);
        Assert.Equal(("Here is a clue!", "Try the word \"TEA\""), Assert.Single(stage.Host.Notifications));
        Assert.True(stage.Sees("Here is a clue!"));

        void PutAway(double seconds)
        {
            stage.Game.Pause(true);
            stage.Seconds(seconds).Game.Pause(false);
        }
    }

    [Fact]
    public void A_clue_is_planned_also_at_home_and_not_kept_for_a_board_that_is_solved_meanwhile()
    {
        using var stage = WordStage.Start(5, "stream", "tea|team|").Seconds(1).Trace("MTE").Trace("TRS").Seconds(1);
        MainController.Instance.OnBackToHome();
        stage.Seconds(1).Game.Pause(true);
        Assert.Contains(NotificationCenter.Planned, each => each.Title == "Here is a clue!");

        // The restart returns to the same board, level 6. Once it is solved, pausing must not plan
        // a clue for it.
        stage.Restart().UntilSeen("Level 6").Seconds(1).Solve().UntilSeen("Next").Seconds(1).Game.Pause(true);
        Assert.DoesNotContain(NotificationCenter.Planned, each => each.Title == "Here is a clue!");
    }

    [Fact]
    public void A_player_who_was_here_a_moment_ago_is_not_missed()
    {
        using var stage = WordStage.Start(level: 3).Seconds(1);
        stage.Clock.Advance(TimeSpan.FromDays(3.99));
        // These frames let the game notice that the player is present before the focus is lost.
        // The absence then lasts one hour, although about 96.8 hours have passed since the start.
        stage.Frames(2).Game.Focus(false);
        stage.Clock.Advance(TimeSpan.FromHours(1));
        Assert.Empty(stage.Frames(2).Host.Notifications);
    }

    [Fact]
    public void A_reminder_is_shown_only_to_a_player_who_looks_elsewhere_and_remembers_their_tap()
    {
        using var stage = WordStage.Start(level: 3).Seconds(1);
        var manager = NotificationsManager.Instance;
        List<string> delivered = [];
        manager.LocalNotificationDelivered.Add(notification => delivered.Add(notification.Body));

        // Due at once while the player looks at the game: it is reported as delivered but never
        // reaches the host.
        manager.ScheduleNotification(0, "", "Watched", "Trial");
        stage.Seconds(1).Game.Focus(false);
        manager.ScheduleNotification(0, "", "Away", "Trial");
        stage.Seconds(1).Tap("Away").Seconds(1);

        Assert.Equal(("Away", false), (manager.Platform.GetLastNotification()?.Body, stage.Sees("Away")));

        manager.ScheduleNotification(60, "", "Replanned", "Trial");
        stage.Clock.Advance(TimeSpan.FromSeconds(60));
        // The notification is already due, so cancelling must deliver it first instead of dropping
        // it.
        manager.CancelNotification("Trial"); // As its owner does, before the frame delivers it.
        Assert.Equal(["Watched", "Away", "Replanned"], delivered);
        // The empty title is filled in before the host shows it.
        Assert.Equal([("Kestrane", "Away"), ("Kestrane", "Replanned")], stage.Host.Notifications);
    }

    [Fact]
    public void A_minimised_game_whose_clock_is_set_back_by_a_moment_wakes_again_for_its_reminder()
    {
        using var stage = WordStage.Start(level: 3).Seconds(1);
        NotificationsManager.Instance.ScheduleNotification(60, "", "Late", "Trial");
        stage.Game.Pause(true);
        stage.Clock.SetDate(stage.Clock.GetUtcNow().AddSeconds(-1));
        // The wait was set before the clock went back, so it ends one second early and nothing is
        // due. The game must then ask to be woken again for the rest, or the reminder would be
        // lost.
        stage.Clock.Advance(stage.Host.TimeToWake);
        Assert.Empty(stage.Frames().Host.Notifications);

        stage.Clock.Advance(stage.Host.TimeToWake);
        Assert.Equal("Late", Assert.Single(stage.Frames().Host.Notifications).Text);
    }

    [Fact]
    public void A_computer_that_has_slept_for_days_shows_the_last_reminder_of_them()
    {
        using var stage = WordStage.Start(level: 3).Seconds(1);
        stage.Game.Pause(true);
        stage.Clock.Advance(TimeSpan.FromDays(3.5));
        // However many reminders fell due during the sleep, the first frame may show only one.
        Assert.Single(stage.Frames().Host.Notifications);
    }

    [Fact]
    public void A_reminder_brings_its_data_back_after_a_restart_and_may_stay_when_it_is_tapped()
    {
        using var stage = WordStage.Start(level: 3).Seconds(1);
        var reminder = NotificationsManager.Instance.CreateNotification();
        (reminder.Body, reminder.Data, reminder.ShouldAutoCancel) = ("Stay", "level 3", false);
        reminder.DeliveryTime = GameTime.UtcNow.AddMinutes(1);
        NotificationsManager.Instance.Platform.ScheduleNotification(reminder);

        // The restart comes before the due time, so text and data must be read back from storage.
        stage.Restart().UntilSeen("Level 4").Seconds(1).Game.Focus(false);
        stage.Seconds(60).UntilSeen("Stay").Seconds(1).Tap("Stay").Seconds(1);
        Assert.Equal(
            ("level 3", true), (NotificationsManager.Instance.Platform.GetLastNotification()?.Data, stage.Sees("Stay")));
    }

    [Fact]
    public void A_call_before_the_start_is_told_in_the_log_and_plans_all_the_same()
    {
        // The manager is added without being initialised, which is the state under test.
        using var stage = Stage.Start(static () => new Node().Add<NotificationsManager>()).Expect("need to call initialize");
        NotificationsManager.Instance.RegisterChannel(new GameNotificationChannel("Early", "Early", ""));
        NotificationsManager.Instance.ScheduleNotification(60, "", "Early", "Trial");
        // The channel is not registered, yet the reminder is planned: only the first call is
        // without effect.
        Assert.Equal(("Early", 0), (NotificationCenter.Planned.Single().Body, NotificationsManager.Instance.Channels.Count));
        Assert.Equal(2, stage.Errors.Count(error => error == "QV Notifications : need to call initialize first."));
    }
}
