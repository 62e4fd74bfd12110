using Kestrane.Engine.Core;
using Kestrane.Engine.Storage;

namespace Kestrane.Engine.Content;

/// <summary>Downloaded bundles, any number of versions of each, in the player's data folder.</summary>
public static class BundleCache
{
    const string Ending = ".bundle";

    /// <summary>Whether the cache folder is available.</summary>
    public static bool IsValid => Log.Guard("[Bundles]", () => Directory.CreateDirectory(Folder));

    /// <summary>How many bundle files are cached.</summary>
    public static int Count =>
        Directory.Exists(Folder) ? Directory.EnumerateFiles(Folder, "*" + Ending, SearchOption.AllDirectories).Count() : 0;

    static string Folder => Path.Combine(GameInstance.Current.Options.DataFolder, "bundles");

    /// <summary>The cached versions of a bundle, oldest first.</summary>
    public static IReadOnlyList<ContentHash> Versions(string name) =>
        Bundle.IsValidName(name) && Directory.Exists(Folder)
            ? [.. new DirectoryInfo(Folder)
                .EnumerateFiles(name + Ending, SearchOption.AllDirectories)
                .OrderBy(file => file.LastWriteTimeUtc)
                .Select(file => ContentHash.Parse(file.Directory!.Name))]
            : [];

    /// <summary>Opens a version of a bundle; null when it is not cached or is damaged.</summary>
    public static Bundle? Open(string name, ContentHash hash)
    {
        var path = PathOf(name, hash);
        if (!File.Exists(path))
            return null;
        try
        {
            return Bundle.Open(path);
        }
        catch (Exception e)
        {
            Log.Error($"[Bundles] The cached '{name}' is damaged", e);
            Delete(path);
            return null;
        }
    }

    /// <summary>Caches a version of a bundle; a write failure is only logged.</summary>
    public static void Keep(string name, ContentHash hash, byte[] content) =>
        Log.Guard("[Bundles]", () => SafeFile.Write(PathOf(name, hash), content));

    /// <summary>Deletes all versions of a bundle but one.</summary>
    public static void ClearOthers(string name, ContentHash hash)
    {
        foreach (var version in Versions(name).Where(version => version != hash))
            Delete(PathOf(name, version));
    }

    /// <summary>Deletes everything; bundles that are open stay usable.</summary>
    public static void Clear()
    {
        if (Directory.Exists(Folder))
            Log.Guard("[Bundles]", () => Directory.Delete(Folder, recursive: true));
    }

    static string PathOf(string name, ContentHash hash) =>
        Bundle.IsValidName(name)
            ? Path.Combine(Folder, hash.ToString(), name + Ending)
            : throw new ArgumentException($"'{name}' is not a valid bundle name.", nameof(name));

    static void Delete(string path) => Log.Guard("[Bundles]", () => File.Delete(path));
}
