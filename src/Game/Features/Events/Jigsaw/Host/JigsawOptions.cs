using Kestrane.Game.Core.Events.LiveEvents.Schedules;

namespace Kestrane.Game.Features.Events.Jigsaw.Host;

/// <summary>The jigsaw in the console. Its start, end and reset stand under "Live Events".</summary>
static class JigsawOptions
{
    const string Group = "Jigsaw Puzzle";

    [DebugOption(Group, "Open")]
    static void Open() => KestraneJigsawEvent.Open();

    [DebugOption(Group, "Give 1000 Pieces")]
    static void GiveJigsawPuzzle1000Pieces() => KestraneJigsawEvent.GrantDebugPlacementPoints(1000);

    [DebugOption(Group, Min = 1)]
    internal static int Stage
    {
        get => JigsawPuzzleManager.CurrentStageNumber;
        set
        {
            JigsawPuzzleUserData.CurrentStage = value;
            JigsawPuzzleUserData.RewardsClaimedStages.RemoveAll(stage => stage >= value);
            JigsawPuzzleUserData.ClearPlacedPiecesForNewStage();
            JigsawPuzzleManager.RebuildPieceQueue();
        }
    }

    /// <summary>Stops the countdowns and the explicit windows of all events at the present moment.</summary>
    [DebugOption(Group, "Freeze Schedule Clock", ForDevelopment = true)]
    static bool IsClockFrozen
    {
        get => ScheduleEntry.TestTimeProvider is not null;
        set
        {
            var now = GameTime.UtcNow;
            ScheduleEntry.TestTimeProvider = value ? () => now : null;
        }
    }

    [DebugOption(Group, "Reload configuration")]
    static void Reload() => JigsawPuzzleManager.TryEventRefresh();
}
