namespace Kestrane.Engine.Core;

/// <summary>What a game is started with.</summary>
public sealed record GameOptions
{
    /// <summary>The folder that holds everything the game stores.</summary>
    public required string DataFolder { get; init; }

    /// <summary>The folder with the packed content; by default the one beside the program.</summary>
    public string ContentFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>Shows placeholders for missing content and keeps plain and warning log lines.</summary>
    public bool Development { get; init; }

    /// <summary>No one watches: waits for the end of a frame do not wait.</summary>
    public bool Batch { get; init; }

    /// <summary>What the game stores need not outlast a power cut, so writing does not wait for the disk.</summary>
    public bool HasScratchData { get; init; }

    /// <summary>The product's name.</summary>
    public string Product { get; init; } = "Kestrane";

    /// <summary>The maker's name.</summary>
    public string Company { get; init; } = "Kestrane";

    /// <summary>The application's identifier.</summary>
    public string ApplicationId { get; init; } = "com.kestrane.game";

    /// <summary>The version, which reads as one decimal number.</summary>
    public string Version { get; init; } = "1.0";

    /// <summary>The link that the player opened the game by, if there was one.</summary>
    public string? Link { get; init; }
}
