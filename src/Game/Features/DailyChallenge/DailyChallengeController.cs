using System.Globalization;
using System.Runtime.CompilerServices;
using Kestrane.Game.Core.Records.Analytics;

namespace Kestrane.Game.Features.DailyChallenge;

/// <summary>
/// Offers one puzzle a day by the player's own calendar, and keeps how far they are in each and which ones they have won.
/// </summary>
public sealed partial class DailyChallengeController : AbstractSingleton<DailyChallengeController>
{
    const string ClearedKey = "ClearedDCSavedFiles";

    /// <summary>Raised when a day is chosen in the calendar.</summary>
    public static readonly Signal<DateTime> OnDateSelected = new();

    IDailyChallengeCallbacks? callbacks;
    DailyReminder.NotificationInfo? notificationInfo;

    /// <summary>The local date of the game's clock.</summary>
    public static DateTime Today => DayOf(Now);

    public bool IsDailyChallengeInit { get; private set; }

    /// <summary>The day whose puzzle is chosen: today's, until the player chooses another one.</summary>
    public DateTime CurrentDailyChallengeDate { get; private set; } = Today;

    /// <summary>The day of the last check; when it is not <see cref="Today"/>, another check is due.</summary>
    public DateTime TodaysDate { get; private set; }

    internal DailyChallengeUserInfo UserInfo { get; private set; } = new();

    /// <summary>Whether the player has paid for the chosen puzzle, and has neither solved it nor given it up.</summary>
    internal bool IsPaid
    {
        get => UserInfo.savedDailyChallengesWithMeta.GetValueOrDefault(GetCurrentDailyChallengeKey())?.isPaid == true;
        set
        {
            if (value == IsPaid)
                return;
            var (key, mappingKey) = (GetCurrentDailyChallengeKey(), CalendarIOManager.GetMappingKey(CurrentDailyChallengeDate));
            UserInfo.AddOrUpdate(key, mappingKey, GetTodaysChallenge(), removeOldestProgress: false);
            UserInfo.savedDailyChallengesWithMeta[key].isPaid = value;
            Save();
        }
    }

    static long Now => GameTime.UtcNow.Ticks;

    /// <summary>The present moment, or the last one of the day whose puzzle is still open after midnight.</summary>
    long WinMark =>
        ClockHistory.Mark() - (CurrentDailyChallengeDate == TodaysDate && TodaysDate < Today
            ? (Time.ToLocal(GameTime.UtcNow) - TodaysDate.AddDays(1)).Ticks + TimeSpan.TicksPerSecond
            : 0);

    /// <summary>Versions before November 2024 wrote no zeros before single digits.</summary>
    public static string FormatAsSaveKey(DateTime day) =>
        day < new DateTime(2024, 11, 1) ? GetChallengeKey(day) : $"{day.Year}{day.Month:00}{day.Day:00}";

    public static string GetChallengeKey(DateTime date) => $"{date.Year}{date.Month}{date.Day}";

    /// <summary>
    /// Starts as soon as the saves are loaded: before that an empty record would take the place of the player's.
    /// </summary>
    public void Init(string dailyChallengeStr, IDailyChallengeCallbacks callbacks, bool clearCompletedSavedFile = false)
    {
        this.callbacks = callbacks;
        notificationInfo = DailyReminder.Parse(dailyChallengeStr);
        SaveFileManager.OnDataLoaded(() =>
        {
            UserInfo = DailyChallengeSaveInfoHandler.Load() ?? new();
            UserInfo.PortToNewDCSaveStructure();
            if (clearCompletedSavedFile && !QVPrefs.HasKey(ClearedKey))
            {
                UserInfo.CleanUpOldSavedFiles();
                QVPrefs.SetInt(ClearedKey, 1);
            }

            IsDailyChallengeInit = true;
            CheckForTodaysDailyChallenge();
        });
    }

    /// <summary>Chooses today's puzzle and offers it, unless it is won.</summary>
    public void CheckForTodaysDailyChallenge()
    {
        if (!IsDailyChallengeInit)
            return;

        CurrentDailyChallengeDate = TodaysDate = Today;
        if (DayOf(UserInfo.lastShownDailyChallengeTicks) != Today)
        {
            (UserInfo.lastShownDailyChallengeTicks, UserInfo.lastCompletedDailyChallengeTicks) = (Now, 0);
            Save();
            DailyReminder.ScheduleNotificationForNextDay(notificationInfo);
        }

        if (CalendarIOManager.GetDayMedal(Today) == 0 && GetTodaysChallenge() is var progress)
            callbacks?.ShowDailyChallenge(progress.Length == 0, progress);
    }

    /// <summary>Chooses the puzzle of another day.</summary>
    public void OnNewDateSelected(DateTime day)
    {
        CurrentDailyChallengeDate = day;
        GameSettings.Instance.SetGameDate(day);
        OnDateSelected.Raise(day);
        callbacks?.ShowDailyChallenge(false, GetTodaysChallenge());
    }

