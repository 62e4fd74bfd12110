/*
 * Finds bundles in a folder below the game's content folder, where a JSON manifest maps bundle
 * names to hash texts and each bundle is stored as its name plus ".bundle". Until LoadManifest has
 * run, Available is false and TryGetHash finds nothing. Load and FilePath do not look at the
 * manifest, so a caller that needs a certain version has to compare the hash first.
 */
using System.Text.Json;

namespace Kestrane.Game.Core.Start.Bundles.Downloads;

/// <summary>The copies of bundles that ship with the program.</summary>
public sealed class EmbeddedBundleProvider
{
    public const string EmbeddedDir = "embedded_bundles";
    public const string ManifestFile = "manifest.json";

    Dictionary<string, string> hashes = [];

    public static string Folder => Path.GetFullPath(Path.Combine(GameInstance.Current.Options.ContentFolder, EmbeddedDir));

    public static Uri ManifestUri => new(Path.Combine(Folder, ManifestFile));

    public bool Available => hashes.Count > 0;

    public static string FilePath(string bundleName) => Path.Combine(Folder, bundleName + ".bundle");

    /// <summary>Reads which bundles there are. A build without any is no error.</summary>
    public void LoadManifest()
    {
        // Emptied first, so that a failed read leaves no names from an earlier call.
        hashes = [];
        try
        {
            hashes = Json.Read<Dictionary<string, string>>(File.ReadAllBytes(ManifestUri.LocalPath)) ?? [];
        }
        catch (JsonException e)
        {
            Log.Error($"[EmbeddedBundleProvider] Failed to parse embedded manifest: {e.Message}");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return;
        }
        if (Available)
            Log.Info($"[EmbeddedBundleProvider] {hashes.Count} embedded bundle(s) shipped in build.");
    }

    /// <summary>
    /// An unknown name still sends a null text through ContentHash.Parse, so go by the returned
    /// flag and not by the hash.
    /// </summary>
    public bool TryGetHash(string bundleName, out ContentHash hash)
    {
        var isShipped = hashes.TryGetValue(bundleName, out var text);
        hash = ContentHash.Parse(text);
        return isShipped;
    }

    /// <summary>
    /// A missing, unreadable or malformed file is logged and gives null, which lets the caller turn
    /// to another source.
    /// </summary>
    public Bundle? Load(string bundleName)
    {
        try
        {
            return Bundle.Open(FilePath(bundleName));
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"[EmbeddedBundleProvider] Embedded bundle in manifest but failed to load: {FilePath(bundleName)}");
            return null;
        }
    }
}
