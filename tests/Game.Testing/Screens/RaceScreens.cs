/*
 * Shows the survival run and the cup in states that a player reaches by playing. Run and Cup only
 * give a screen its name and its entry button; Screen starts the game, lets the prepare action set
 * the state, and leaves the tap on the entry to the opening step.
 */
using Kestrane.Game.Features.Events.Cup.Host;
using Kestrane.Game.Features.Events.SurvivalRun;

namespace Kestrane.Game.Testing.Screens;

static class RaceScreens
{
    static readonly GameScreen rules = Run("rules", _ => { });
    static readonly GameScreen lobby = Run("lobby", _ => SurvivalRunManager.BeginLobbyFill()) with { Seconds = 4 };
    /// <summary>
    /// With no wins asked for, the loop in InRun wins no level, so the run has only just begun.
    /// </summary>
    static readonly GameScreen start = Run("start", stage => stage.InRun(0));
    /// <summary>
    /// InRun(3) wins three levels before the entry is tapped, so the player has not looked at those
    /// wins yet.
    /// </summary>
    static readonly GameScreen hop = Run("hop", stage => stage.InRun(3)) with { Seconds = 15 };
    static readonly GameScreen won = Run("won", _ => SurvivalRunOptions.WinRun());
    static readonly GameScreen between = Run("between", stage => stage.AdvanceTo(DayOfWeek.Thursday, TimeSpan.FromHours(1)));

    static readonly GameScreen howTo = Cup("how to", _ => { });
    static readonly GameScreen cupStart = Cup("start", _ => KestraneCupMode.MarkInstructionsShown());
    static readonly GameScreen last = Cup("last place", stage => stage.InCup().Pass(TimeSpan.FromMinutes(20)));

    static readonly GameScreen leading = Cup("leading", stage =>
    {
        stage.InCup().Pass(TimeSpan.FromMinutes(40));
        // Reported after the 40 minutes have passed; the screen for last place completes no words
        // at all.
        KestraneCupMode.OnWordsCompleted(42);
    });

    static GameScreen Run(string name, Action<Stage> prepare) => Screen($"Survival run: {name}", "Run", prepare);

    static GameScreen Cup(string name, Action<Stage> prepare) => Screen($"Cup: {name}", "Cup", prepare);

    static GameScreen Screen(string name, string entry, Action<Stage> prepare) =>
        new(
            name,
            () =>
            {
                var stage = RaceStage.Start(level: 42);
                prepare(stage);
                return stage;
            },
            stage => stage.Tap(entry));
}
