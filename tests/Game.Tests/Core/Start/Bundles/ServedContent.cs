using System.Collections.Concurrent;
using System.IO.Compression;
using System.Text.Json.Nodes;
using Kestrane.ContentServer;
using Kestrane.Game.Core.Start.Bundles.Catalogue;
using Kestrane.Game.Core.Start.Bundles.Downloads;

namespace Kestrane.Game.Tests.Core.Start.Bundles;

/// <summary>
/// A content server with bundles of a test's own. Each holds one text, "note", and is listed behind the game's.
/// </summary>
sealed class ServedContent : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("served-").FullName;
    readonly string embedded = Path.Combine(new GameOptions { DataFolder = "" }.ContentFolder, "embedded_bundles");
    readonly Dictionary<string, string> hashes;
    readonly FolderServer server;
    readonly string[] names;

    public ServedContent(params string[] names)
    {
        this.names = names;
        hashes = Json.Read<Dictionary<string, string>>(File.ReadAllText(Path.Combine(embedded, "manifest.json")))!;
        server = new(folder)
        {
            OnRequest = path =>
            {
                if (path.Contains("manifest"))
                    return Fault.None;
                Requests.Enqueue(path);
                return Faults(path);
            },
        };
        foreach (var name in names)
            Publish(name, name);
    }

    public Func<string, Fault> Faults { get; set; } = _ => Fault.None;

    /// <summary>The paths that were asked for, but for the manifest's.</summary>
    public ConcurrentQueue<string> Requests { get; } = [];

    /// <summary>Changes the catalogue's entry of the first bundle.</summary>
    public Action<JsonNode> Describe { get; set; } = _ => { };

    /// <returns>The bundle's hash.</returns>
    public string Publish(string name, string note, string asset = "note.txt", params (string Asset, string Text)[] more)
    {
        hashes[name] = ContentHash.Of(Write(name, asset, note, more)).ToString();
        Write("manifest", "AssetBundleManifest.json", Json.Write(hashes));
        return hashes[name];
    }

    /// <summary>Serves the JSON texts of one of the game's own bundles as a newer version of it.</summary>
    public void PublishEmbedded(string name)
    {
        using var archive = ZipFile.OpenRead(Path.Combine(embedded, name + ".bundle"));
        var texts = archive.Entries.Where(entry => entry.Name.EndsWith(".json"))
            .Select(entry => (entry.FullName, new StreamReader(entry.Open()).ReadToEnd()));
        Publish(name, name, more: [.. texts]);
    }

    /// <summary>Changes a bundle without updating the manifest.</summary>
    public byte[] Write(string name, string asset, string text, params (string Asset, string Text)[] more)
    {
        var path = Path.Combine(folder, name + ".bundle");
        using (var archive = new ZipArchive(File.Create(path), ZipArchiveMode.Create))
        {
            foreach (var entry in more.Prepend((Asset: asset, Text: text)))
            {
                using var writer = new StreamWriter(archive.CreateEntry(entry.Asset).Open());
                writer.Write(entry.Text);
            }
        }
        return File.ReadAllBytes(path);
    }

    public Stage Start(bool hasMirror = false, BuildType type = BuildType.Normal, string configuration = "")
    {
        var bundles = names.Union(["levels_p1", "level_pack_0_p1"])
            .Select(name => new { name, bundleUri = $"{name}.bundle", isOnDemand = name.EndsWith("_ondemand") });
        var section = new JsonObject
        {
            ["manifest"] = "manifest.bundle",
            ["mirrorPrimaryBase"] = server.Address + "main",
            ["mirrorBase"] = hasMirror ? server.Address + "mirror" : "",
            ["bundles"] = JsonNode.Parse(Json.Write(bundles)),
        };
        Describe(section["bundles"]![0]!);
        var stage = StartStage.Open(
            $"\"RemoteAssetBundles\": {{ \"BuildType\": {(int)type}, \"AndroidBundles\": {section} }}, {configuration}",
            $"\"ContentServer\": \"{server.Address}main\"");

        // The game's seconds pass much faster than the server's, which must not look like a stall.
        return Patient(stage);
    }

    public static Stage Patient(Stage stage)
    {
        BundleDownloadFailoverConfig.Configure(stallTimeoutSeconds: 1e6f);
        return stage;
    }

    public void Dispose()
    {
        server.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
