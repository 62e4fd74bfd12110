/*
 * Builds a configuration with a single window, from the start of 2025 to the start of 2027, and
 * the ten built-in stages, and looks up the grid size of a stage.
 */
using Kestrane.Game.Core.Events.LiveEvents.Schedules;

namespace Kestrane.Game.Features.Events.Jigsaw;

/// <content>What the game does not call.</content>
public sealed partial record JigsawPuzzleConfig
{
    /// <summary>The framework's own configuration. This game's is <c>KestraneJigsawConfig</c>.</summary>
    public static JigsawPuzzleConfig CreateDefault() =>
        new()
        {
            eventId = "jigsaw_storyscenes_1",
            schedule =
            [
                new()
                {
                    eventId = "jigsaw_storyscenes_1",
                    startTicks = TickWindow.TicksOf(new(2025, 1, 1)),
                    endTicks = TickWindow.TicksOf(new(2027, 1, 1)),
                },
            ],
            stages = StoryScenes(
                new("sneakpeek", 1), new("headstart", 1), new("magnet", 1), new("luckybreak", 1), new("target", 1)),
        };

    /// <summary>
    /// With the built-in stages, 7 gives 5; a number without a stage, such as 11, gives 3.
    /// </summary>
    public int GetGridSizeForStage(int stageNumber) => GetStage(stageNumber)?.gridSize ?? 3;
}
