/*
 * Serves bundles from a temporary folder and starts a game that downloads from there. The
 * constructor publishes one bundle for each name, with its name as the note; Publish later
 * replaces the content together with the hash in the manifest, while Write leaves the manifest as
 * it was, so that content and hash disagree. Faults decides how a request goes wrong, and Requests
 * keeps what was asked for. End the stage before disposing of this, as Dispose stops the server
 * and deletes the folder.
 */
using System.Collections.Concurrent;
using System.IO.Compression;
using System.Text.Json.Nodes;
using Kestrane.ContentServer;
using Kestrane.Game.Core.Bundles.Downloads;

namespace Kestrane.Game.Tests.Core.Bundles;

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
        // Begins with the hashes of the game's embedded bundles, so that the served manifest knows
        // them as well as the test's.
        hashes = Json.Read<Dictionary<string, string>>(File.ReadAllText(Path.Combine(embedded, "manifest.json")))!;
        server = new(folder)
        {
            OnRequest = path =>
            {
                // The manifest is served without faults and is not recorded, so tests count
                // requests for bundles only.
                if (path.Contains("manifest"))
                    return Fault.None;
                Requests.Enqueue(path);
                // Faults is read at each request, so a test can change it while the game runs.
                return Faults(path);
            },
        };
        foreach (var name in names)
            Publish(name, name);
    }

    public Func<string, Fault> Faults { get; set; } = _ => Fault.None;

    /// <summary>The paths that were asked for, but for the manifest's.</summary>
    public ConcurrentQueue<string> Requests { get; } = [];

    public void Publish(string name, string note)
    {
        // The bundle is written first, as its hash is taken from the finished bytes; then the
        // manifest is written with all hashes.
        hashes[name] = ContentHash.Of(Write(name, "note.txt", note)).ToString();
        Write("manifest", "AssetBundleManifest.json", Json.Write(hashes));
    }

    /// <summary>Changes a bundle without telling the manifest.</summary>
    public byte[] Write(string name, string asset, string text)
    {
        var path = Path.Combine(folder, name + ".bundle");
        // Both have to be closed before the file is read below, because a zip archive writes its
        // directory only when it is disposed of. File.Create replaces an older bundle of that
        // name.
        using (var archive = new ZipArchive(File.Create(path), ZipArchiveMode.Create))
        using (var writer = new StreamWriter(archive.CreateEntry(asset).Open()))
            writer.Write(text);
        return File.ReadAllBytes(path);
    }

    public Stage Start(bool hasMirror = false)
    {
        // Union drops a name that is given twice. A name ending in "_ondemand" marks the bundle as
        // one to be loaded on demand.
        var bundles = names.Union(["levels_p1", "level_pack_0_p1"])
            .Select(name => new { name, bundleUri = $"{name}.bundle", isOnDemand = name.EndsWith("_ondemand") });
        var section = new JsonObject
        {
            ["manifest"] = "manifest.bundle",
            ["mirrorPrimaryBase"] = server.Address + "main",
            ["mirrorBase"] = hasMirror ? server.Address + "mirror" : "",
            ["bundles"] = JsonNode.Parse(Json.Write(bundles)),
        };
        var stage = StartStage.Open(
            $"\"RemoteAssetBundles\": {{ \"AndroidBundles\": {section} }}", $"\"ContentServer\": \"{server.Address}main\"");

        // The game's seconds pass much faster than the server's, which must not look like a stall.
        return Patient(stage);
    }

    public static Stage Patient(Stage stage)
    {
        // A million seconds, so that no download counts as stalled within a test.
        BundleDownloadFailoverConfig.Configure(stallTimeoutSeconds: 1e6f);
        return stage;
    }

    public void Dispose()
    {
        // The server stops first, so that it no longer serves files from the folder while that is
        // deleted.
        server.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
