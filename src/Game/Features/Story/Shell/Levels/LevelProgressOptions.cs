/*
 * Offers the story's progress as debug options, each of which acts on the live
 * LevelProgressManager and so changes the player's stored values.
 */
namespace Kestrane.Game.Features.Story.Shell.Levels;

/// <summary>The story's stars and attempts in the console.</summary>
static class LevelProgressOptions
{
    const string Category = "Story";

    static LevelProgressManager Progress => LevelProgressManager.Instance;

    [DebugOption(Category)]
    static void LogProgress()
    {
        var summary = Progress.GetProgressSummary();
        string[] lines =
        [
            "=== PROGRESS SUMMARY ===", $"Highest Level: {summary.HighestLevel}", $"Total Stars: {summary.TotalStars}",
            $"Games Played: {summary.GamesPlayed}", $"Games Won: {summary.GamesWon}", $"Win Rate: {summary.WinRate:F1}%",
        ];
        Array.ForEach(lines, line => Log.Info(line));
    }

    [DebugOption(Category)]
    static void RecordLostGame()
    {
        // A loss is a start without a win: this raises the games played, and the log that follows
        // already includes it.
        Progress.RecordGameStarted();
        Progress.RecordGameLost();
    }

    [DebugOption(Category)]
    static void UnlockAllLevels() => Progress.UnlockAllLevels();

    /// <summary>
    /// Wipes more than stars: completions, attempts, the highest level and the game counters go
    /// too.
    /// </summary>
    [DebugOption(Category)]
    static void ResetLevelStars() => Progress.ResetAllProgress();
}
