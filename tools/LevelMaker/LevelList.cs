using System.Text.Json;

namespace Kestrane.LevelMaker;

/// <summary>A file of levels: one JSON array, one level a line.</summary>
public sealed class LevelList(string path)
{
    static readonly JsonSerializerOptions json = new(JsonSerializerDefaults.Web);

    public List<Level> Levels { get; } =
        File.Exists(path) ? JsonSerializer.Deserialize<List<Level>>(File.ReadAllText(path), json)! : [];

    public void Save() =>
        File.WriteAllText(path, $"[\n{string.Join(",\n", Levels.Select(level => JsonSerializer.Serialize(level, json)))}\n]\n");
}
