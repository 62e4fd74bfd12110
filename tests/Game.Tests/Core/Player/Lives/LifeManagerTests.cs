/*
 * Checks how lives are spent and come back with time, what unlimited lives change, and the
 * reminder for full lives. LifeManager works from stored times, so the tests move the clock, or
 * write older times into QVPrefs, and then read lives and remaining time. A few seconds of stage
 * time let the running game notice what has become due.
 */
using Kestrane.Game.Core.Player.Lives;
using Kestrane.Game.Core.Player.Powerups;
using Kestrane.Services.Messaging;

namespace Kestrane.Game.Tests.Core.Player.Lives;

public sealed class LifeManagerTests
{
    /// <summary>
    /// Asked for anew at each use, so that no test holds on to an instance from before a restart.
    /// </summary>
    static LifeManager Lives => LifeManager.Instance;

    [Fact]
    public void The_first_of_two_spent_lives_is_back_after_half_an_hour()
    {
        using var game = SaveStage.Start();
        Assert.Equal((5, "Full"), (Lives.Lives, LifeManager.FormatTimeRemaining(Lives.TimeUntilNextLife)));
        Lives.UseLife();
        game.Seconds(0.5);
        Assert.Equal((4, "29:59"), (Lives.Lives, LifeManager.FormatTimeRemaining(Lives.TimeUntilNextLife)));
        game.Clock.Advance(TimeSpan.FromMinutes(20));
        Lives.UseLife();
        // The second loss does not restart the wait: 20 minutes of the first half hour are gone.
        // Another 40 minutes pass both the 30 and the 60 minute mark, so both lives are back, and
        // the stored time of loss is removed.
        Assert.Equal((3, "9:59"), (Lives.Lives, LifeManager.FormatTimeRemaining(Lives.TimeUntilNextLife)));
        game.Clock.Advance(TimeSpan.FromMinutes(40));
        game.Seconds(1.1);
        Assert.Equal(5, Lives.Lives);
        Assert.False(QVPrefs.HasKey(LifeManager.LAST_LIFE_LOSS_KEY));
    }

    /// <summary>
    /// A life takes 1800 seconds. 4000 seconds bring two and leave 400, so 1400 remain, which is
    /// 23:20. 36,000 would bring 20 lives but stop at 5. A loss 100 seconds in the future gives no
    /// life and a wait of 30:00, not 31:40.
    /// </summary>
    [Theory]
    [InlineData(2, 4000, 4, "23:20")]
    [InlineData(3, 36_000, 5, "Full")]
    [InlineData(1, -100, 1, "30:00")]
    public void Lives_come_back_while_the_game_is_closed(int stored, int secondsAgo, int lives, string wait)
    {
        using var game = SaveStage.Start();
        QVPrefs.SetInt(LifeManager.LIVES_KEY, stored);
        QVPrefs.SetString(LifeManager.LAST_LIFE_LOSS_KEY, $"{GameTime.UtcNow.AddSeconds(-secondsAgo).Ticks}");
        Assert.Equal((lives, wait), (Lives.Lives, LifeManager.FormatTimeRemaining(Lives.TimeUntilNextLife)));
    }

    [Fact]
    public void Unlimited_lives_cost_nothing_and_are_never_cut_short()
    {
        using var game = SaveStage.Start();
        Lives.GrantUnlimitedLives(360);
        // The shorter grant neither cuts the 360 minutes nor adds to them.
        Lives.GrantUnlimitedLives(30);
        Assert.True(Lives.UseLife());
        LifeOptions.DebugUseAllLives();
        Assert.Equal((5, "6:00:00"), (Lives.Lives, LifeManager.FormatTimeRemaining(Lives.TimeUntilUnlimitedLivesExpiry)));
    }

    [Fact]
    public void Free_time_from_an_earlier_version_outlasts_a_shorter_one_and_a_restart()
    {
        using var game = SaveStage.Start();
        // The two windows are stored differently, one as ticks and one as Unix seconds. Both have
        // two hours left, so the grants of 30 minutes and 60 seconds below must not replace them.
        QVPrefs.SetString(LifeManager.UNLIMITED_LIVES_EXPIRY_KEY, $"{GameTime.UtcNow.AddHours(2).Ticks}");
        QVPrefs.SetString(
            "PQ_HeadStartUnlimitedUntil", $"{new DateTimeOffset(GameTime.UtcNow.AddHours(2)).ToUnixTimeSeconds()}");
        Lives.GrantUnlimitedLives(30);
        HintUndoBalanceManager.Instance.ActivateUnlimited(PowerupType.HeadStart, 60);

        // The check waits for the saves, so that loading them cannot shorten the windows
        // unnoticed.
        game.Restart().Until(() => SaveFileManager.IsLoaded);
        Assert.Equal(
            (120, 7200),
            ((int)Math.Round(Lives.TimeUntilUnlimitedLivesExpiry.TotalMinutes),
                HintUndoBalanceManager.Instance.GetUnlimitedSecondsRemaining(PowerupType.HeadStart)));
    }

    [Fact]
    public void One_reminder_is_planned_for_when_all_lives_are_back()
    {
        using var game = WordStage.Start(level: 3).Seconds(1);
        NotificationCenter.IsAllowed = true;
        Lives.UseLife();
        Lives.UseLife();
        // The reminder is looked for once the game has lost focus. Two missing lives take 60
        // minutes, compared in whole minutes. Refilling must withdraw it.
        game.Game.Focus(false);
        var reminder = Assert.Single(Reminders());
        Assert.Equal(60, (reminder.Due - GameTime.UtcNow).TotalMinutes, 0);
        Lives.RefillLives();
        Assert.Empty(Reminders());

        static IEnumerable<PlannedNotification> Reminders() =>
            NotificationCenter.Planned.Where(one => one.Title == "Lives Restored!");
    }

    [Fact]
    public void The_maximum_follows_the_premium_pass()
    {
        using var game = SaveStage.Start();
        Lives.UseLife();
        // Adding the largest int to 4 lives must not overflow but stop at the maximum.
        Lives.AddLives(int.MaxValue);
        Assert.Equal(5, Lives.Lives);
        // With the pass the maximum is 8, and the lives are filled up within about a second.
        // Without it they read 5 at once, with no time passing.
        LifeManager.HasPremiumPass = () => true;
        game.Seconds(1.1);
        Assert.Equal(8, Lives.Lives);
        LifeManager.HasPremiumPass = () => false;
        Assert.Equal(5, Lives.Lives);
    }
}
