/*
 * Describes the cup and the survival run on a shared RaceStage at level 42. Run and Cup only add a
 * name prefix and an entry to tap, and Screen does the work: it starts the game, runs the
 * preparation and leaves the tap as the opening step. Screens that open in another way replace
 * Open in a copy or are built directly.
 */
using Kestrane.Game.Features.Events.Cup.Host;
using Kestrane.Game.Features.Events.Cup.Screens;
using Kestrane.Game.Features.Events.SurvivalRun;
using Kestrane.Game.Features.Events.SurvivalRun.Screens;

namespace Kestrane.Game.Testing.Screens.Events;

static class RaceScreens
{
    static readonly GameScreen rules = Run("rules", _ => { });
    /// <summary>
    /// The lobby begins to fill before the entry is tapped, and four seconds let it go on filling.
    /// </summary>
    static readonly GameScreen lobby = Run("lobby", _ => SurvivalRunManager.BeginLobbyFill()) with { Seconds = 4 };
    static readonly GameScreen start = Run("start", stage => stage.InRun(0));
    static readonly GameScreen hop = Run("hop", stage => stage.InRun(3)) with { Seconds = 15 };
    static readonly GameScreen won = Run("won", _ => SurvivalRunOptions.WinRun());
    static readonly GameScreen between = Run("between", stage => stage.AdvanceTo(DayOfWeek.Thursday, TimeSpan.FromHours(1)));

    /// <summary>
    /// Keeps the preparation of Run but replaces its tap, so the lobby's start button is pressed by
    /// a direct call.
    /// </summary>
    static readonly GameScreen tutorial =
        Run("tutorial", _ => SurvivalRunManager.BeginLobbyFill()) with
        {
            Open = _ => SurvivalRunCoordinator.Instance.OnLobbyStartClicked(),
        };

    static readonly GameScreen lost = Run("lost", stage =>
    {
        // A run must be under way before there is a revive to decline.
        stage.InRun(0);
        SurvivalRunManager.DeclineRevive();
    });

    static readonly GameScreen locked = new("Survival run: locked", () => RaceStage.Start(level: 42), _ =>
    {
        // The unlock level is raised only once the game has started, as the configuration must
        // exist by then. At level 42 the player is then below the required 50.
        SurvivalRunManager.Config!.unlockLevel = 50;
        SurvivalRunOptions.Open();
    });

    static readonly GameScreen resting = LostPanel("resting", SurvivalRunEventState.BetweenEvents);
    static readonly GameScreen expired = LostPanel("expired", SurvivalRunEventState.Expired);

    static readonly GameScreen howTo = Cup("how to", _ => { });
    static readonly GameScreen cupStart = Cup("start", _ => KestraneCupMode.MarkInstructionsShown());
    static readonly GameScreen last = Cup("last place", stage => stage.InCup().Pass(TimeSpan.FromMinutes(20)));

    static readonly GameScreen leading = Cup("leading", stage =>
    {
        stage.InCup().Pass(TimeSpan.FromMinutes(40));
        KestraneCupMode.OnWordsCompleted(42);
    });

    static readonly GameScreen climbing = Cup("climbing", stage =>
    {
        // Closing the cup again matters, because the opening step has to tap the same entry once
        // more.
        stage.InCup().Pass(TimeSpan.FromMinutes(30)).Tap("Cup").Seconds(0.5).Tap("Close").Seconds(0.5);
        KestraneCupMode.OnWordsCompleted(24);
    }) with
    { Seconds = 3.5 };

    static readonly GameScreen prize = new("Cup: prize", () => RaceStage.Start(level: 42).InCup(), _ =>
    {
        KestraneCupMode.OnWordsCompleted(99);
        KestraneCupMode.ForceEndCurrentCupForDebug();
    })
    { Seconds = 4 };

    static readonly GameScreen intro =
        new("Cup: intro", () => RaceStage.Start(level: 42), _ => CupModeHomeDisplay.OnCupClicked());

    /// <summary>
    /// Joins both the cup and the run on a Saturday at noon, then enters a level. The opening step
    /// solves it and waits for "Next", so the six seconds count from that button and not from the
    /// last word.
    /// </summary>
    static readonly GameScreen levelWon = new(
        "Cup: level won",
        () => RaceStage.Start(level: 42).AdvanceTo(DayOfWeek.Saturday, TimeSpan.FromHours(12))
            .InCup().InRun(0).Tap("Play").Seconds(1),
        stage => stage.Solve().UntilSeen("Next"))
    { Seconds = 6 };

    /// <summary>
    /// Hands the reason straight to the popup, so the run itself need not be in that state.
    /// </summary>
    static GameScreen LostPanel(string name, SurvivalRunEventState reason) =>
        Run(name, _ => { }) with { Open = _ => SurvivalRunCoordinator.Instance.ShowLostPopup(reason) };

    static GameScreen Run(string name, Action<Stage> prepare) => Screen($"Survival run: {name}", "Run", prepare);

    static GameScreen Cup(string name, Action<Stage> prepare) => Screen($"Cup: {name}", "Cup", prepare);

    /// <summary>
    /// The preparation belongs to Start, so each showing gets a fresh game. It must leave the entry
    /// within reach, since the tap follows at once.
    /// </summary>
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
