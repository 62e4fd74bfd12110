using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Features.Events.Cup;
using Kestrane.Game.Features.Events.SurvivalRun;

namespace Kestrane.Game.Testing;

/// <summary>The game at home, for the survival run and the cup.</summary>
public static class RaceStage
{
    /// <summary>On a Tuesday at noon, in the middle of a window of the survival run.</summary>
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

    /// <summary>A survival run with some levels won, which the player has not looked at.</summary>
    public static Stage InRun(this Stage stage, int won)
    {
        SurvivalRunOptions.StartRun();
        for (var level = 0; level < won; level++)
            SurvivalRunOptions.WinLevel();
        return stage;
    }

    /// <summary>A cup that has just begun.</summary>
    public static Stage InCup(this Stage stage)
    {
        CupModeUserData.StartCup(CupModeController.Config);
        return stage.Seconds(1.1);
    }
}
