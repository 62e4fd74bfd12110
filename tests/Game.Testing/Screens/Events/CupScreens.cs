/*
 * Describes the screens of the cup. Cup starts an event stage at level 42, lets the caller prepare
 * the standings and then taps the "Cup" entry. The prize and the introduction open by direct calls
 * instead.
 */
using Kestrane.Game.Features.Events.Cup.Host;
using Kestrane.Game.Features.Events.Cup.Screens;

namespace Kestrane.Game.Testing.Screens.Events;

static class CupScreens
{
    /// <summary>
    /// With nothing prepared, the instructions still count as unseen; the next screen marks them as
    /// shown.
    /// </summary>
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
        // The cup is opened and closed once before the words count, so the later tap shows it
        // again with 24 more words.
        stage.InCup().Pass(TimeSpan.FromMinutes(30)).Tap("Cup").Seconds(0.5).Tap("Close").Seconds(0.5);
        KestraneCupMode.OnWordsCompleted(24);
    }) with
    { Seconds = 3.5 };

    static readonly GameScreen prize = new("Cup: prize", () => EventStage.Start(level: 42).InCup(), _ =>
    {
        // The words must count before the cup is ended, or they would miss the result.
        KestraneCupMode.OnWordsCompleted(99);
        KestraneCupMode.ForceEndCurrentCupForDebug();
    })
    { Seconds = 4 };

    static readonly GameScreen intro =
        new("Cup: intro", () => EventStage.Start(level: 42), _ => CupModeHomeDisplay.OnCupClicked());

    static GameScreen Cup(string name, Action<Stage> prepare) =>
        new(
            $"Cup: {name}",
            () =>
            {
                var stage = EventStage.Start(level: 42);
                prepare(stage);
                return stage;
            },
            stage => stage.Tap("Cup"));
}
