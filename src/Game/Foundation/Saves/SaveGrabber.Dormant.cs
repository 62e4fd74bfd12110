using System.Text;
using System.Text.Json.Nodes;

namespace Kestrane.Game.Foundation.Saves;

/// <content>Imports an export. The game does not call this; the console does.</content>
public static partial class SaveGrabber
{
    public static string DecryptData(byte[] bytes) => Encoding.UTF8.GetString(Scramble(bytes));

    /// <exception cref="InvalidDataException">
    /// The path would lead out of the game's folders, or to a file that sets which servers this device asks.
    /// </exception>
    public static string UntokenizePath(string path) =>
        PathTokens.Expand(path).Split(';') is [var root and (TOKEN_PERSISTDATA or TOKEN_TEMPDATA), _, ..] parts
            && parts.All(LocalBackend.IsPlainName)
            && parts[^1].ToLowerInvariant() is not ("local-services.json" or "remote-configuration.json")
            ? Path.Combine([root == TOKEN_TEMPDATA ? Folder : DataFolder, .. parts[1..]])
            : throw new InvalidDataException($"'{path}' cannot be part of an export.");

    /// <summary>Replaces this device's files with those of an export. A damaged export changes nothing.</summary>
    public static bool LoadSaveDataDat(byte[] bytes)
    {
        if (Accept(() => ReadExport(bytes)) is not { } files)
            return false;
        DeleteSaves();
        foreach (var (path, content) in files)
        {
            Log.Info($"Writing file: {path}.");
            SafeFile.Write(path, content);
        }
        return true;
    }

    /// <summary>
    /// Replaces this device's saves with those of one player's node of the cloud database. A damaged node changes nothing.
    /// </summary>
    public static bool LoadSaveDataFromRTDBExport(string json)
    {
        if (Accept(() => ReadCloudFiles(JsonNode.Parse(json))) is not { } files)
            return false;
        DeleteSaves();
        foreach (var (name, text) in files)
            LocalBackend.SaveFromJsonImmediate(name, text);
        return true;
    }

    // A file that the export lacks would remain of the other player.
    static void DeleteSaves()
    {
        QVPrefs.DeleteAll();
        Array.ForEach(LocalBackend.FilesIn(LocalBackend.DefaultFolder), SafeFile.Delete);
    }

    static Dictionary<string, byte[]> ReadExport(byte[] bytes)
    {
        var files = Json.Read<SaveData>(DecryptData(bytes))?.filesData ?? throw new InvalidDataException("It lists no files.");
        var placed = files.ToDictionary(file => UntokenizePath(file.Key), file => file.Value ?? []);
        foreach (var (_, content) in placed.Where(file => Path.GetDirectoryName(file.Key) == Path.Combine(DataFolder, "saves")))
            LocalBackend.Verify(content);
        return placed;
    }

    static T? Accept<T>(Func<T> read)
        where T : class
    {
        try
        {
            return read();
        }
        catch (Exception e)
        {
            Log.Error($"[Saves] The export is refused: {e.Message}");
            return null;
        }
    }
}
