namespace Kestrane.Services;

/// <summary>The simulated behaviour of the studio's cloud functions.</summary>
public sealed record FunctionSwitch : ServiceSwitch
{
    /// <summary>A real server to ask instead, such as "http://localhost:5001".</summary>
    public string Host { get; init; } = "";
}
