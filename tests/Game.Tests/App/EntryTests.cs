using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Features.Events.SeasonPass;
using Kestrane.Game.Features.Story.Shell.Screens.Bar;

namespace Kestrane.Game.Tests.App;

public class EntryTests
{
    // A run, a cup, the pass and the album end within two days, and others begin within a week.
    static readonly DateTimeOffset lastDays = new(2026, 5, 13, 12, 0, 0, TimeSpan.Zero);

    [Fact]
    public void Who_stays_in_the_inn_sees_events_end_and_begin_as_at_home()
    {
        using var home = InAllEvents();
        using var inn = InAllEvents().EnterStory().SkipEpisodes();
        for (var day = 0.5; day < 7; day++)
            Assert.Equal(Follow(home, day), Follow(inn, day));

        // Only the inn shows the lives, of which the premium pass gave eight.
        Assert.Equal("5", Find.Below<Label>(Find.First<HeartsDisplay>()!.Node).First().Text);
    }

    static Stage InAllEvents()
    {
        var stage = StoryStage.AtHome(tasksDone: 2, level: 70);
        stage.Clock.SetDate(lastDays);
        stage.Seconds(3).InRun(won: 2).InCup();
        BattlePassManager.GrantPremiumPass();
        return stage;
    }

    /// <summary>Lets a date come, closes what opens, and tells what has opened and what the entries say.</summary>
    static string Follow(Stage stage, double day)
    {
        stage.Game.Enter();
        PopupQueue.AllowOnly(PopupTurn.EventResult, PopupTurn.Tutorial);
        stage.Clock.SetDate(lastDays.AddDays(day));
        var popups = new HashSet<QVModal>();
        for (var second = 0; second < 8; second++)
        {
            stage.Seconds(1);
            if (QVModal.OpenModals is not [.., var popup])
                continue;
            popups.Add(popup);
            stage.Press(Key.Escape);
        }
        var entries =
            from entry in Feature.All.Select(feature => feature.RoomEntry?.Entry).OfType<HomeEntry>()
            where entry.IsShown()
            select $"{entry.Title} {entry.Badge()} {entry.Timer()} {entry.IsDone()}";
        return string.Join('\n', [.. popups.Select(popup => popup.GetType().Name), .. entries]);
    }
}
