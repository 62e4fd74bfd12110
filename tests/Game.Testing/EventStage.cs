using Kestrane.Game.Core.Hooks;

namespace Kestrane.Game.Testing;

/// <summary>The game at home while live events are on.</summary>
public static class EventStage
{
    /// <summary>On a Tuesday at noon.</summary>
    public static Stage Start(int level, string configuration = "") =>
        WordStage.Start(level, configuration: configuration, popups: [PopupTurn.EventResult], atHome: true)
            .AdvanceTo(DayOfWeek.Tuesday, TimeSpan.FromHours(11.99));

    /// <summary>Lets time pass until the next such day and time, and the home screen notice it.</summary>
    public static Stage AdvanceTo(this Stage stage, DayOfWeek day, TimeSpan time)
    {
        var now = GameTime.UtcNow;
        var then = now.Date.AddDays((day - now.DayOfWeek + 7) % 7) + time;
        return stage.Pass((then > now ? then : then.AddDays(7)) - now);
    }

    public static Stage Pass(this Stage stage, TimeSpan time)
    {
        stage.Clock.Advance(time);
        return stage.Seconds(1.5);
    }
}
