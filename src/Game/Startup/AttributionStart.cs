/*
 * Run is a coroutine that asks for origin, device id and analytics id, then handles the answers in
 * a fixed order. A missing device id only skips NoteDevice, while a missing origin ends the run,
 * because the launch report needs its network. What is learned goes to the QVGameManager, whose ad
 * settings change on the way.
 */
using System.Collections;
using Kestrane.Game.Foundation;
using Kestrane.Services;

namespace Kestrane.Game.Startup;

/// <summary>
/// Finds out where the player came from. Whoever is paid elsewhere for playing sees ads by rules of their own.
/// </summary>
sealed class AttributionStart(QVGameManager manager)
{
    const string LaunchKey = "firebaseId";

    static readonly string[] payingNetworks =
        ["tapjoy", "mistplay", "adaction", "adgate", "prodege", "tyrads", "influence", "adjoe"];

    /// <summary>Asks the services, whose answers count whenever they come.</summary>
    public IEnumerator Run()
    {
        // All three requests start before the first wait, so they can run side by side.
        var (origin, deviceId) = (AttributionService.GetOrigin(), AttributionService.GetDeviceId());
        var analyticsId = AnalyticsService.GetInstanceId();
        // Applies what IsIncentUser says already, without waiting for an answer; NoteOrigin
        // repeats it once the network is known.
        ChooseAdRules();
        yield return deviceId;
        if (deviceId.IsCompletedSuccessfully)
            NoteDevice(deviceId.Result);
        yield return origin;
        if (!origin.IsCompletedSuccessfully)
            yield break;
        NoteOrigin(origin.Result);
        yield return analyticsId;
        if (analyticsId.IsCompletedSuccessfully)
            ReportLaunch(analyticsId.Result, origin.Result.Network);
    }

    static void ReportLaunch(string id, string network)
    {
        // An id that was reported before is not sent again, so a launch counts once for each new
        // id.
        if (QVPrefs.GetString(LaunchKey) == id)
            return;
        QVPrefs.SetString(LaunchKey, id);
        AnalyticsService.Send("Achievement", ("counter", "app_launch"), ("type", id), ("type_2", network));
    }

    void NoteDevice(string id)
    {
        CrashLog.SetKey("adjustid", id);
        manager.SetSessionInfo(id);
        if (manager.Configuration.Get<string>("GrantVIPJson").Contains(id))
            manager.ShowAds = false;
    }

    void NoteOrigin(Origin origin)
    {
        QVPrefs.SetString("AdjustCampaign", origin.Campaign);
        QVPrefs.SetString("AdjustAdgroup", origin.AdGroup);
        if (origin.Network.Length == 0)
            return;
        // Configured names extend the built-in ones, and a match anywhere in the network's name is
        // enough. Empty entries must go, since every name contains the empty text: "a, ,b" gives
        // just a and b.
        var added = manager.Configuration.Get<string>("listOfNetworkPartners")
            .Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        manager.IsIncentUser = payingNetworks.Concat(added)
            .Any(network => origin.Network.Contains(network, StringComparison.OrdinalIgnoreCase));
        ChooseAdRules();
    }

    void ChooseAdRules()
    {
        if (manager.IsIncentUser)
            manager.ShowAdsLevel = manager.ShowAdsLevelIncent;
    }
}
