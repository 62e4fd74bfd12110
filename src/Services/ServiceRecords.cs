namespace Kestrane.Services;

/// <summary>This run's exchanges between the game and its services, for the developer console.</summary>
public static class ServiceRecords
{
    const int MaxRecords = 1000;

    static readonly PerGame<Queue<ServiceRecord>> recent = new(() => new());

    public static readonly Signal OnAdded = new();

    /// <summary>The most recent records, newest last.</summary>
    public static IReadOnlyCollection<ServiceRecord> Recent => recent.Value;

    public static ServiceRecord Add(string service, string name, params IReadOnlyList<(string Name, object Value)> fields)
    {
        var record = new ServiceRecord(Time.UtcNow, service, name, fields);
        recent.Value.Enqueue(record);
        if (recent.Value.Count > MaxRecords)
            recent.Value.Dequeue();
        OnAdded.Raise();
        return record;
    }
}
