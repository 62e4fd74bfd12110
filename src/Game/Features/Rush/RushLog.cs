namespace Kestrane.Game.Features.Rush;

/// <summary>The rush's lines in the log.</summary>
static class RushLog
{
    const string Tag = "[RushMode] ";

    public static void Info(string text) => Log.Info(Tag + text);

    public static void Warn(string text) => Log.Warning(Tag + text);

    public static void Error(string text) => Log.Error(Tag + text);
}
