/*
 * Saves a lost level and the revive that clears it, leaving the won levels as they are.
 */
namespace Kestrane.Game.Features.Events.SurvivalRun;

/// <content>What the game does not call.</content>
public static partial class SurvivalRunUserData
{
    public static void RecordLevelLost() => PendingResult = SurvivalRunPendingResult.LevelLost;

    public static bool UseRevive(int maxRevivesPerRun)
    {
        // With a maximum of 1, the first call succeeds and the second returns false.
        if (RevivesUsed >= maxRevivesPerRun)
            return false;
        RevivesUsed++;
        ClearPendingResult();
        return true;
    }

    public static void ResetForNewRun(int totalUsers) => StartRun(totalUsers);

    public static void ReloadFromSave() => FakeUserNicknames.ForceReload();
}
