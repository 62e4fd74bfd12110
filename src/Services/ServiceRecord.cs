namespace Kestrane.Services;

/// <summary>One exchange between the game and a service.</summary>
public sealed record ServiceRecord(DateTime Time, string Service, string Name, IReadOnlyList<(string Name, object Value)> Fields)
{
    /// <summary>The value of a field; null when the record has no such field.</summary>
    public object? Field(string name) => Fields.FirstOrDefault(field => field.Name == name).Value;

    public override string ToString() =>
        $"{Time:yyyy-MM-dd HH:mm:ss} {Name}: {string.Join(", ", Fields.Select(field => $"{field.Name}={field.Value}"))}";
}
