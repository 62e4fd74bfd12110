/*
 * Reads the queue and the schedule, and reloads either the configuration or the saved lists. Both
 * reloads lead to RebuildPieceQueue, so the unplaced pieces are shuffled anew within their groups.
 */
using UserData = Kestrane.Game.Features.Events.Jigsaw.JigsawPuzzleUserData;

namespace Kestrane.Game.Features.Events.Jigsaw;

/// <content>What the game does not call.</content>
public static partial class JigsawPuzzleManager
{
    /// <summary>
    /// Does not go through Refreshed, so reading it never turns the progress to another run.
    /// </summary>
    public static int RemainingPiecesInQueue => state.Value.PieceQueue.Count;

    public static TimeSpan? TimeUntilNextEvent => Refreshed()?.GetTimeUntilNextEvent();

    public static JigsawScheduleEntry? NextEvent => Refreshed()?.GetNextEvent();

    public static JigsawScheduleEntry? ActiveScheduleEntry => Refreshed()?.GetActiveEvent();

    /// <summary>Loads the configuration again.</summary>
    public static void TryEventRefresh()
    {
        if (!IsInitialized)
            return;
        Callbacks!.LoadConfig(config =>
        {
            // A null configuration leaves the previous one and its queue in use.
            if (!Adopt(config))
            {
                Log.Warning("[JigsawPuzzle] TryEventRefresh failed to load config");
                return;
            }
            OnTrayUpdated.Raise();
            Log.Info(
                $"[JigsawPuzzle] Refreshed event - Event: {EventId}, State: {CurrentState}, "
                + $"Stage: {CurrentStageNumber}, Points: {PuzzlePoints}");
        });
    }

    public static void RefreshUserData()
    {
        UserData.ReloadFromSave();
        // The queue is derived from the placed pieces, so it must follow their reload.
        RebuildPieceQueue();
    }
}
