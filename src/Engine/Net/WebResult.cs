namespace Kestrane.Engine.Net;

/// <summary>The state of a <see cref="WebCall"/>.</summary>
public enum WebResult
{
    /// <summary>Still running.</summary>
    InProgress,

    /// <summary>The response is complete.</summary>
    Success,

    /// <summary>No response: no connection, unknown host, timeout, or aborted.</summary>
    ConnectionError,

    /// <summary>The server returned an error status.</summary>
    ProtocolError,

    /// <summary>The response could not be read to its end.</summary>
    DataProcessingError,
}
