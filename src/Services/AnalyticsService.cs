namespace Kestrane.Services;

/// <summary>Receives analytics events and passes them to the <see cref="TelemetryInbox"/>.</summary>
public static class AnalyticsService
{
    const string Name = "analytics";

    /// <summary>The most recent events, newest last.</summary>
    public static IReadOnlyList<ServiceRecord> Recent => [.. ServiceRecords.Recent.Where(record => record.Service == Name)];

    public static void Send(string name, params (string Name, object Value)[] fields) => TelemetryInbox.Add(Name, name, fields);

    /// <summary>Sets whether events are stored. Until it is called, the player's stored consent decides.</summary>
    public static void SetConsent(bool isGranted) => TelemetryInbox.IsKept = isGranted;

    /// <summary>The analytics id of this installation.</summary>
    public static Task<string> GetInstanceId() => GetId(Name);

    /// <summary>The id of this installation that all of the studio's services share.</summary>
    public static Task<string> GetInstallationId() => GetId("installation");

    static async Task<string> GetId(string service)
    {
        await LocalServices.Current.Analytics.AnswerOnline();
        return InstallationIds.Of(service);
    }
}
