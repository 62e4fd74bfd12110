/*
 * Offers the daily challenge's state in the debug console, where attributes turn properties into
 * values and methods into commands. Most of them pass straight through to the controller, so a
 * change here alters the player's real record. Only the system time switch keeps a preference of
 * its own.
 */
namespace Kestrane.Game.Features.DailyChallenge;

/// <summary>The daily challenge and the score tables in the console.</summary>
static class DailyChallengeOptions
{
    const string Category = "Daily Challenge";
    const string SystemTimeKey = "Debug_UseSystemTime";

    static DailyChallengeController Controller => DailyChallengeController.Instance;

    [DebugOption(Category, "Chosen Day")]
    static string ChosenDay => Controller.GetDailyChallengeDateString(withStreak: true, "Streak", useLocalization: false);

    [DebugOption(Category, "Win Streak", Min = 0)]
    static int WinStreak
    {
        get => Controller.GetDailyChallengeWinStreak();
        set => Controller.UpdateDailyChallengeWinStreak(value);
    }

    /// <summary>
    /// Turns the stored ticks into a date; 0, which stands for never, shows as 0001-01-01
    /// 00:00:00Z.
    /// </summary>
    [DebugOption(Category, "Last Offered")]
    static string LastOffered => $"{new DateTime(Controller.GetLastShownDailyChallengeTicks()):u}";

    /// <summary>Setting it gives the chosen month's first days a medal and takes it from the others.</summary>
    [DebugOption(Category, "Days Won In Month", Min = 0, Max = CalendarIOManager.MostDays)]
    internal static int DaysWon
    {
        get => DailyChallenge.GetCurrentDailyChallengeCompletedDays();
        set
        {
            var day = GameSettings.Instance.GameDate;
            // A value of 3 gives 1, 1, 1 and then zeros. The list has MostDays entries whatever
            // the month's length.
            var medals = Enumerable.Range(0, CalendarIOManager.MostDays).Select(index => index < value ? 1 : 0);
            CalendarIOManager.SaveMonthRanking(day.Month, day.Year, [.. medals]);
        }
    }

    /// <summary>Opens the calendar on the device's month, wherever the game's clock stands.</summary>
    [DebugOption(Category, "Use System Time", ForDevelopment = true)]
    internal static bool UseSystemTime
    {
        // Outside a development game this reads false, even when the stored preference is 1.
        get => GameInstance.Current.Options.Development && QVPrefs.GetInt(SystemTimeKey) != 0;
        set => QVPrefs.SetInt(SystemTimeKey, value ? 1 : 0);
    }

    [DebugOption(Category, "Lengthen Win Streak")]
    static void LengthenWinStreak() => Controller.IncrementDailyChallengeWinStreak();

    [DebugOption(Category, "Offer Today Again")]
    static void OfferAgain()
    {
        // The reset to never has to come before the check, which otherwise would still find the
        // earlier offer.
        Controller.UpdateLastShownDailyChallengeTicks(0);
        Controller.CheckForTodaysDailyChallenge();
    }

    /// <summary>
    /// With true it also looks for the still older file, which the migration at the start leaves
    /// out.
    /// </summary>
    [DebugOption(Category, "Import Old Records")]
    static void ImportOldRecords() => DailyChallengeSaveInfoHandler.MigratePreSept2024Save(checkForLegacySave: true);
}
