using System.Diagnostics;
using Kestrane.Services;

namespace Kestrane.Game.Foundation.Diagnostics;

/// <summary>Writes a message to the log and to the crash reporter. No call throws.</summary>
public static class FirebaseLog
{
    const string SeverityKey = "Log Severity";

    public static void Error(string msg) => Report("Error", () => Log.Error(msg)); // of which the log files a report

    public static void Warn(string msg) => Report("Warn", () => File(msg, "warning", Log.Warning));

    public static void Debug(string msg) => Report("Debug", () => File(msg, "debug", Log.Info));

    /// <summary>Sets a custom key that every later report includes.</summary>
    public static void SetKey(string key, string value) =>
        Guard($"Failed to set key {key} to {value} in Firebase", () => CrashLog.SetKey(key, value));

    /// <summary>Adds a breadcrumb to the next report.</summary>
    public static void CrashlyticsLog(string msg) =>
        Guard("Failed to log to Firebase", () => CrashLog.AddBreadcrumb(msg));

    /// <summary>The message, followed by the caller's stack trace.</summary>
    public static string AppendStacktrace(string msg) => msg + string.Concat(
        from frame in new StackTrace(fNeedFileInfo: true).GetFrames()
        let method = frame.GetMethod()
        where (method?.DeclaringType?.DeclaringType ?? method?.DeclaringType) != typeof(FirebaseLog)
        select $" @ {method?.DeclaringType?.Namespace ?? "??"}:{method?.Name}:{frame.GetFileLineNumber()}");

    static void Report(string severity, Action report)
    {
        SetKey(SeverityKey, severity);
        report();
        SetKey(SeverityKey, "");
    }

    static void File(string msg, string kind, Action<string> log)
    {
        log(msg);
        Guard($"Failed to log {kind} to Firebase", () => CrashLog.Report($"Non-fatal: {AppendStacktrace(msg)}"));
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
