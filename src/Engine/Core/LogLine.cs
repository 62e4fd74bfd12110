namespace Kestrane.Engine.Core;

/// <summary>A line of the log.</summary>
/// <param name="Level">The severity.</param>
/// <param name="Message">The text, which begins with its area in brackets.</param>
/// <param name="Stack">The stack trace of an error; empty otherwise.</param>
public readonly record struct LogLine(LogLevel Level, string Message, string Stack)
{
    /// <summary>The formatted line, with an error's stack trace below it.</summary>
    public override string ToString() =>
        Level switch
        {
            LogLevel.Info => Message,
            LogLevel.Warning => "warning: " + Message,
            _ => "error: " + Message + (Stack.Length > 0 ? Environment.NewLine + Stack : ""),
        };
}
