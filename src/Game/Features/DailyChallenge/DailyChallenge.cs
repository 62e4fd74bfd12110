using Kestrane.Game.Core.Levels;

namespace Kestrane.Game.Features.DailyChallenge;

/// <summary>
/// Brings the daily puzzle to the game screen. How far the player is in one is kept as its level and the words that they
/// have found, in one text.
/// </summary>
public sealed class DailyChallenge : Singleton<DailyChallenge>, IDailyChallengeCallbacks
{
    const string DAILY_CHALLENGE_DELIMITER = "===";

    static readonly PerGame<GameLevel[]> levels = new(ReadLevels);

    Action<bool>? onCalendarScreenStatus;

    /// <summary>Whether today's puzzle waits for the player, who has not begun it.</summary>
    public bool IsFirstTimePlayingCurrentChallenge { get; private set; }

    /// <summary>The level of the chosen puzzle; null when it was not begun.</summary>
    public GameLevel? CurrentDailyChallengeLevel { get; private set; }

    /// <summary>The number of that level and the answers that were found, as the board keeps them.</summary>
    public string CurrentDailyChallengeFoundWords { get; private set; } = "";

    /// <summary>Whether the next level begins with the calendar, so that the player can go on with another day.</summary>
    public bool ShouldOpenCalendarScreen { get; set; }

    /// <summary>Reads the puzzles of the new interface, once.</summary>
    public static void LoadDailyChallengeLevels2026() => _ = levels.Value;

    /// <summary>The new interface's puzzle of a day; null when there are no levels.</summary>
    public static GameLevel? GetDailyChallengeLevelForDate(int day, int month, int year) =>
        levels.Value is { Length: > 0 } all ? all[(new DateTime(year, month, day).DayOfYear - 1) % all.Length] : null;

    /// <summary>How many puzzles of the chosen month the player has won.</summary>
    public static int GetCurrentDailyChallengeCompletedDays() =>
        CalendarIOManager.GetCompletedDays(GameSettings.Instance.GetGameMonth(), GameSettings.Instance.GetGameYear());

    /// <summary>Begins to offer puzzles, once.</summary>
    /// <param name="onCalendarScreenStatus">Told whether the calendar lies over the game.</param>
    public void InitCallbacks(Action<bool> onCalendarScreenStatus)
    {
        var isFirst = this.onCalendarScreenStatus is null;
        this.onCalendarScreenStatus = onCalendarScreenStatus;
        if (isFirst)
            DailyChallengeController.Instance.Init(this);
    }

    /// <summary>Takes the player to the puzzles. As long as there is no calendar to choose from that is today's.</summary>
    public void OnButtonClick()
    {
        var controller = DailyChallengeController.Instance;
        controller.CheckForTodaysDailyChallenge();
        DailyChallengeProgressUpdated(controller.GetTodaysChallenge());
        controller.OnPlayClicked();
    }

    public void SaveDailyChallengeFoundLevelWords(string foundWords, GameLevel currentLevel) =>
        DailyChallengeController.Instance.SaveCurrentDailyChallengeProgress(
            Json.Write(currentLevel) + DAILY_CHALLENGE_DELIMITER + foundWords);

    public void ShowDailyChallenge(bool isFirstTimePlayingCurrentChallenge, string currentDailyChallengeProgress)
    {
        DailyChallengeProgressUpdated(currentDailyChallengeProgress);
        IsFirstTimePlayingCurrentChallenge = isFirstTimePlayingCurrentChallenge;
    }

    public void DailyChallengeProgressUpdated(string currentDailyChallengeProgress)
    {
        IsFirstTimePlayingCurrentChallenge = false;
        var parts = currentDailyChallengeProgress.Split(DAILY_CHALLENGE_DELIMITER);
        CurrentDailyChallengeLevel = parts[0].Length > 0 ? Json.Read<GameLevel>(parts[0]) : null;
        CurrentDailyChallengeFoundWords = parts is [_, var words] ? words : "";
    }

    public void OnPlayClicked()
    {
        OnCloseClicked();
        DailyPuzzle.Start(CurrentDailyChallengeLevel);
    }

    public void OnCheckClicked() => OnPlayClicked();

    public void OnCloseClicked() => onCalendarScreenStatus?.Invoke(false);

    static GameLevel[] ReadLevels()
    {
        var read = JsonArray.GetJsonArray<GameLevel>(Resources.Text("DailyChallengeLevels2026")?.Trim() ?? "[]");
        Log.Info($"[DailyChallenge] Loaded {read.Length} daily challenge levels for Update2026");
        return read;
    }
}
