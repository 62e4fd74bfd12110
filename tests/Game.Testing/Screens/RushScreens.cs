/*
 * Shows the rush from its entry button to the end of a run. Start opens a level and waits for the
 * button; Run goes on from there through the intro into a run, which the leaderboard and the end
 * let play for some seconds first.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Features.Rush;

namespace Kestrane.Game.Testing.Screens;

static class RushScreens
{
    static readonly GameScreen entry = new("Rush: entry", Start, _ => { });
    static readonly GameScreen intro = new("Rush: intro", Start, stage => stage.Tap("Rush"));
    static readonly GameScreen leaderboard = new("Rush: leaderboard", () => Run().Seconds(8), stage => stage.Tap("Rush"));
    static readonly GameScreen end = new("Rush: end", () => Run().Seconds(17), _ => RushOptions.EndRun()) { Seconds = 3 };

    // From the game screen on: a window that was resized under the intro would be painted anew as that closes.
    static readonly GameScreen start =
        new("Rush: start", Start, stage => stage.Tap("Rush").Seconds(1).Tap("START")) { Seconds = 0.8 };

    internal static Stage Start()
    {
        var stage = WordStage.Start(level: 12, configuration: "\"Update2026V1\": 0", popups: [PopupTurn.EventResult]);
        // Comes before the wait for the button, so a run is begun with the short times already
        // set.
        RushOptions.UseShortTimes();
        return stage.UntilSeen("Rush").Seconds(1);
    }

    static Stage Run() => Start().Tap("Rush").Seconds(0.5).Tap("START").Seconds(0.5);
}
