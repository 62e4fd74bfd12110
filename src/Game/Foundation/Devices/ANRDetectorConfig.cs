namespace Kestrane.Game.Foundation.Devices;

/// <summary>When the game counts as frozen, and what happens then.</summary>
public sealed record ANRDetectorConfig(
    bool closeAppBeforeGoogleANR = true, int anrCountUntilAdBlock = 2, int anrThresholdMs = 3500);
