namespace Kestrane.Engine.Core;

/// <summary>
/// The running game's log. Lines begin with their area in brackets: "[Resources] No picture 'Shop/Pig'". Release builds keep
/// errors only.
/// </summary>
public static class Log
{
    static readonly PerGame<State> state = new(() => new());

    /// <summary>Every line, on the thread that wrote it.</summary>
    public static readonly Signal<LogLine> OnLineOfAnyThread = new();

    /// <summary>Every line, on the main thread; lines of other threads arrive one frame later.</summary>
    public static readonly Signal<LogLine> OnLine = new();

    /// <summary>Logs an event.</summary>
    public static void Info(string message) => Write(LogLevel.Info, message, "");

    /// <summary>Logs something unexpected that the game can cope with.</summary>
    public static void Warning(string message) => Write(LogLevel.Warning, message, "");

    /// <summary>Logs a failure.</summary>
    public static void Error(string message, Exception? exception = null) =>
        Write(
            LogLevel.Error,
            exception is null ? message : $"{message}: {exception.GetType().Name}: {exception.Message}",
            // A stack trace says nothing useful about a full disk or a read-only folder.
            exception is IOException or UnauthorizedAccessException ? "" : exception?.StackTrace ?? Environment.StackTrace);

    /// <summary>Runs <paramref name="work"/>; an exception is logged under <paramref name="area"/> and swallowed.</summary>
    public static bool Guard(string area, Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception e)
        {
            Error($"{area} {PlaceOf(work)} failed", e);
            return false;
        }
    }

    /// <summary>The name of a delegate's method, or of the method that contains the lambda.</summary>
    internal static string PlaceOf(Delegate work)
    {
        // The compiler names a lambda inside Shop.Open something like "Shop.<>c.<Open>b__2_0".
        var type = work.Method.DeclaringType;
        while (type is { Name: ['<', ..], DeclaringType: { } outer })
            type = outer;
        return $"{type?.Name}.{(work.Method.Name.Split('<', '>') is [_, var name, ..] ? name : work.Method.Name)}";
    }

    static void Write(LogLevel level, string message, string stack)
    {
        var game = GameInstance.CurrentOrNull;
        if (level != LogLevel.Error && game is { Options.Development: false })
            return;
        var line = new LogLine(level, message, stack);
        if (game is null)
        {
            Console.Error.WriteLine(line);
            return;
        }
        game.Host.Write(line);
        Announce(OnLineOfAnyThread, line);
        if (MainThread.IsCurrent)
            Announce(OnLine, line);
        else
            MainThread.Post(() => Announce(OnLine, line));
    }

    // A listener that logs would recurse forever.
    static void Announce(Signal<LogLine> signal, LogLine line)
    {
        var announcing = state.Value.Announcing;
        if (announcing.Value)
            return;
        announcing.Value = true;
        signal.Raise(line);
        announcing.Value = false;
    }

    // Not disposed with the game, because other things may log while they are disposed.
    sealed class State
    {
        public ThreadLocal<bool> Announcing { get; } = new();
    }
}
