using Kestrane.Game.Core.Manager;
using Kestrane.Services;

namespace Kestrane.Game.Features.DailyChallenge;

/// <summary>
/// Offers one puzzle a day by the player's own calendar, and keeps how far they are in each and which ones they have won.
/// </summary>
public sealed class DailyChallengeController : AbstractSingleton<DailyChallengeController>
{
    const int WIN_STREAK_DAYS = 2;

    DailyChallengeUserInfo userInfo = new();
    IDailyChallengeCallbacks? callbacks;

    public bool IsDailyChallengeInit { get; private set; }

    /// <summary>The day whose puzzle is chosen: today's, until the player chooses another one.</summary>
    public DateTime CurrentDailyChallengeDate { get; private set; } = Today;

    static DateTime Today => Time.ToLocal(QVGameManager.GetUtcNow());

    static long Now => QVGameManager.GetUtcNowTicks();

    public void Init(IDailyChallengeCallbacks callbacks)
    {
        this.callbacks = callbacks;
        userInfo = DailyChallengeSaveInfoHandler.Load() ?? new();
        IsDailyChallengeInit = true;
        CheckForTodaysDailyChallenge();
        if (AfterDays(userInfo.lastCompletedDailyChallengeTicks_NoReset, Now, WIN_STREAK_DAYS))
            (userInfo.dailyChallengeWinStreak, userInfo.lastIncreasedWinStreakTicks) = (0, 0);
    }

    /// <summary>Offers today's puzzle, unless it is won.</summary>
    public void CheckForTodaysDailyChallenge()
    {
        CurrentDailyChallengeDate = Today;
        if (AfterDays(userInfo.lastShownDailyChallengeTicks, Now, 1))
        {
            (userInfo.lastShownDailyChallengeTicks, userInfo.lastCompletedDailyChallengeTicks) = (Now, 0);
            Save();
            callbacks?.ShowDailyChallenge(true, "");
        }
        else if (userInfo.lastCompletedDailyChallengeTicks == 0)
        {
            var progress = GetTodaysChallenge();
            callbacks?.ShowDailyChallenge(progress.Length == 0, progress);
        }
    }

    /// <summary>Chooses the puzzle of another day.</summary>
    public void OnNewDateSelected(int year, int month, int day)
    {
        CurrentDailyChallengeDate = new(year, month, day);
        var settings = GameSettings.Instance;
        settings.SetGameYear(year);
        settings.SetGameMonth(month);
        settings.SetGameDay(day);
        callbacks?.ShowDailyChallenge(false, GetTodaysChallenge());
    }

    /// <summary>How far the player is in the chosen puzzle; empty for one that was not begun.</summary>
    public string GetTodaysChallenge() =>
        userInfo.savedDailyChallengesWithMeta.GetValueOrDefault(GetCurrentDailyChallengeKey())?.progress ?? "";

    public string GetCurrentDailyChallengeKey() => FormatAsSaveKey(CurrentDailyChallengeDate);

    public void SaveCurrentDailyChallengeProgress(string currentDailyChallengeProgressJson)
    {
        var key = GetCurrentDailyChallengeKey();
        if (!userInfo.savedDailyChallengesWithMeta.TryGetValue(key, out var saved))
            userInfo.savedDailyChallengesWithMeta[key] = saved = new() { lastPlayedUTCTicks = Now };
        saved.progress = currentDailyChallengeProgressJson;
        Save();
        callbacks?.DailyChallengeProgressUpdated(currentDailyChallengeProgressJson);
    }

    /// <summary>Lets the player begin the chosen puzzle anew.</summary>
    public void ClearCurrentDailyChallengeProgress()
    {
        if (userInfo.savedDailyChallengesWithMeta.Remove(GetCurrentDailyChallengeKey()))
            Save();
    }

    /// <summary>Notes that the chosen puzzle is won. Each counts once, and the streak grows once a day.</summary>
    public void OnDailyChallengeCompleted(bool deleteSavedFile, bool sendDefaultEvents)
    {
        var day = CurrentDailyChallengeDate;
        if (CalendarIOManager.GetDayMedal(day) > 0)
        {
            Log.Info($"[DC] Date {day.Day}/{day.Month}/{day.Year} already completed. Skipping duplicate completion.");
            return;
        }
        CalendarIOManager.SetDayMedal(day);
        userInfo.lastCompletedDailyChallengeTicks = userInfo.lastCompletedDailyChallengeTicks_NoReset = Now;
        if (AfterDays(userInfo.lastIncreasedWinStreakTicks, Now, 1))
        {
            userInfo.dailyChallengeWinStreak++;
            userInfo.lastIncreasedWinStreakTicks = Now;
        }
        userInfo.gamesCompletedTotal++;
        if (sendDefaultEvents)
            AnalyticsService.Send("Level Complete", ("daily_challenge", $"{userInfo.gamesCompletedTotal:0000}"));
        if (deleteSavedFile)
            userInfo.savedDailyChallengesWithMeta.Remove(GetCurrentDailyChallengeKey());
        Save();
    }

    public int GetDailyChallengeWinStreak() => userInfo.dailyChallengeWinStreak;

    public void OnPlayClicked() => callbacks?.OnPlayClicked();

    public void OnCheckClicked() => callbacks?.OnCheckClicked();

    public void OnCloseClicked() => callbacks?.OnCloseClicked();

    /// <summary>Whether at least so many days have begun since an instant, by the player's calendar.</summary>
    public static bool AfterDays(long oldDate, long newDate, int days) => DayOf(newDate) >= DayOf(oldDate).AddDays(days);

    // Early versions wrote no zeros before single digits.
    static string FormatAsSaveKey(DateTime day) =>
        day < new DateTime(2024, 11, 1) ? $"{day.Year}{day.Month}{day.Day}" : $"{day:yyyyMMdd}";

    static DateTime DayOf(long ticks) => Time.ToLocal(new(ticks, DateTimeKind.Utc)).Date;

    void Save() => DailyChallengeSaveInfoHandler.Save(userInfo);
}
