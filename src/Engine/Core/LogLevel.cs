namespace Kestrane.Engine.Core;

/// <summary>The severity of a log line.</summary>
public enum LogLevel
{
    /// <summary>Something happened.</summary>
    Info,

    /// <summary>Something is odd, and the game copes.</summary>
    Warning,

    /// <summary>Something failed.</summary>
    Error,
}
