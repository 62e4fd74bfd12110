using Kestrane.Services.Consent;

namespace Kestrane.Services.Attribution;

/// <summary>Attributes installs to campaigns.</summary>
public static class AttributionService
{
    /// <summary>Starts a session.</summary>
    public static async Task<AttributionSession> InitSdk(AttributionConfig config)
    {
        await LocalServices.Current.Attribution.AnswerOnline();
        var record = ServiceRecords.Add(
            "attribution", "Session", ("app", config.AppToken), ("environment", config.Environment),
            ("preinstall", config.PreinstallFilePath ?? ""));
        if (config.Logging == AttributionConfig.LogLevels.Verbose)
            Log.Info($"[Adjust] {record}");
        return new("Session tracked", InstallationIds.Of("attribution"), record.Time);
    }

    public static async Task<Origin> GetAttribution()
    {
        var service = LocalServices.Current.Attribution;
        await service.AnswerOnline();
        ServiceRecords.Add(
            "attribution", "Origin", ("network", service.Network), ("campaign", service.Campaign), ("adgroup", service.AdGroup));
        return new(service.Network, service.Campaign, service.AdGroup);
    }

    /// <summary>The service's id of this installation.</summary>
    public static async Task<string> GetAdid()
    {
        await LocalServices.Current.Attribution.AnswerOnline();
        return InstallationIds.Of("attribution");
    }

    /// <summary>Calls back with the stored id. The callback is synchronous, so it also works while the game quits.</summary>
    public static void GetAdid(Action<string> answer) => answer(InstallationIds.Of("attribution"));

    /// <summary>Calls back synchronously with whether the service accepts events. This one always does.</summary>
    public static void IsEnabled(Action<bool> answer) => answer(true);

    /// <summary>A desktop has no prompt of its own, so the answer is what the player has allowed for ads.</summary>
    public static void RequestTrackingAuthorization(Action<TrackingAuthorization> answer) =>
        answer(ConsentService.Status != ConsentStatus.Obtained ? TrackingAuthorization.NotDetermined
            : ConsentService.Answer.HasFlag(Allowed.PersonalAds) ? TrackingAuthorization.Authorized
            : TrackingAuthorization.Denied);

    public static void TrackEvent(string token, IReadOnlyList<(string Name, object Value)> partnerParameters) =>
        TelemetryInbox.Add("attribution", token, partnerParameters);
}
