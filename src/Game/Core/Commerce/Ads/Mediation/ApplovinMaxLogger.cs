using Kestrane.Services.Ads;

namespace Kestrane.Game.Core.Commerce.Ads.Mediation;

/// <summary>The log of the mediation adapter; silent unless a developer asks for it.</summary>
public static class ApplovinMaxLogger
{
    const string Key = "ShowQVAdsLogs";

    static readonly PerGame<bool?> showLogs = new(() => null);

    [DebugOption("Ads", Key)]
    public static bool ShowLogs
    {
        get => showLogs.Value ??= QVPrefs.GetInt(Key) == 1;
        set
        {
            QVPrefs.SetInt(Key, value ? 1 : 0);
            ClearCache();
        }
    }

    /// <summary>Whether every load, impression and click of the ad network is logged too.</summary>
    [DebugOption("Ads")]
    public static bool ApplovinVerboseLogging
    {
        get => QVPrefs.GetBool("ApplovinVerboseLogging", forcePlayerPrefs: true);
        set => QVPrefs.SetBool("ApplovinVerboseLogging", value, forcePlayerPrefs: true);
    }

    public static void ClearCache() => showLogs.Value = null;

    public static void Write(string message)
    {
        if (ShowLogs)
            Log.Info("ApplovinMax : " + message);
    }

    public static void Trace(string what, AdInfo ad)
    {
        if (ApplovinVerboseLogging)
            Log.Info($"ApplovinMax : {what} {ad}");
    }
}
