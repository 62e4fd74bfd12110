/*
 * Puts the adventure's manager behind debug options and serves as its callbacks. StartAdventure
 * comes first, as it initializes the manager; the other options then pass level results, a skip or
 * a reset on to it, and Status reads back the outcome.
 */
namespace Kestrane.Game.Dormant.Features.Events.Adventure;

/// <summary>Plays the daily adventure from the console, with a reward game that always gives silver.</summary>
sealed class AdventureOptions : IAdventureCallbacks
{
    const string Category = "Daily Adventure";

    static AdventureManager Manager => AdventureManager.Instance;

    /// <summary>
    /// The var pattern always matches and just unpacks the tuple, so IsInitialized alone decides.
    /// </summary>
    [DebugOption(Category, "Adventure")]
    static string Status => Manager.IsInitialized && Manager.GetProgressInfo() is var (current, total, _)
        ? $"{Manager.CurrentChallengeType} {Manager.CurrentState} {current}/{total}, "
            + $"earned {AdventureUserData.TotalRewardsEarned}"
        : "not started";

    /// <summary>
    /// Answers within the call, so the stage is already paid when the manager's OnLevelCompleted
    /// returns.
    /// </summary>
    public void ShowRewardMiniGame(Action<MiniGameRewardTier> onRewardSelected) => onRewardSelected(MiniGameRewardTier.Silver);

    [DebugOption(Category)]
    static void StartAdventure()
    {
        // Passes a default config, so the content's is not read. Initializing again works out the
        // state afresh, which lets a challenge in progress be started anew.
        Manager.Initialize(new AdventureOptions(), new());
        Manager.StartChallenge();
    }

    [DebugOption(Category)]
    static void WinAdventureLevel() => Manager.OnLevelCompleted();

    [DebugOption(Category)]
    static void LoseAdventureLevel() => Manager.OnLevelFailed();

    [DebugOption(Category)]
    static void QuitAdventureLevel() => Manager.OnLevelQuit();

    [DebugOption(Category)]
    static void SkipAdventureCooldown() => Manager.SkipCooldown();

    [DebugOption(Category)]
    static void ResetAdventure()
    {
        AdventureUserData.ResetAllData();
        // The manager holds its state in memory, so it must work it out again from the emptied
        // save.
        Manager.CheckForAvailableChallenge();
    }
}
