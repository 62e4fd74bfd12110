namespace Kestrane.ContentServer;

/// <summary>What goes wrong with an answer.</summary>
public enum Fault
{
    None,

    /// <summary>Status 503.</summary>
    Unavailable,

    /// <summary>Status 404.</summary>
    NotFound,

    /// <summary>The file trickles in over some seconds.</summary>
    Slow,

    /// <summary>The connection ends in the middle of the file.</summary>
    Half,

    /// <summary>The connection stays open and nothing comes.</summary>
    Silent,
}
