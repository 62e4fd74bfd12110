namespace Kestrane.Engine.Core;

/// <summary>What a game is started with.</summary>
public sealed record GameOptions
{
    /// <summary>The folder that holds everything the game stores.</summary>
    public required string DataFolder { get; init; }

    /// <summary>The folder with the packed content; by default the one beside the program.</summary>
    public string ContentFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>Shows placeholders for missing content and keeps info and warning log lines.</summary>
    public bool Development { get; init; }

    /// <summary>Headless mode: waits for the end of a frame do not wait.</summary>
    public bool Batch { get; init; }

    /// <summary>The data need not survive a power cut, so writes are not flushed to disk.</summary>
    public bool HasScratchData { get; init; }

    /// <summary>Called by whatever thread has just changed a file: a test can cut the power there.</summary>
    public Action? OnFileChanged { get; init; }

    /// <summary>The product's name.</summary>
    public string Product { get; init; } = "Kestrane";

    /// <summary>The company's name.</summary>
    public string Company { get; init; } = "Kestrane";

    /// <summary>The application's identifier.</summary>
    public string ApplicationId { get; init; } = "com.kestrane.game";

    /// <summary>The version, which parses as a decimal number.</summary>
    public string Version { get; init; } = "1.0";

    /// <summary>The deep link that the game was opened with, if any.</summary>
    public string? Link { get; init; }
}
