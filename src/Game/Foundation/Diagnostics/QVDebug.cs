using Kestrane.Services;

namespace Kestrane.Game.Foundation.Diagnostics;

/// <summary>Forwards the game's log to the crash reporter as breadcrumbs.</summary>
public static class QVDebug
{
    public static void LogReceived(LogLine line)
    {
        if (MainThread.IsCurrent)
            Forward(line);
    }

    /// <summary>Forwards the lines of other threads at once, since the main thread may be the one that hangs.</summary>
    public static void LogReceivedThreaded(LogLine line)
    {
        if (!MainThread.IsCurrent)
            Forward(line with { Message = $"[Threaded] {line.Message}" });
    }

    /// <summary>Also files a report with the preceding breadcrumbs.</summary>
    public static void LogError(string msg, string stackTrace) => CrashLog.Report($"[E] {msg}\n{stackTrace}".TrimEnd());

    public static void LogWarning(string msg, string stackTrace) => Log($"[W] {msg}", stackTrace);

    public static void Log(string msg, string stackTrace) => FirebaseLog.CrashlyticsLog($"{msg}\n{stackTrace}".TrimEnd());

    static void Forward(LogLine line)
    {
        Action<string, string> write = line.Level switch
        {
            LogLevel.Error => LogError,
            LogLevel.Warning => LogWarning,
            _ => Log,
        };
        write(line.Message, line.Stack);
    }
}
