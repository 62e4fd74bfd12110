namespace Kestrane.Services;

/// <summary>The advertisement that brought the player here; the network is "Organic" where there was none.</summary>
public sealed record Origin(string Network, string Campaign, string AdGroup);

/// <summary>What the service says to a start of the game.</summary>
public sealed record AttributionSession(string Message, string DeviceId, DateTime Time);

/// <summary>Knows where installations come from.</summary>
public static class AttributionService
{
    /// <summary>Tells the service that the game was started.</summary>
    public static async Task<AttributionSession> InitSdk(AttributionConfig config)
    {
        await LocalServices.Current.Attribution.AnswerFromAfar();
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
        await service.AnswerFromAfar();
        ServiceRecords.Add(
            "attribution", "Origin", ("network", service.Network), ("campaign", service.Campaign), ("adgroup", service.AdGroup));
        return new(service.Network, service.Campaign, service.AdGroup);
    }

    /// <summary>The identifier that the service knows this installation by.</summary>
    public static async Task<string> GetAdid()
    {
        await LocalServices.Current.Attribution.AnswerFromAfar();
        return InstallationIds.Of("attribution");
    }

    /// <summary>
    /// Tells that identifier as the device has stored it. The answer comes at once, so also while the game ends.
    /// </summary>
    public static void GetAdid(Action<string> answer) => answer(InstallationIds.Of("attribution"));

    /// <summary>Tells at once whether the service takes events. This one always does.</summary>
    public static void IsEnabled(Action<bool> answer) => answer(true);

    /// <summary>A desktop has no prompt of its own, so the answer is what the player has allowed for ads.</summary>
    public static void RequestTrackingAuthorization(Action<TrackingAuthorization> answer) =>
        answer(ConsentService.Status != ConsentStatus.Obtained ? TrackingAuthorization.NotDetermined
            : ConsentService.Answer.HasFlag(Allowed.PersonalAds) ? TrackingAuthorization.Authorized
            : TrackingAuthorization.Denied);

    public static void TrackEvent(string token, IReadOnlyList<(string Name, object Value)> partnerParameters) =>
        TelemetryInbox.Add("attribution", token, partnerParameters);
}
