/*
 * Plays small tests through a TestRun on a stage and checks the exit code, the results file and
 * the log. Each played test is a method or lambda that takes the PlayedGame; a method's name, with
 * spaces for underscores, becomes its line in the results.
 */
namespace Kestrane.Engine.Tests;

public class TestRunTests
{
    [Fact]
    public void A_run_reports_how_each_test_ended_and_continues_after_a_failure()
    {
        // The error is announced to the stage beforehand, yet the run still counts the test that
        // logs it as failed.
        using var stage = Stage.Start().Expect("[Test] Oh no");
        var exitCode = new TestRun(stage, "Trial", stage.DataFolder)
            .Play(Wait).Play(Tap_what_is_not_there).Play(Log_an_error).Play(Wait)
            .Complete();

        Assert.Equal(1, exitCode);
        Assert.Equal(
            "2/4\nPass - Wait\nFail - Tap what is not there\nFail - Log an error\nPass - Wait\n",
            File.ReadAllText(Path.Combine(stage.DataFolder, "TrialResults.txt")));
    }

    [Fact]
    public void A_wait_that_runs_out_fails_its_test_with_the_message_of_that_moment()
    {
        using var stage = Stage.Start();
        var run = new TestRun(stage, "Trial", stage.DataFolder) { TimeScale = 2 };

        // The condition never holds, so the wait ends at its limit of 10. The message is built at
        // that moment, while RunningTest is still true, and reads 10 s of unscaled time although
        // TimeScale is 2.
        run.Play(game => game.WaitFor(() => false, 10, () => $"running {run.RunningTest} at {Time.UnscaledNow:F0} s"));

        Assert.False(run.RunningTest);
        Assert.Contains(stage.Host.Log, line => line.Message.EndsWith("failed: running True at 10 s"));
    }

    static void Wait(PlayedGame game) => game.Frames();

    static void Tap_what_is_not_there(PlayedGame game) => game.ClickButtonWithText("Treasure");

    static void Log_an_error(PlayedGame game) => Log.Error("[Test] Oh no");
}
