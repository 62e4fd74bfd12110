/*
 * Reports the start and end of a level to analytics and keeps what the end report needs in
 * between. Load calls StartTracking once the saved progress is back on the board and before it
 * checks for completion. The start time is stored in preferences under a key with KeySuffix, so a
 * level and one that borrows the screen each keep their own.
 */
using System.Globalization;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.WordGame.Board;

/// <content>Analytics for the start and end of levels.</content>
public sealed partial class WordRegion
{
    const string KEY_TICKS_LEVEL_START = "levelstarttimeticks";

    public GuessDataTrackingHandler GuessDataTrackingHandler { get; } = new();

    /// <summary>
    /// UnlockedLevel counts from zero, so this holds until the first level is passed.
    /// </summary>
    static bool IsTutorial => Prefs.UnlockedLevel == 0;

    // The level that waits keeps its guesses and its start while another one borrows the screen.
    static string KeySuffix => Played.IsProgress ? "" : "_borrowed";

    /// <summary>The game mode, as named in analytics.</summary>
    public string GetCurrentGameModeForAnalytics() => GameModes.CurrentName;

    /// <summary>In seconds, including the time before the level was left and resumed.</summary>
    public static int GetTimeTakenToCompleteLevel() =>
        long.TryParse(QVPrefs.GetString(KEY_TICKS_LEVEL_START + KeySuffix), CultureInfo.InvariantCulture, out var start)
            ? (int)((GameTime.UtcNow.Ticks - start) / TimeSpan.TicksPerSecond)
            : 0;

    void StartTracking()
    {
        // Guesses are loaded for new and resumed levels alike, so this must stay above the early
        // return.
        GuessDataTrackingHandler.LoadDataTrackingDictionary(Played.IsResumed, KeySuffix);
        FireDataTrackingEventForGameStart();
        if (Played.IsProgress)
            Prefs.ReportedLevel = Prefs.UnlockedLevel;
        // A resumed level keeps its stored start and booster usage; writing them again would lose
        // the time and boosters spent before the player left.
        if (Played.IsResumed)
            return;
        // GetTimeTakenToCompleteLevel subtracts these ticks from the current ones: a difference of
        // 900,000,000 gives 90 seconds.
        QVPrefs.SetString(KEY_TICKS_LEVEL_START + KeySuffix, $"{GameTime.UtcNow.Ticks}");
        BoosterPrefs.ResetLevelBoosterUsage();
    }

    /// <summary>
    /// The tutorial level sends no start event, though its end is still reported.
    /// </summary>
    void FireDataTrackingEventForGameStart()
    {
        if (IsTutorial)
            return;
        var moves = QVGameManager.Instance.IsRebrandingUI() ? 1 : 0;
        var (report, offline) = (
            GameModes.Describe(Played.IsResumed ? LevelMoment.Resumed : LevelMoment.Started),
            GameAnalyticsEvents.OfflineFlag);
        if (Played.IsResumed)
            GameAnalyticsEvents.SendAddShippingInfo(
                "game_load", report.Mode, report.Detail, offline, report.DaysCompleted, moves);
        else
            GameAnalyticsEvents.SendView("game", report.Mode, offline, report.Detail, report.DaysCompleted, moves);
    }

    void FireDataTrackingEventForGameEnd()
    {
        // IsTutorial is read at this moment, so raising UnlockedLevel before this call would drop
        // the "tutorial" label from the first level's report.
        var report = GameModes.Describe(LevelMoment.Ended, IsTutorial ? "tutorial" : null);
        GameAnalyticsEvents.SendLevelComplete(
            "game_completion",
            report.Mode,
            GuessDataTrackingHandler.GetGuessedDictionaryString(),
            GetTimeTakenToCompleteLevel(),
            report.Detail,
            GameAnalyticsEvents.OfflineFlag,
            report.DaysCompleted,
            Is2026 ? BoosterPrefs.GetLevelBoosterUsageString() : null);
    }
}
