/*
 * Exposes build details, test overrides, crash triggers and a link as static members marked with
 * DebugOption. The day offset and the frame threshold are also written to QVPrefs, from which
 * OnCreated reads them at the next start. Getters that need the manager test Available first and
 * otherwise return a fixed value.
 */
using System.Globalization;
using Kestrane.Game.Core.Online.Pages;
using Kestrane.Services;

namespace Kestrane.Game.Core.Start.Manager;

/// <content>Console options.</content>
public sealed partial class QVGameManager
{
    [DebugOption("Info", "commitHash")]
    static string Commit => BuildInfo.Commit;

    [DebugOption("Info", "buildTime")]
    static string BuildTime => BuildInfo.Time;

    // Clamped, because a date beyond the calendar's range would break saving.
    [DebugOption("Overrides", Min = -36500, Max = 36500)]
    static int AdvanceDays
    {
        get => AdvancingDays;
        // Changes the running offset and stores the same number in one step.
        set => QVPrefs.SetInt(AdvancedDaysKey, AdvancingDays = value);
    }

    [DebugOption("Overrides")]
    static string CurrentDate => Available ? GameTime.UtcNow.ToString(CultureInfo.InvariantCulture) : "";

    /// <summary>Simulates a device without a network for the rest of the run.</summary>
    [DebugOption("Overrides")]
    static bool Offline { get => LocalServices.Current.Offline; set => LocalServices.Current.Offline = value; }

    [DebugOption("Crash Testing", nameof(AnrWarningThreshold), Step = 0.2, Min = 0)]
    static float LongestFrame
    {
        // The fallback of 1 matches the default that OnCreated uses when nothing is stored.
        get => Available ? Instance.AnrWarningThreshold : 1;
        set => QVPrefs.SetFloat("AnrWarningThreshold", Instance.AnrWarningThreshold = value);
    }

    [DebugOption("Crash Testing")]
    static int DetectedANRsThisVersion
    {
        get => DeviceInfo.DetectedANRs;
        set => DeviceInfo.DetectedANRs = value;
    }

    /// <summary>
    /// Blocks the calling thread for five seconds; if that thread runs the frames, ReportLongFrame
    /// warns at the next update while the threshold is lower, as the default of 1 is.
    /// </summary>
    [DebugOption("Crash Testing", ForDevelopment = true)]
    static void TriggerANR() => Thread.Sleep(TimeSpan.FromSeconds(5));

    [DebugOption("Crash Testing", ForDevelopment = true)]
    static void SpamUncaughtExceptions()
    {
        Log.Error("Begin exception spam");
        ((List<int>)null!).Set(0, 0);
    }

    [DebugOption("Crash Testing", ForDevelopment = true)]
    static void CauseNativeCrashAbort()
    {
        Log.Error("Sending Abort Crash");
        // Ends the process at once without running finally blocks, so the log line has to come
        // first.
        Environment.FailFast("A developer asked for this crash.");
    }

    [DebugOption("Links")]
    static void OpenGameUpdateRatingLink() => WebPages.Open(Instance.GetUpdateGameLink());
}
