namespace Kestrane.Game.Foundation.Devices;

/// <summary>When the game counts as stuck, and what follows.</summary>
public sealed record ANRDetectorConfig(
    bool closeAppBeforeGoogleANR = true, int anrCountUntilAdBlock = 2, int anrThresholdMs = 3500);
