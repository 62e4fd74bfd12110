namespace Kestrane.Game.Core.Start.Bundles.Downloads;

/// <summary>The timeouts of a download.</summary>
public static class BundleDownloadFailoverConfig
{
    static readonly PerGame<float> stall = new(() => 12);
    static readonly PerGame<float> overall = new(() => 0);

    /// <summary>How long it may go without new bytes.</summary>
    public static float StallTimeoutSeconds => stall.Value;

    /// <summary>How long it may take in all; 0 for no limit.</summary>
    public static float OverallTimeoutSeconds => overall.Value;

    public static void Configure(float? stallTimeoutSeconds = null, float? overallTimeoutSeconds = null)
    {
        const string ignoring = "[BundleDownloadFailoverConfig] Ignoring invalid";
        if (stallTimeoutSeconds > 0)
            stall.Value = stallTimeoutSeconds.Value;
        else if (stallTimeoutSeconds is not null)
            Log.Error($"{ignoring} stallTimeoutSeconds={stallTimeoutSeconds}; must be > 0.");
        if (overallTimeoutSeconds >= 0)
            overall.Value = overallTimeoutSeconds.Value;
        else if (overallTimeoutSeconds is not null)
            Log.Error($"{ignoring} overallTimeoutSeconds={overallTimeoutSeconds}; must be ≥ 0 (0 disables).");
    }
}
