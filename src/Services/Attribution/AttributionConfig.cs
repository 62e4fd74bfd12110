namespace Kestrane.Services.Attribution;

/// <summary>What the attribution service is started with.</summary>
/// <param name="AppToken">Identifies the game.</param>
/// <param name="Environment">Whether its sessions count.</param>
/// <param name="Logging">How much the service itself logs.</param>
public sealed record AttributionConfig(
    string AppToken, AttributionConfig.Environments Environment, AttributionConfig.LogLevels Logging)
{
    public enum Environments
    {
        Production,
        Sandbox,
    }

    public enum LogLevels
    {
        Suppress,
        Verbose,
    }

    /// <summary>The file in which a manufacturer marks a preinstalled copy; null for all others.</summary>
    public string? PreinstallFilePath { get; init; }
}
