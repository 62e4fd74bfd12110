using Kestrane.Services.Consent;

namespace Kestrane.Services;

/// <summary>
/// Receives the events that would go to an online service. The console shows them; with the player's consent they are also
/// written to "logs/analytics.log", which has a size limit.
/// </summary>
public static class TelemetryInbox
{
    static readonly PerGame<LogFile> file = new(() => new("analytics"));
    static readonly PerGame<bool> isKept = new(() => ConsentService.AllowsStatistics);

    /// <summary>Whether events are written to the file. Until it is set, the player's stored consent decides.</summary>
    public static bool IsKept
    {
        get => isKept.Value;
        set => isKept.Value = value;
    }

    public static void Add(string destination, string name, IReadOnlyList<(string Name, object Value)> fields)
    {
        var record = ServiceRecords.Add(destination, name, fields);
        if (IsKept)
            file.Value.Add(() => $"[{destination}] {record}");
    }
}
