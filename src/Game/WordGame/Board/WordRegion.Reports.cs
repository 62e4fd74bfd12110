using System.Globalization;
using Kestrane.Game.Analytics;
using Kestrane.Game.DailyChallenges;
using Kestrane.Game.Foundation;
using Kestrane.Game.Progression;
using Kestrane.Game.RushMode;
using Kestrane.Game.Startup;

namespace Kestrane.Game.WordGame.Board;

/// <content>Reports how levels begin and end.</content>
public sealed partial class WordRegion
{
    const string DATA_TRACKING_LEVEL = "dataTrackingLevel";
    const string KEY_TICKS_LEVEL_START = "levelstarttimeticks";

    public GuessDataTrackingHandler GuessDataTrackingHandler { get; } = new();

    /// <summary>Whether the player has begun the level before.</summary>
    public bool IsPreviouslyLoadedLevel { get; private set; }

    /// <summary>The level that was reported last.</summary>
    static int SavingDataForLevel
    {
        get => QVPrefs.GetInt(DATA_TRACKING_LEVEL, -1);
        set => QVPrefs.SetInt(DATA_TRACKING_LEVEL, value);
    }

    static bool IsTutorial => GameState.CurrentLevel == 0;

    static string? DailyMode =>
        IsDailyChallenge ? "daily_challenge" + GameSettings.Instance.GetCurrentDailyChallengeDate() : null;

    static int DaysCompleted => IsDailyChallenge ? DailyChallenge.GetCurrentDailyChallengeCompletedDays() : 0;

    static string RushMode => QVRushModeController.IsRushModeRestarted ? "rush_load" : "rush_new";

    /// <summary>How the level is played, as reports name it.</summary>
    public string GetCurrentGameModeForAnalytics() =>
        RushModePrefs.HasRushModeStarted ? RushMode
        : IsDailyChallenge ? "daily_challenge+" + GameSettings.Instance.GetCurrentDailyChallengeDate()
        : IsPreviouslyLoadedLevel ? "load_game" : "new_game";

    /// <summary>In seconds, also those before the player left it and came back.</summary>
    public static int GetTimeTakenToCompleteLevel() =>
        long.TryParse(QVPrefs.GetString(KEY_TICKS_LEVEL_START), CultureInfo.InvariantCulture, out var start)
            ? (int)((QVGameManager.GetUtcNowTicks() - start) / TimeSpan.TicksPerSecond)
            : 0;

    void StartTracking(bool isPreviouslyLoadedDC)
    {
        IsPreviouslyLoadedLevel = IsDailyChallenge ? isPreviouslyLoadedDC : SavingDataForLevel == GameState.CurrentLevel;
        GuessDataTrackingHandler.LoadDataTrackingDictionary(IsPreviouslyLoadedLevel);
        FireDataTrackingEventForGameStart();
        SavingDataForLevel = GameState.CurrentLevel;
        if (IsPreviouslyLoadedLevel)
            return;
        QVPrefs.SetString(KEY_TICKS_LEVEL_START, $"{QVGameManager.GetUtcNowTicks()}");
        BoosterPrefs.ResetLevelBoosterUsage();
    }

    void FireDataTrackingEventForGameStart()
    {
        if (IsTutorial)
            return;
        var moves = QVGameManager.Instance.IsRebrandingUI() ? 1 : 0;
        if (IsPreviouslyLoadedLevel)
        {
            GameAnalyticsEvents.SendAddShippingInfo(
                "game_load",
                RushModePrefs.HasRushModeStarted ? RushMode : DailyMode ?? "load_game",
                IsDailyChallenge ? "daily_challenge_loaded" : null,
                GameAnalyticsEvents.OfflineFlag,
                DaysCompleted,
                moves);
        }
        else
        {
            GameAnalyticsEvents.SendView(
                "game",
                QVRushModeController.HasRushModeStarted ? RushMode : IsDailyChallenge ? "daily_challenge" : "new_game",
                GameAnalyticsEvents.OfflineFlag,
                DailyMode,
                DaysCompleted,
                moves);
        }
    }

    void FireDataTrackingEventForGameEnd()
    {
        // The first level behind a rush still counts to it.
        var isRush = QVRushModeController.HasRushModeStarted || !Prefs.HasRushLevelCompleteEventSent;
        if (!Prefs.HasRushLevelCompleteEventSent)
            Prefs.HasRushLevelCompleteEventSent = true;
        GameAnalyticsEvents.SendLevelComplete(
            "game_completion",
            isRush ? RushMode : IsTutorial ? "tutorial" : IsPreviouslyLoadedLevel ? "load_game" : "new_game",
            GuessDataTrackingHandler.GetGuessedDictionaryString(),
            GetTimeTakenToCompleteLevel(),
            DailyMode,
            GameAnalyticsEvents.OfflineFlag,
            DaysCompleted,
            IsNew ? BoosterPrefs.GetLevelBoosterUsageString() : null);
    }
}