    /// <summary>How far the player is in the chosen puzzle; empty for one that was not begun.</summary>
    public string GetTodaysChallenge() => GetSavedChallenge(GetCurrentDailyChallengeKey());

    /// <summary>The same for the puzzle of a save key.</summary>
    public string GetSavedChallenge(string date) => UserInfo.GetValue(date);

    public string GetCurrentDailyChallengeKey() => FormatAsSaveKey(CurrentDailyChallengeDate);

    public void SaveCurrentDailyChallengeProgress(string progress, bool removeOldestProgress = false)
    {
        if (progress.Length == 0 || !IsReady())
            return;

        var mappingKey = CalendarIOManager.GetMappingKey(CurrentDailyChallengeDate);
        UserInfo.AddOrUpdate(GetCurrentDailyChallengeKey(), mappingKey, progress, removeOldestProgress);
        Save();
        callbacks?.DailyChallengeProgressUpdated(progress);
    }

    /// <summary>Lets the player begin the chosen puzzle anew.</summary>
    public void ClearCurrentDailyChallengeProgress()
    {
        if (!IsDailyChallengeInit)
        {
            Log.Warning("[DC] Cannot clear progress - not initialized");
        }
        else if (UserInfo.Remove(GetCurrentDailyChallengeKey()))
        {
            Save();
            Log.Info($"[DC] Cleared progress for date: {GetCurrentDailyChallengeKey()}");
        }
    }

    /// <summary>Notes that the chosen puzzle is won. Each counts once, and the streak grows once a day.</summary>
    public void OnDailyChallengeCompleted(bool deleteSavedFile, bool sendDefaultEvents)
    {
        var day = CurrentDailyChallengeDate;
        if (!IsReady())
            return;
        if (CalendarIOManager.GetDayMedal(day) is > 0 and var medal)
        {
            Log.Info(
                $"[DC] Date {day.Day}/{day.Month}/{day.Year} already completed (medal={medal}). Skipping duplicate completion.");
            return;
        }

        new WinStreak(UserInfo).Add(WinMark);
        UserInfo.lastCompletedDailyChallengeTicks = Now;
        UserInfo.gamesCompletedTotal++;
        if (sendDefaultEvents)
            ReportCompletion();
        if (deleteSavedFile && UserInfo.Remove(GetCurrentDailyChallengeKey()))
            Log.Info($"[DC] removed entry as DC is completed : {UserInfo.ContainsDate(GetCurrentDailyChallengeKey())}");
        Save();
        CalendarIOManager.PutWinCalendarGame(day, isLate: day < TodaysDate);
    }

    /// <summary>A missed day ends it. It is wiped with the next win only: the clock may be wrong for one start.</summary>
    public int GetDailyChallengeWinStreak() => new WinStreak(UserInfo).Days;

    /// <summary>The chosen day as a title: "Mar. 7", or "Mar. 7 / Streak 3".</summary>
    public string GetDailyChallengeDateString(bool withStreak, string streakText, bool useLocalization)
    {
        var tag = CurrentDailyChallengeDate.ToString("MMM", CultureInfo.InvariantCulture);
        var english = $"{tag}{(tag == "May" ? "" : ".")} {CurrentDailyChallengeDate.Day}";
        var date = useLocalization ? LocalizationManager.Find(english) ?? english : english;
        return withStreak ? $"{date} / {streakText} {GetDailyChallengeWinStreak()}" : date;
    }

    public void OnPlayClicked()
    {
        CallbacksFor()?.OnPlayClicked();
        UserInfo.UpdateTime(GetCurrentDailyChallengeKey());
    }

    public void OnCheckClicked() => CallbacksFor()?.OnCheckClicked();

    public void OnCloseClicked() => CallbacksFor()?.OnCloseClicked();

    protected override void Init() => PlayerStat.OnSendPlayerStat.Add(FirstDailyEvents.CheckForDailyChallengeCPE);

    static DateTime DayOf(long ticks) => Time.ToLocal(new(ticks, DateTimeKind.Utc)).Date;

    void Save() => DailyChallengeSaveInfoHandler.Save(UserInfo);

    IDailyChallengeCallbacks? CallbacksFor([CallerMemberName] string button = "")
    {
        if (callbacks is null)
            Log.Error($"Daily Challenge Controller Callbacks not initialized in {button}!");
        return callbacks;
    }

    bool IsReady()
    {
        if (!IsDailyChallengeInit)
            Log.Warning("[DC] Daily challenge is not init.");
        return IsDailyChallengeInit;
    }

    void ReportCompletion()
    {
        var stat = new PlayerStat(useDefaultValues: true);
        stat.AddParameter("daily_challenge", $"{UserInfo.gamesCompletedTotal:D4}");
        stat.SendEvent("Level Complete");
    }
}
