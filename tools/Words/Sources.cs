using System.Text.Json;

namespace Kestrane.Words;

/// <summary>Where words come from: the lists of npm packages, and our own in the folder "shared/words".</summary>
public sealed class Sources(string contentFolder)
{
    /// <summary>The folder of our own lists.</summary>
    public string OwnFolder => Path.Combine(contentFolder, "shared", "words");

    public string PathOf(string package, string file) => Path.Combine(contentFolder, "node_modules", package, file);

    public T Read<T>(string package, string file) =>
        JsonSerializer.Deserialize<T>(File.ReadAllText(PathOf(package, file + ".json")))!;

    /// <summary>The lines of one of our own lists, without remarks.</summary>
    public IEnumerable<string> Lines(string name) =>
        File.ReadLines(Path.Combine(OwnFolder, name + ".txt")).Where(line => line.Length > 0 && line[0] != '#');

    /// <summary>The words of one of our own lists.</summary>
    public HashSet<string> Words(string name) => [.. Lines(name).SelectMany(line => line.Split(' '))];
}
