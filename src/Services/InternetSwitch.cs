namespace Kestrane.Services;

/// <summary>The simulated internet: the delay is the ping time, and failing means that no site is reachable.</summary>
public sealed record InternetSwitch : ServiceSwitch
{
    public bool IPv6 { get; init; } = true;

    /// <summary>Whether the connection is a mobile network.</summary>
    public bool Carrier { get; init; }
}
