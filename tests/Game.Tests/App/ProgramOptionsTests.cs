/*
 * Checks how ProgramOptions.Parse turns command-line arguments into game, scene, console and
 * window settings, which folder it picks when none is named, and which arguments it refuses with a
 * UsageException.
 */
using Kestrane.Desktop;
using Kestrane.Engine.Windowing;

namespace Kestrane.Game.Tests.App;

public class ProgramOptionsTests
{
    [Fact]
    public void The_command_line_says_how_the_game_opens()
    {
        var options = ProgramOptions.Parse(
            "--data", "saves", "--size", "540x960", "--renderer", "cpu", "--gallery", "--console", "--frames", "3",
            "--screenshot", "a.png");
        Assert.Equal(Path.GetFullPath("saves"), options.Game.DataFolder);
        Assert.Equal(("Gallery", true), (options.Scene, options.HasConsole));
        // The window options are compared as a whole, so a setting that Parse changed by mistake
        // would fail the test too.
        Assert.Equal(
            new WindowOptions { Size = new(540, 960), Renderer = RendererKind.Processor, Frames = 3, Screenshot = "a.png" },
            options.Window);
    }

    [Fact]
    public void An_account_in_which_nothing_was_kept_yet_has_its_own_data_folder()
    {
        // The folder named here does not exist, and the result must still be a full path. The
        // variable belongs to the whole process, so null removes it again right after parsing.
        Environment.SetEnvironmentVariable("XDG_DATA_HOME", Path.GetFullPath("never made"));
        var folder = ProgramOptions.Parse().Game.DataFolder;
        Environment.SetEnvironmentVariable("XDG_DATA_HOME", null);
        Assert.True(Path.IsPathFullyQualified(folder), folder);
    }

    [Theory]
    [InlineData("There is no option '--sound'", "--sound")]
    [InlineData("--size takes", "--size", "big")]
    [InlineData("--size takes", "--size", "10x10")]
    [InlineData("--renderer takes gl or cpu", "--renderer", "metal")]
    [InlineData("--frames takes", "--frames", "0")]
    [InlineData("--data needs a value", "--gallery", "--data")]
    public void A_command_line_that_makes_no_sense_gets_one_sentence(string begin, params string[] arguments)
    {
        // Only the beginning and the final full stop are fixed. The 10x10 case is well formed and
        // still refused; --data comes last and so has no value.
        var error = Assert.Throws<UsageException>(() => ProgramOptions.Parse(arguments));
        Assert.StartsWith(begin, error.Message);
        Assert.EndsWith(".", error.Message);
    }
}
