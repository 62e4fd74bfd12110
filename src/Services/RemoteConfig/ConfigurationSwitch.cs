namespace Kestrane.Services.RemoteConfig;

/// <summary>The simulated behaviour of remote config.</summary>
public sealed record ConfigurationSwitch : ServiceSwitch
{
    /// <summary>Whether the fetch is still pending when the server answers.</summary>
    public bool Pending { get; init; }

    /// <summary>Whether the server throttles the fetch.</summary>
    public bool Throttled { get; init; }
}
