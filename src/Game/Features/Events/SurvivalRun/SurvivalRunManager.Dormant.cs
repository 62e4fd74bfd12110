/*
 * Adds losing and reviving to the run: a failed level is stored as a pending loss, which TryRevive
 * clears for coins while revives are left. It also offers a restart with another host.
 */
using Run = Kestrane.Game.Features.Events.SurvivalRun.SurvivalRunUserData;

namespace Kestrane.Game.Features.Events.SurvivalRun;

/// <content>What the game does not call.</content>
public static partial class SurvivalRunManager
{
    public static bool HasParticipated =>
        IsInitialized && Run.CurrentEventId == EventId && Run.State != SurvivalRunState.NotStarted;

    public static void OnWordLevelFailed(int levelNumber)
    {
        // A win that is not shown yet must not be overwritten by a loss.
        if (!IsIn(SurvivalRunState.InProgress) || PendingResult != SurvivalRunPendingResult.None)
            return;
        Run.RecordLevelLost();
        Host.TrackLevelFailed(levelNumber, EventId);
        OnLevelResultPending.Raise();
    }

    /// <summary>Buys the player back into a run whose lost level is not shown yet. No screen offers it.</summary>
    public static bool TryRevive()
    {
        var mayRevive = IsIn(SurvivalRunState.InProgress) && PendingResult == SurvivalRunPendingResult.LevelLost
            && Run.RevivesUsed < Config!.maxRevivesPerRun;
        // Coins are spent last, so a run that may not be revived costs nothing.
        if (!mayRevive || !Host.SpendCoins(Config!.reviveCostCoins))
            return false;
        Run.UseRevive(Config.maxRevivesPerRun);
        Host.TrackReviveUsed(CurrentLevel, EventId);
        return true;
    }

    public static void ForceReinitialize(ISurvivalRunCallbacks callbacks)
    {
        // Without this, Initialize would find the old host, log a warning and return.
        Cleanup();
        Initialize(callbacks);
    }
}
