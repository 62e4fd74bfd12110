/*
 * Adds queries on the schedule and the saved run, and two ways to drop the manager's state.
 * ForceReinitialize starts again at once and keeps the listeners; Cleanup leaves the event
 * unstarted and clears them.
 */
using Data = Kestrane.Game.Features.Events.VialSort.VialSortUserData;

namespace Kestrane.Game.Features.Events.VialSort;

/// <content>What the game does not call.</content>
public static partial class VialSortManager
{
    public static TimeSpan? TimeUntilNextEvent => Config?.GetTimeUntilNextEvent();

    public static VialSortScheduleEntry? NextEvent => Config?.GetNextEvent();

    public static bool HasParticipated => Config is { } config && Data.CurrentEventId == config.GetEffectiveEventId();

    public static bool WouldDuplicatePriorAttempt(int[] proposedOrder) => Data.WasAttemptTried(proposedOrder);

    public static void ForceReinitialize(IVialSortCallbacks callbacks)
    {
        // Without a new state Initialize would find the old callbacks and return. A load still
        // pending for the old state is ignored when it arrives.
        state.Value = new();
        Initialize(callbacks);
    }

    /// <summary>Stops the event and drops all that listen to it; the saved progress stays.</summary>
    public static void Cleanup()
    {
        state.Value = new();
        OnInitialized.Clear();
        OnPointsEarned.Clear();
        OnAttemptEvaluated.Clear();
        OnLevelCompleted.Clear();
        OnAllLevelsCompleted.Clear();
        OnLevelAdvanced.Clear();
    }
}
