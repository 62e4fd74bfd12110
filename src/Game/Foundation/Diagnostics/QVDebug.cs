using Kestrane.Services;

namespace Kestrane.Game.Foundation.Diagnostics;

/// <summary>Passes the game's log on to the reports of what went wrong.</summary>
public static class QVDebug
{
    public static void LogReceived(LogLine line)
    {
        if (MainThread.IsCurrent)
            CrashLog.Note(line);
    }

    /// <summary>Takes the lines of other threads at once: the main one may never come to them.</summary>
    public static void LogReceivedThreaded(LogLine line)
    {
        if (!MainThread.IsCurrent)
            CrashLog.Note(line with { Message = $"[Threaded] {line.Message}" });
    }
}
