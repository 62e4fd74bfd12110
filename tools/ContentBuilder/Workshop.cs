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

/// <summary>Makes every recipe below "shared" and "features" in the content folder, "NAME.recipe", into "NAME.bundle".</summary>
sealed class Workshop(string contentFolder, string packedFolder)
{
    const string Manifest = "manifest";
    const string Resources = "resources";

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
        ["merged"] = MergedSettings.Make,
        ["painted"] = Paintings.Make,
        ["pictures"] = Pictures.Make,
        ["sounds"] = Studio.Make,
        ["word-cards"] = Levels.MakeWordCards,
        ["words"] = WordLists.MakeAccepted,
    };

    readonly ConcurrentDictionary<string, IconSet?> icons = new();
    readonly ConcurrentDictionary<string, Lazy<byte[]>> parts = new();
    Lazy<Lexicon?>? lexicon;

    public Packages Packages { get; } = new(contentFolder);

    public Sources WordSources { get; } = new(contentFolder);

    /// <summary>Pictures that we have drawn ourselves, as SVG texts by name. They go before the emoji set's.</summary>
    public SortedDictionary<string, string> OwnDrawings { get; } = new(
        Directory.GetFiles(Path.Combine(contentFolder, "shared", "pictures"), "*.svg")
            .ToDictionary(file => Path.GetFileNameWithoutExtension(file), File.ReadAllText));

    /// <summary>All that is known of words, if the packages could be had.</summary>
    public Lexicon? Lexicon => lexicon?.Value;

    public void PackAll()
    {
        using var turn = WaitForTurn();
        Packages.Fetch();
        lexicon = new(() => Packages.AreComplete ? new(WordSources) : null);
        var recipes = Recipe.Merge(FindAll("*.recipe"));
        var lines = Partitioner.Create(
            recipes.SelectMany(recipe => recipe.Value.Select(line => (recipe.Key, line))).ToArray(), true);
        var assets = lines.AsParallel().SelectMany(job => Make(job.line).Select(asset => (job.Key, asset)))
            .ToLookup(made => made.Key, made => made.asset);
        var hashes = new SortedDictionary<string, string>(recipes.Keys.Except([Resources]).AsParallel()
            .Select(name => KeyValuePair.Create(name, WriteBundle(name, assets[name]))).ToDictionary());
        WriteBundle(Resources, [.. assets[Resources], Catalogue.Make(hashes.Keys)]);
        WriteManifests(JsonSerializer.SerializeToUtf8Bytes(hashes));
        foreach (var file in Directory.GetFiles(packedFolder, "*.bundle"))
        {
            if (Path.GetFileNameWithoutExtension(file) is not Manifest and var name && !recipes.ContainsKey(name))
                File.Delete(file);
        }

        // While something is missing the next build tries again.
        if (Packages.AreComplete)
            Write("packed", []);
    }

    /// <summary>A set of drawings, if the packages could be had.</summary>
    public IconSet? FindIcons(string name) =>
        icons.GetOrAdd(name, _ => Packages.Find($"@iconify-json/{name}") is { } folder ? new(folder) : null);

    /// <summary>All files of a name, such as "*.recipe": first the shared ones, then those of the features.</summary>
    public IEnumerable<string> FindAll(string name) =>
        from part in new[] { "shared", "features" }
        let folder = Path.Combine(contentFolder, part)
        where Directory.Exists(folder)
        from file in Directory.EnumerateFiles(folder, name, SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        select file;

    /// <summary>The file or folder that a line names, seen from its recipe.</summary>
    public string SourceOf(RecipeLine line) =>
        Path.Combine(line.Folder, line.Source) is var path && Path.Exists(path)
            ? path
            : throw line.Error($"There is no '{line.Source}' beside the recipe.");

    /// <summary>What was made before under the same key, or else is made now.</summary>
    public byte[] Remember(string key, Func<byte[]> make) =>
        parts.GetOrAdd("parts/" + Hash(Encoding.UTF8.GetBytes(key)), name => new(() =>
        {
            var path = Path.Combine(packedFolder, name);
            if (!File.Exists(path))
                Write(name, make());
            return File.ReadAllBytes(path);
        })).Value;

    /// <summary>
    /// Writes a file beside the bundles. One that has not changed keeps its date, so that the programs' builds need not copy it
    /// again.
    /// </summary>
    public byte[] WriteChanged(string name, byte[] content)
    {
        var path = Path.Combine(packedFolder, name);
        if (!File.Exists(path) || !File.ReadAllBytes(path).AsSpan().SequenceEqual(content))
            Write(name, content);
        return content;
    }

    IEnumerable<Asset> Make(RecipeLine line) =>
        steps.TryGetValue(line.Section, out var step)
            ? step(line, this)
            : throw line.Error($"Nothing makes [{line.Section}]; known are {string.Join(", ", steps.Keys)}.");

    // The bundle is for a content server, the plain file for the copies that ship with the program.
    void WriteManifests(byte[] hashes)
    {
        WriteBundle(Manifest, [new("AssetBundleManifest.json", hashes)]);
        WriteChanged(Manifest + ".json", hashes);
    }

    string WriteBundle(string name, IEnumerable<Asset> assets) => Hash(WriteChanged(name + ".bundle", BundleFile.Pack(assets)));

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
