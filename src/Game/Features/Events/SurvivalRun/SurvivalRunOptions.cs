/*
 * Offers debug options that read and move the run, mostly through the same manager methods as the
 * game, so their state checks apply here too. A few write the saved run directly to reach a state
 * faster.
 */
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Features.Events.SurvivalRun.Host;
using Kestrane.Game.Features.Events.SurvivalRun.Screens;

namespace Kestrane.Game.Features.Events.SurvivalRun;

/// <summary>Moves a run from the console. Word levels cannot be failed, so this is the only way to a lost one.</summary>
static class SurvivalRunOptions
{
    const string Category = "Survival Run";

    [DebugOption(Category)]
    static string Status =>
        SurvivalRunManager.IsInitialized
            ? $"{SurvivalRunManager.EventState}, {SurvivalRunManager.CurrentLevel} won, {SurvivalRunManager.RemainingUsers} left"
            : "not initialized";

    [DebugOption(Category)]
    internal static void Open() => SurvivalRunCoordinator.Instance.Show();

    [DebugOption(Category)]
    internal static void StartRun()
    {
        // StartRun ignores a run in NotStarted, so the lobby must come first; during a cooldown
        // this call does nothing and StartRun goes ahead by itself.
        SurvivalRunManager.BeginLobbyFill();
        SurvivalRunManager.StartRun();
    }

    [DebugOption(Category)]
    internal static void WinLevel() => SurvivalRunManager.OnWordLevelCompleted(Prefs.UnlockedLevel, 0);

    [DebugOption(Category)]
    internal static void LoseLevel() => SurvivalRunManager.OnWordLevelFailed(Prefs.UnlockedLevel);

    [DebugOption(Category, "Lose level and revive")]
    internal static void LoseAndRevive()
    {
        LoseLevel();
        // Fails if a won level was still pending, as the loss was then not recorded.
        if (SurvivalRunManager.TryRevive())
            Open();
    }

    [DebugOption(Category, "Win run with 4 left")]
    internal static void WinRun()
    {
        StartRun();
        // Set after the start, which puts the count back to the configured lobby size.
        SurvivalRunUserData.RemainingUsers = 4;
        // With every round marked as rolled, FinalizeWin eliminates nobody and the 4 remain.
        SurvivalRunUserData.CurrentLevel = SurvivalRunUserData.LastEliminationRound = SurvivalRunManager.LevelsRequired;
        SurvivalRunManager.FinalizeWin();
    }

    /// <summary>
    /// The state stays OnCooldown until EventState is next read and finds no time left.
    /// </summary>
    [DebugOption(Category)]
    static void EndCooldown() => SurvivalRunUserData.CooldownEndTicks = 0;

    [DebugOption(Category)]
    static void ReloadConfig() => SurvivalRunManager.ForceReinitialize(new KestraneSurvivalRunCallbacks());

    [DebugOption(Category, "Show the lost popup for this state")]
    static void ShowLostPopup()
    {
        if (SurvivalRunManager.IsInitialized)
            SurvivalRunCoordinator.Instance.ShowLostPopup(SurvivalRunManager.EventState);
    }
}
