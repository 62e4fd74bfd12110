/*
 * Describes the survival run from its rules to its end. Run starts an event stage at level 42,
 * applies the preparation and taps the "Run" entry. Rest moves the clock to the time between
 * events, for the screens that need the run at rest.
 */
using Kestrane.Game.Features.Events.SurvivalRun;
using Kestrane.Game.Features.Events.SurvivalRun.Screens;

namespace Kestrane.Game.Testing.Screens.Events;

static class SurvivalRunScreens
{
    static readonly GameScreen rules = Run("rules", _ => { });
    static readonly GameScreen lobby = Run("lobby", _ => SurvivalRunManager.BeginLobbyFill()) with { Seconds = 4 };
    static readonly GameScreen start = Run("start", stage => stage.InRun(0));
    static readonly GameScreen hop = Run("hop", stage => stage.InRun(3)) with { Seconds = 15 };
    static readonly GameScreen won = Run("won", _ => SurvivalRunOptions.WinRun());
    static readonly GameScreen between = Run("between", Rest);

    /// <summary>
    /// The copy keeps the filling lobby but swaps the tap for a direct call to the lobby's start
    /// handler.
    /// </summary>
    static readonly GameScreen tutorial =
        Run("tutorial", _ => SurvivalRunManager.BeginLobbyFill()) with
        {
            Open = _ => SurvivalRunCoordinator.Instance.OnLobbyStartClicked(),
        };

    static readonly GameScreen lost = Run("lost", stage =>
    {
        // Joining comes first, because declining a revive needs a run to lose.
        stage.InRun(0);
        SurvivalRunManager.DeclineRevive();
    });

    static readonly GameScreen locked = new("Survival run: locked", () => EventStage.Start(level: 42), _ =>
    {
        // Level 42 falls short of the new limit of 50, which is what locks the event here.
        SurvivalRunManager.Config!.unlockLevel = 50;
        SurvivalRunOptions.Open();
    });

    static readonly GameScreen resting = LostPanel("resting", SurvivalRunEventState.BetweenEvents);
    static readonly GameScreen expired = LostPanel("expired", SurvivalRunEventState.Expired);

    /// <summary>
    /// Rest sets the scene and the popup is called directly, so the two panels differ only in the
    /// reason they are given.
    /// </summary>
    static GameScreen LostPanel(string name, SurvivalRunEventState reason) =>
        Run(name, Rest) with { Open = _ => SurvivalRunCoordinator.Instance.ShowLostPopup(reason) };

    static void Rest(Stage stage) => stage.AdvanceTo(DayOfWeek.Thursday, TimeSpan.FromHours(1));

    static GameScreen Run(string name, Action<Stage> prepare) =>
        new(
            $"Survival run: {name}",
            () =>
            {
                var stage = EventStage.Start(level: 42);
                prepare(stage);
                return stage;
            },
            stage => stage.Tap("Run"));
}
