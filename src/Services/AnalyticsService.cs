namespace Kestrane.Services;

/// <summary>
/// Takes the events by which the studio learns how the game is played; they end in the <see cref="TelemetryInbox"/>.
/// </summary>
public static class AnalyticsService
{
    const string Name = "analytics";

    /// <summary>The newest events, the last one last.</summary>
    public static IReadOnlyList<ServiceRecord> Recent => [.. ServiceRecords.Recent.Where(record => record.Service == Name)];

    public static void Send(string name, params (string Name, object Value)[] fields) => TelemetryInbox.Add(Name, name, fields);

    /// <summary>Whether events are kept. Until the game says so, the player's last answer decides.</summary>
    public static void SetConsent(bool isGranted) => TelemetryInbox.IsKept = isGranted;

    /// <summary>The identifier that the service knows this installation by.</summary>
    public static Task<string> GetInstanceId() => GetId(Name);

    /// <summary>The identifier that all the makers' services know this installation by.</summary>
    public static Task<string> GetInstallationId() => GetId("installation");

    static async Task<string> GetId(string service)
    {
        await LocalServices.Current.Analytics.AnswerFromAfar();
        return InstallationIds.Of(service);
    }
}
