/*
 * Grants puzzle points for debugging through the manager and logs the new balance, but only for
 * amounts of at least 1 and while the event is available; otherwise it logs a warning and changes
 * nothing.
 */
namespace Kestrane.Game.Features.Events.Jigsaw.Host;

/// <content>What the game does not call.</content>
public static partial class KestraneJigsawEvent
{
    public static void GrantDebugPlacementPoints(int amount)
    {
        if (amount < 1)
        {
            Log.Warning($"[KestraneJigsaw] Ignoring invalid debug point grant amount: {amount}.");
        }
        else if (!IsAvailable())
        {
            Log.Warning("[KestraneJigsaw] Cannot grant debug placement points because Jigsaw is not currently available.");
        }
        else
        {
            JigsawPuzzleManager.EarnPoints(amount);
            Log.Info(
                $"[KestraneJigsaw] Granted {amount} debug placement points. New balance={JigsawPuzzleManager.PuzzlePoints}.");
        }
    }
}
