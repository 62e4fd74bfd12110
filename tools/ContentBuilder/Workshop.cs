using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Kestrane.ContentBuilder.Sounds;
using Kestrane.Words;

namespace Kestrane.ContentBuilder;

/// <summary>A file of a bundle, named by its path with ending.</summary>
public sealed record Asset(string Path, byte[] Content);

/// <summary>Makes the assets of one line of a recipe. Several lines are made at once.</summary>
delegate IEnumerable<Asset> Step(RecipeLine line, Workshop workshop);

/// <summary>Makes every recipe of the content folder, "NAME.recipe", into "NAME.bundle".</summary>
sealed class Workshop(string contentFolder, string packedFolder)
{
    /// <summary>How the lines below each heading are made.</summary>
    static readonly Dictionary<string, Step> steps = new()
    {
        ["files"] = Files.Make,
        ["fonts"] = Fonts.Make,
        ["glossary"] = WordLists.MakeGlossary,
        ["level-pack"] = Levels.MakePack,
        ["languages"] = Languages.Make,
        ["levels"] = Levels.Make,
        ["levels-by-alphabet"] = Levels.MakeAlphabetic,
        ["licences"] = Licences.Make,
        ["pictures"] = Pictures.Make,
        ["sounds"] = Studio.Make,
        ["words"] = WordLists.MakeAccepted,
    };

    readonly ConcurrentDictionary<string, IconSet?> icons = new();
    Lazy<Lexicon?>? lexicon;

    public Packages Packages { get; } = new(contentFolder);

    /// <summary>All that is known of words, if the packages could be had.</summary>
    public Lexicon? Lexicon => lexicon?.Value;

    public void PackAll()
    {
        using var turn = WaitForTurn();
        Packages.Fetch();
        foreach (var old in Directory.EnumerateFiles(packedFolder, "*.bundle"))
            File.Delete(old);
        lexicon = new(() => Packages.AreComplete ? new(new(contentFolder)) : null);
        var hashes = new SortedDictionary<string, string>();
        foreach (var (name, recipe) in Directory.EnumerateFiles(contentFolder, "*.recipe").SelectMany(Recipe.ReadAll))
        {
            var lines = Partitioner.Create(recipe.ToArray(), loadBalance: true);
            var bundle = BundleFile.Pack(lines.AsParallel().SelectMany(Make));
            Write(name + ".bundle", bundle);
            hashes[name] = Hash(bundle);
        }
        Write("manifest.bundle", BundleFile.Pack([new("AssetBundleManifest.json", JsonSerializer.SerializeToUtf8Bytes(hashes))]));

        // While something is missing the next build tries again.
        if (Packages.AreComplete)
            Write("packed", []);
    }

    /// <summary>A set of drawings, if the packages could be had.</summary>
    public IconSet? FindIcons(string name) =>
        icons.GetOrAdd(name, _ => Packages.Find($"@iconify-json/{name}") is { } folder ? new(folder) : null);

    /// <summary>The file or folder that a line names, within the content folder.</summary>
    public string SourceOf(RecipeLine line) =>
        Path.Combine(contentFolder, line.Source) is var path && Path.Exists(path)
            ? path
            : throw line.Error($"There is no '{line.Source}' in the content folder.");

    /// <summary>What was made before under the same key, or else is made now.</summary>
    public byte[] Remember(string key, Func<byte[]> make)
    {
        var name = "parts/" + Hash(Encoding.UTF8.GetBytes(key));
        var path = Path.Combine(packedFolder, name);
        if (!File.Exists(path))
            Write(name, make());
        return File.ReadAllBytes(path);
    }

    IEnumerable<Asset> Make(RecipeLine line) =>
        steps.TryGetValue(line.Section, out var step)
            ? step(line, this)
            : throw line.Error($"Nothing makes [{line.Section}]; known are {string.Join(", ", steps.Keys)}.");

    void Write(string name, byte[] content)
    {
        var unfinished = Path.Combine(packedFolder, Path.GetRandomFileName());
        File.WriteAllBytes(unfinished, content);
        File.Move(unfinished, Path.Combine(packedFolder, name), overwrite: true);
    }

    static string Hash(byte[] content) => Convert.ToHexStringLower(SHA256.HashData(content))[..32];

    // Two builds at once must not fetch and write the same files.
    FileStream WaitForTurn()
    {
        Directory.CreateDirectory(Path.Combine(packedFolder, "parts"));
        while (true)
        {
            try
            {
                return new FileStream(Path.Combine(packedFolder, "turn"), FileMode.Create, FileAccess.Write, FileShare.None);
            }
            catch (IOException)
            {
                Thread.Sleep(100);
            }
        }
    }
}
