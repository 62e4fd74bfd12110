namespace Kestrane.Game.Features.Rush;

/// <summary>The rush's lines in the log.</summary>
static class RushLog
{
    const string Tag = "[RushMode] ";

    public static void Info(string text) => Log.Info(Tag + text);

    /// <summary>For what is told every second, which would fill a player's log.</summary>
    public static void Tick(string text)
    {
        if (GameInstance.Current.Options.Development)
            Info(text);
    }

    public static void Warn(string text) => Log.Warning(Tag + text);

    public static void Error(string text) => Log.Error(Tag + text);
}
