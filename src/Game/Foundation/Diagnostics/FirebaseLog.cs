using Kestrane.Services;

namespace Kestrane.Game.Foundation.Diagnostics;

/// <summary>Writes a message to the log and to the crash reporter. No call throws.</summary>
public static partial class FirebaseLog
{
    const string SeverityKey = "Log Severity";

    public static void Error(string msg) => Report("Error", () => Log.Error(msg)); // of which the log files a report

    /// <summary>Sets a custom key that every later report includes.</summary>
    public static void SetKey(string key, string value) =>
        Guard($"Failed to set key {key} to {value} in Firebase", () => CrashLog.SetKey(key, value));

    /// <summary>Adds a breadcrumb to the next report.</summary>
    public static void CrashlyticsLog(string msg) =>
        Guard("Failed to log to Firebase", () => CrashLog.AddBreadcrumb(msg));

    static void Report(string severity, Action report)
    {
        SetKey(SeverityKey, severity);
        report();
        SetKey(SeverityKey, "");
    }

    // Every log line goes to the crash reporter, so its own failures must bypass the log.
    static void Guard(string failure, Action call)
    {
        try
        {
            call();
        }
        catch (Exception e)
        {
            GameInstance.Current.Host.Write(new(LogLevel.Error, $"{failure}: {e.Message}", ""));
        }
    }
}
