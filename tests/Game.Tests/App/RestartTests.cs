/*
 * Compares what the game shows before and after a restart, so that progress which was not stored
 * shows up as a difference. Both tests read the texts with a local function, restart the same
 * stage, wait until the game is up again and read once more. The two readings must agree in
 * content and in order, so whatever matches ControlTests.Moving is left out of both.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Features.Story;
using Kestrane.Game.Testing.Screens;

namespace Kestrane.Game.Tests.App;

public class RestartTests
{
    /// <summary>Screens that tell what the player has reached, and neither run by the clock nor are used up by a look.</summary>
    [Theory]
    [InlineData("Cards: album")]
    [InlineData("Daily: calendar")]
    [InlineData("Home: all entries")]
    [InlineData("Jigsaw: half laid")]
    [InlineData("Map: levels")]
    [InlineData("Pass: ladder")]
    [InlineData("Piggy bank")]
    [InlineData("Room: late in the story")]
    [InlineData("Room: tasks, all at once")]
    [InlineData("Survival run: won")]
    [InlineData("Treasure: half dug")]
    public void What_was_reached_is_there_after_a_restart(string name)
    {
        var screen = GameScreen.All.Single(screen => screen.Name == name);
        using var stage = screen.Start();
        // Noted before the restart, because a screen of the story can be opened again only after
        // the story has been entered anew.
        var isInRoom = Scenes.Active.Name == StoryScene.Name;
        var before = Read();

        stage.Restart().Until(() => stage.Pressables.Count > 3).Seconds(1);
        if (isInRoom)
            stage.EnterStory().SkipEpisodes();

        Assert.Equal(before, Read());

        IEnumerable<string> Read()
        {
            // The first reading opens the screen again too, so that both readings come about in
            // the same way.
            screen.Open(stage);
            stage.Seconds(screen.Seconds);
            return stage.Texts.Where(text => !ControlTests.Moving().IsMatch(text))
                .Concat(stage.Pressables.Select(control => control.Name)).ToList();
        }
    }

    /// <summary>Taps all entries of the home screen, also those that are still to come.</summary>
    [Fact]
    public void All_that_home_leads_to_is_there_after_a_restart()
    {
        using var stage = StoryStage.AtHome(stars: 7, tasksDone: 12, level: 70).ShiftDays(77).Seconds(3).InRun(won: 2).InCup();
        Look(); // Much is new only once.
        var before = Look();
        stage.Restart().UntilSeen("Story").Seconds(3);
        Assert.Equal(before, Look());

        List<string> Look()
        {
            // OfType drops the features whose HomeEntry is null, and Except also merges entries
            // with equal titles.
            var entries = Feature.All.Select(feature => feature.HomeEntry).OfType<HomeEntry>().Where(entry => entry.IsShown());
            string[] others = ["Profile", "Gear", "Set", "Coin"];
            return [.. entries.Select(entry => entry.Title).Except(["Story"]).Concat(others).Select(Read)];
        }

        string Read(string entry)
        {
            stage.Tap(entry).Seconds(2);
            // The lone "!" is left out, since it may be gone after the first look.
            var texts = stage.Texts.Where(text => text != "!" && !ControlTests.Moving().IsMatch(text)).ToList();
            stage.Press(Key.Escape).Seconds(1);
            return $"{entry}: {string.Join(" | ", texts)}";
        }
    }
}
