/*
 * Logs a message below error level and also files it as a non-fatal crash report. Each entry point
 * hands File to Report, which keeps the severity key set until the report is filed. The appended
 * trace omits this class's own frames, including its lambdas.
 */
using System.Diagnostics;
using Kestrane.Services;

namespace Kestrane.Game.Foundation.Diagnostics;

/// <content>The game does not call these: it reports errors only.</content>
public static partial class FirebaseLog
{
    public static void Warn(string msg) => Report("Warn", () => File(msg, "warning", Log.Warning));

    public static void Debug(string msg) => Report("Debug", () => File(msg, "debug", Log.Info));

    /// <summary>The message, followed by the caller's stack trace.</summary>
    public static string AppendStacktrace(string msg) => msg + string.Concat(
        from frame in new StackTrace(fNeedFileInfo: true).GetFrames()
        let method = frame.GetMethod()
        where (method?.DeclaringType?.DeclaringType ?? method?.DeclaringType) != typeof(FirebaseLog)
        select $" @ {method?.DeclaringType?.Namespace ?? "??"}:{method?.Name}:{frame.GetFileLineNumber()}");

    static void File(string msg, string kind, Action<string> log)
    {
        // Logged first, so that the line is already a breadcrumb when the report is filed.
        log(msg);
        Guard($"Failed to log {kind} to Firebase", () => CrashLog.Report($"Non-fatal: {AppendStacktrace(msg)}"));
    }
}
