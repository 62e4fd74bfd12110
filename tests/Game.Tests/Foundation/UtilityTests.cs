/*
 * Covers small helpers that the rest of the game leans on: countdown texts, error logging for work
 * queued on the main thread, the crash log, and the Android back button. Apart from the
 * countdowns, the tests run on a stage and judge by its log, its files or its host.
 */
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Tests.Foundation;

public class UtilityTests
{
    /// <summary>
    /// With asHours, days are turned into hours: 2 days and 3 hours read 51h. Time below zero is
    /// shown as zero, and the letter for days depends on the language.
    /// </summary>
    [Theory]
    [InlineData("2.03:05:00", "EN", true, "51h 05m")]
    [InlineData("2.03:05:00", "FR", false, "2j 03h")]
    [InlineData("03:05:00", "DE", true, "3h 05m")]
    [InlineData("00:45:00", "EN", true, "0h 45m")]
    [InlineData("00:00:45", "DE", true, "0m 45s")]
    [InlineData("-00:01:30", "EN", true, "0m 00s")]
    public void Countdowns_read_in_two_units(string time, string language, bool asHours, string text) =>
        Assert.Equal(text, TimeSpan.Parse(time).ToCustomString(language, asHours));

    [Fact]
    public void Work_that_fails_on_the_main_thread_logs_its_call_site()
    {
        using var stage = Stage.Start().Expect("No coins");
        MainThreadDispatcher.Enqueue(() => throw new InvalidDataException("No coins"));
        stage.Frames();

        Assert.StartsWith(
            "Exception occurred in MainThreadDispatcher:\n  Error Message: No coins\n  Source: Enqueue in ",
            stage.Errors.First());
        // A missing action is reported at the moment of wrapping, not later when the queue runs.
        Assert.Throws<ArgumentNullException>("action", () => ActionExtensions.WithContextLogging(null!));
    }

    [Fact]
    public void A_reported_error_is_filed_once_with_what_preceded_it()
    {
        using var stage = StartStage.Open().UntilStage(LoadingStage.EndOfStartup).Expect("No coins");
        Log.Info("On the way");
        FirebaseLog.Error("No coins");
        stage.Restart();
        var reports = File.ReadAllText(Path.Combine(stage.DataFolder, "logs", "crashes.log"));
        Assert.Matches(@"(?s)On the way.*\[E\] No coins.*Log Severity=Error", reports);
        // Splitting at the message gives two pieces when it occurs exactly once.
        Assert.Equal(2, reports.Split("No coins").Length);
    }

    [Fact]
    public void Back_closes_dialogs_one_by_one_and_then_the_game()
    {
        using var stage = Stage.Start(() => new Node("Back").Add<AndroidBackButtonHandler>());
        // The dialog opened last has to close first, so the order of these two matters.
        var (first, second) = (new Node("First").Add<Dialog>(), new Node("Second").Add<Dialog>());

        stage.Press(Key.Escape);
        Assert.Equal((true, false, false), (first.IsRunning, second.IsRunning, stage.Host.IsMinimized));
        stage.Press(Key.Escape);
        Assert.Equal((false, false), (first.IsRunning, stage.Host.IsMinimized));
        // This press follows directly on the closing of the last dialog and must not leave the
        // game; the one a second later does.
        stage.Press(Key.Escape);
        Assert.False(stage.Host.IsMinimized);
        stage.Seconds(1).Press(Key.Escape);
        Assert.True(stage.Host.IsMinimized);
    }

    sealed class Dialog : QVDialogMono;
}
