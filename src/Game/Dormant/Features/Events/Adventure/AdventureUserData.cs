/*
 * Keeps the adventure's progress in one save file, each property reading and writing its own key
 * through Get and Set with no copy held here. A key that was never written reads as 0 or false,
 * and the time checks rely on this: ticks of 0 mean that it has not happened. The other methods
 * work on these properties, for cooldowns, resets and the count of days in a row.
 * MigrateFromPlayerPrefs has to run before the progress is used, as it may overwrite it.
 */
using System.Text.Json;

namespace Kestrane.Game.Dormant.Features.Events.Adventure;

/// <summary>The player's progress in the daily adventure. Times are UTC ticks.</summary>
public static class AdventureUserData
{
    const string Tag = "[AdventureUserData]";
    const string File = "adventure_data";
    /// <summary>
    /// Lies in the same file as the progress, so ResetAllData clears it too and the next Initialize
    /// looks for the old preference again.
    /// </summary>
    const string MigratedKey = "adv_migrated";
    const string OldKey = "DidudivoRararezad_UserData";
    /// <summary>
    /// Measured as elapsed time, not calendar days: after a streak on Monday at 10:00, Wednesday at
    /// 09:00 still continues the row, and 11:00 does not.
    /// </summary>
    const int MostDaysInARow = 2;

    /// <summary>
    /// Counts from 0 and returns to 0 after the last stage.
    /// </summary>
    public static int CurrentStage { get => Get<int>("adv_currentStage"); set => Set("adv_currentStage", value); }

    public static int CurrentStageProgress
    {
        get => Get<int>("adv_currentStageProgress");
        set => Set("adv_currentStageProgress", value);
    }

    public static int TotalStreakChallengesCompleted
    {
        get => Get<int>("adv_totalStreakCompleted");
        set => Set("adv_totalStreakCompleted", value);
    }

    public static int DailyWinStreak { get => Get<int>("adv_dailyWinStreak"); set => Set("adv_dailyWinStreak", value); }

    public static int BestDailyWinStreak
    {
        get => Get<int>("adv_bestDailyWinStreak");
        set => Set("adv_bestDailyWinStreak", value);
    }

    public static long LastStreakCompletedTicks
    {
        get => Get<long>("adv_lastStreakCompletedTicks");
        set => Set("adv_lastStreakCompletedTicks", value);
    }

    public static int LavaQuestProgress { get => Get<int>("adv_lavaQuestProgress"); set => Set("adv_lavaQuestProgress", value); }

    public static bool LavaQuestEliminated
    {
        get => Get<bool>("adv_lavaQuestEliminated");
        set => Set("adv_lavaQuestEliminated", value);
    }

    /// <summary>
    /// The moment the wait ends; 0 or a time gone by means no cooldown.
    /// </summary>
    public static long LavaQuestCooldownEndTicks
    {
        get => Get<long>("adv_lavaQuestCooldownEndTicks");
        set => Set("adv_lavaQuestCooldownEndTicks", value);
    }

    public static int TotalLavaQuestCompleted
    {
        get => Get<int>("adv_totalLavaQuestCompleted");
        set => Set("adv_totalLavaQuestCompleted", value);
    }

    public static int TotalLavaQuestFailed
    {
        get => Get<int>("adv_totalLavaQuestFailed");
        set => Set("adv_totalLavaQuestFailed", value);
    }

    public static long LastChallengeStartedTicks
    {
        get => Get<long>("adv_lastChallengeStartedTicks");
        set => Set("adv_lastChallengeStartedTicks", value);
    }

    public static long LastChallengeCompletedTicks
    {
        get => Get<long>("adv_lastChallengeCompletedTicks");
        set => Set("adv_lastChallengeCompletedTicks", value);
    }

    /// <summary>
    /// A running sum over both kinds of challenge, which no reset but ResetAllData clears.
    /// </summary>
    public static int TotalRewardsEarned
    {
        get => Get<int>("adv_totalRewardsEarned");
        set => Set("adv_totalRewardsEarned", value);
    }

    public static bool HasSeenTutorial { get => Get<bool>("adv_hasSeenTutorial"); set => Set("adv_hasSeenTutorial", value); }

