namespace Kestrane.Services;

/// <summary>
/// Where events end that would go to an outside service. The console shows them; with the player's consent they are also kept
/// in "logs/analytics.log", which has a size limit.
/// </summary>
public static class TelemetryInbox
{
    static readonly PerGame<LogFile> file = new(() => new("analytics"));
    static readonly PerGame<bool> isKept = new(() => ConsentService.AllowsStatistics);

    /// <summary>Whether events are written to the file. Until the game says so, the player's last answer decides.</summary>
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
