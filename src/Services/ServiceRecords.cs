namespace Kestrane.Services;

/// <summary>One exchange between the game and a service.</summary>
public sealed record ServiceRecord(DateTime Time, string Service, string Name, IReadOnlyList<(string Name, object Value)> Fields)
{
    /// <summary>The value of a field; null when the record has no such field.</summary>
    public object? Field(string name) => Fields.FirstOrDefault(field => field.Name == name).Value;

    public override string ToString() =>
        $"{Time:yyyy-MM-dd HH:mm:ss} {Name}: {string.Join(", ", Fields.Select(field => $"{field.Name}={field.Value}"))}";
}

/// <summary>This run's exchanges between the game and its services, for the developer console.</summary>
public static class ServiceRecords
{
    const int MostRecent = 1000;

    static readonly PerGame<Queue<ServiceRecord>> recent = new(() => new());

    public static readonly Signal OnAdded = new();

    /// <summary>The most recent records, newest last.</summary>
    public static IReadOnlyCollection<ServiceRecord> Recent => recent.Value;

    public static ServiceRecord Add(string service, string name, params IReadOnlyList<(string Name, object Value)> fields)
    {
        var record = new ServiceRecord(Time.UtcNow, service, name, fields);
        recent.Value.Enqueue(record);
        if (recent.Value.Count > MostRecent)
            recent.Value.Dequeue();
        OnAdded.Raise();
        return record;
    }
}