    /// <summary>The card collection's flag, which it reads itself; players' saves have it in this file.</summary>
    public static bool HasSeenPackTutorial
    {
        get => Get<bool>("adv_hasSeenPackTutorial");
        set => Set("adv_hasSeenPackTutorial", value);
    }

    /// <summary>
    /// If no streak was ever completed, this spans the time since the year 1, far over any limit.
    /// </summary>
    static TimeSpan SinceLastStreak => TimeSpan.FromTicks(GameTime.UtcNow.Ticks - LastStreakCompletedTicks);

    public static bool IsInCooldown() => GetCooldownRemaining() > TimeSpan.Zero;

    /// <summary>
    /// Held at zero once the end has passed, so callers never see a negative time.
    /// </summary>
    public static TimeSpan GetCooldownRemaining() => new(Math.Max(0, LavaQuestCooldownEndTicks - GameTime.UtcNow.Ticks));

    /// <summary>
    /// Without a full reset CurrentStage is written back unchanged, and only the levels within the
    /// stage are lost.
    /// </summary>
    public static void ResetStreakProgress(bool fullReset) =>
        (CurrentStageProgress, CurrentStage) = (0, fullReset ? 0 : CurrentStage);

    public static void ResetLavaQuestProgress() =>
        (LavaQuestProgress, LavaQuestEliminated, LavaQuestCooldownEndTicks) = (0, false, 0);

    /// <summary>Counts a completed streak towards the days in a row; a second one on the same day does not count.</summary>
    public static void UpdateDailyWinStreak()
    {
        // A first streak also lands here and starts the row at 1. Otherwise a new UTC date adds
        // one, and the same date leaves the count alone.
        if (SinceLastStreak.TotalDays > MostDaysInARow)
            DailyWinStreak = 1;
        else if (new DateTime(LastStreakCompletedTicks).Date != GameTime.UtcNow.Date)
            DailyWinStreak++;
        BestDailyWinStreak = Math.Max(BestDailyWinStreak, DailyWinStreak);
        // Written last, because the checks above need the time of the streak before.
        LastStreakCompletedTicks = GameTime.UtcNow.Ticks;
    }

    /// <summary>
    /// Run at start-up, so that a broken row shows 0 before the next win makes it 1. The best row
    /// is kept.
    /// </summary>
    public static void CheckAndResetDailyWinStreak(int maxDaysBetween = MostDaysInARow)
    {
        if (LastStreakCompletedTicks > 0 && SinceLastStreak.TotalDays > maxDaysBetween)
            DailyWinStreak = 0;
    }

    public static void ResetAllData()
    {
        SaveFileManager.DeleteFile(SaveFileManager.GetSaveFile(File));
        Log.Info($"{Tag} All data reset to defaults");
    }

    /// <summary>Brings over, once, what older versions kept in a preference. A failure is not tried again.</summary>
    public static void MigrateFromPlayerPrefs()
    {
        if (SaveFileManager.Get(MigratedKey, false, File))
        {
            Log.Info($"{Tag} Already migrated to SaveFileManager");
            return;
        }
        if (QVPrefs.HasKey(OldKey))
            Migrate(QVPrefs.GetString(OldKey));
        else
            Log.Info($"{Tag} No old PlayerPrefs data found - fresh install");
        // Set on a fresh install too, so the old preference is looked for just once.
        SaveFileManager.Set(MigratedKey, true, File);
    }

    static void Migrate(string json)
    {
        Log.Info($"{Tag} Migrating from PlayerPrefs to SaveFileManager...");
        try
        {
            Json.Read<OldUserDataFormat>(json)?.CopyToSaveFile();
            Log.Info($"{Tag} Migration complete - all data transferred");
            // Deleted only after the copy, so JSON that cannot be read leaves the preference in
            // place.
            QVPrefs.DeleteKey(OldKey);
            Log.Info($"{Tag} Old PlayerPrefs key deleted");
        }
        catch (JsonException e)
        {
            Log.Error($"{Tag} Migration failed: {e.Message}");
        }
    }

    /// <summary>
    /// The struct constraint makes default(T) a plain 0 or false for a missing key.
    /// </summary>
    static T Get<T>(string key)
        where T : struct => SaveFileManager.Get(key, default(T), File);

    static void Set<T>(string key, T value) => SaveFileManager.Set(key, value, File);
}
