using System.Text.Json;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.DailyChallenge.Host;
using Kestrane.Game.Features.DailyChallenge.Screens.Calendar;
using Kestrane.Game.Features.DailyCheckIn;
using Kestrane.Game.WordGame;

namespace Kestrane.Game.Features.DailyChallenge;

/// <summary>
/// Brings the daily puzzle to the game screen. How far the player is in one is kept as its level and the words that they
/// have found, in one text.
/// </summary>
public sealed class DailyChallenge : Singleton<DailyChallenge>, IDailyChallengeCallbacks
{
    const string Delimiter = "===";

    static readonly PerGame<GameLevel[]> levels = new(ReadLevels);

    string foundWords = "";
    Action<bool>? onCalendarScreenStatus;

    /// <summary>Whether today's puzzle waits for the player, who has neither begun it nor looked at the calendar.</summary>
    public bool IsFirstTimePlayingCurrentChallenge { get; private set; }

    /// <summary>The level of the chosen puzzle; null when it was not begun.</summary>
    public GameLevel? CurrentDailyChallengeLevel { get; private set; }

    /// <summary>Whether the next level begins with the calendar, so that the player can go on with another day.</summary>
    public bool ShouldOpenCalendarScreen { get; set; }

    /// <summary>The day whose new medal the calendar has not shown yet.</summary>
    public DateTime? JustWon { get; set; }

    /// <summary>Reads the puzzles of the new interface, once.</summary>
    public static void LoadDailyChallengeLevels2026() => _ = levels.Value;

    /// <summary>The new interface's puzzle of a day; null when there are no levels.</summary>
    public static GameLevel? GetDailyChallengeLevelForDate(DateTime day) =>
        levels.Value is { Length: > 0 } all ? all[(day.DayOfYear - 1) % all.Length] : null;

    /// <summary>How many puzzles of the chosen month the player has won.</summary>
    public static int GetCurrentDailyChallengeCompletedDays() =>
        CalendarIOManager.GetCompletedDays(GameSettings.Instance.GameDate.Month, GameSettings.Instance.GameDate.Year);

    /// <summary>Begins to offer puzzles, once.</summary>
    /// <param name="onCalendarScreenStatus">Told whether the calendar lies over the game.</param>
    public void InitCallbacks(Action<bool> onCalendarScreenStatus)
    {
        var isFirst = this.onCalendarScreenStatus is null;
        this.onCalendarScreenStatus = onCalendarScreenStatus;
        if (isFirst)
            DailyChallengeController.Instance.Init(QVGameManager.Instance.DailyChallengeStr, this);
    }

    /// <summary>Opens the calendar.</summary>
    public void OnButtonClick()
    {
        new CalendarScreen().Open();
        onCalendarScreenStatus?.Invoke(true);
    }

    /// <summary>The number of the chosen level and the answers that were found, as the board keeps them.</summary>
    public string GetDailyChallengeFoundLevelWords() => foundWords;

    public void SaveDailyChallengeFoundLevelWords(string foundWords, GameLevel currentLevel) =>
        DailyChallengeController.Instance.SaveCurrentDailyChallengeProgress(Json.Write(currentLevel) + Delimiter + foundWords);

    public void ClearCachedProgress()
    {
        ParseDailyChallengeLevelInfo("");
        Log.Info("[DailyChallenge] Cleared cached progress");
    }

    public void ShowDailyChallenge(bool isFirstTimePlayingCurrentChallenge, string currentDailyChallengeProgress)
    {
        if (isFirstTimePlayingCurrentChallenge && Prefs.UnlockedLevel != 0)
        {
            PopupQueue.Add(PopupTurn.Calendar, Invite);
            GameSettings.Instance.SetGameDate(DailyChallengeController.Today);
            JustWon = null;
        }

        DailyChallengeProgressUpdated(currentDailyChallengeProgress);
        IsFirstTimePlayingCurrentChallenge = isFirstTimePlayingCurrentChallenge;
    }

    public void DailyChallengeProgressUpdated(string currentDailyChallengeProgress)
    {
        IsFirstTimePlayingCurrentChallenge = false;
        ParseDailyChallengeLevelInfo(currentDailyChallengeProgress);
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

    void ParseDailyChallengeLevelInfo(string progress)
    {
        (CurrentDailyChallengeLevel, foundWords) = (null, "");
        var parts = progress.Split(Delimiter);
        try
        {
            CurrentDailyChallengeLevel = Json.Read<GameLevel>(parts[0]);
            foundWords = parts is [_, var words] ? words : "";
        }
        catch (JsonException e)
        {
            Log.Warning($"[DailyChallenge] The puzzle begins anew, because its progress cannot be read: {e.Message}");
        }
    }

    void Invite()
    {
        if (IsFirstTimePlayingCurrentChallenge
            && QVGameManager.Instance.IsRebrandingUI()
            && !DailyCheckInManager.IsRewardAvailable()
            && !GameModes.HoldsPopups
            && (!ExperimentHelper.IsUpdate2026Enabled() || MainController.Instance.IsOnHomeScreen))
        {
            DialogController.Instance.ShowDialog(DialogType.DailyChallenge);
        }
    }
}
