using System.Globalization;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Kestrane.Engine.Platform;

namespace Kestrane.Game.Foundation.Saves;

/// <summary>Exports the player's data into one file that they can send to support, and imports such a file.</summary>
public static partial class SaveGrabber
{
    const string FILENAME_PFX = "sessionInfo-";
    internal const string TOKEN_PERSISTDATA = "$pdata$";
    const string TOKEN_TEMPDATA = "$tdata$";
    const byte XOR_KEY = 0xA7;

    static readonly PerGame<List<string>> savePaths = new(() => []);

    public enum SaveStatus
    {
        SUCCESS,
        ERR_NO_SPACE,
        ERR_OTHER,
    }

    /// <summary>Where exports are written.</summary>
    public static string Folder => Path.Combine(DataFolder, "exports");

    static string DataFolder => Path.TrimEndingDirectorySeparator(Path.GetFullPath(GameInstance.Current.Options.DataFolder));

    /// <summary>Includes a file in exports. The save files are always included, damaged ones too.</summary>
    public static void RegisterSavePath(string path)
    {
        if (!savePaths.Value.Contains(path))
            savePaths.Value.Add(path);
    }

    /// <summary>Writes the export, replacing the previous one.</summary>
    /// <returns>Its path, or an error message.</returns>
    public static (SaveStatus Status, string Text) GenerateTempExport()
    {
        try
        {
            DeleteOldExports();
            var data = GetSaveDataJson();
            if (Device.FreeDisk < data.Length + 10)
                return (SaveStatus.ERR_NO_SPACE, "");
            var time = (GameTime.UtcNow - DateTime.UnixEpoch).TotalMilliseconds;
            var path = Path.Combine(Folder, string.Create(CultureInfo.InvariantCulture, $"{FILENAME_PFX}{time}.dat"));
            Log.Info($"Trying to write save export to: {path}");
            Directory.CreateDirectory(Folder);
            File.WriteAllBytes(path, data);
            Log.Info($"Wrote save export to: {path}");
            return (SaveStatus.SUCCESS, path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error("Error writing save export", e);
            return (SaveStatus.ERR_OTHER, e.Message);
        }
    }

    /// <summary>The content of an export. The files in it stay encrypted.</summary>
    public static byte[] GetSaveDataJson()
    {
        Dictionary<string, byte[]> filesData = [];
        AppendFilesData(filesData);
        return EncryptData(Json.Write(new SaveData([], filesData)));
    }

    /// <summary>Adds the save files and the registered files that exist, by their tokenised paths.</summary>
    public static void AppendFilesData(Dictionary<string, byte[]> dict)
    {
        foreach (var path in LocalBackend.FilesIn(LocalBackend.DefaultFolder).Concat(savePaths.Value).Where(File.Exists))
            dict[TokenizePath(path)] = ReadShared(path);
    }

    // Obfuscating the bytes keeps mail programs from guessing the content type.
    public static byte[] EncryptData(string json) => Scramble(Encoding.UTF8.GetBytes(json));

    /// <summary>A portable path that reveals nothing about the player's machine.</summary>
    public static string TokenizePath(string path) =>
        PathTokens.Insert(Unified(Path.GetFullPath(path))
            .Replace(Unified(Folder), TOKEN_TEMPDATA)
            .Replace(Unified(DataFolder), TOKEN_PERSISTDATA));

    /// <summary>The texts of the save files in a player's node of the cloud database, by their names.</summary>
    /// <exception cref="InvalidDataException">A file is damaged, or its name is a path.</exception>
    public static Dictionary<string, string> ReadCloudFiles(JsonNode? player)
    {
        try
        {
            return (player?.AsObject() ?? []).Where(file => file.Value is JsonObject).ToDictionary(
                file => RTDBUtils.UnpatchKey(file.Key) is var name && LocalBackend.IsPlainName(name)
                    ? name
                    : throw new InvalidDataException($"'{name}' is not a valid save file name."),
                file => new TypedValues { Text = RTDBUtils.DictionaryToJson(file.Value) }.Text);
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or KeyNotFoundException or ArgumentException)
        {
            throw new InvalidDataException($"A save file is damaged: {e.Message}", e);
        }
    }

    static void DeleteOldExports()
    {
        try
        {
            foreach (var path in Directory.Exists(Folder) ? Directory.GetFiles(Folder, $"{FILENAME_PFX}*") : [])
            {
                Log.Info($"Cleaning up old export: {path}");
                File.Delete(path);
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error("Error deleting old save export", e);
        }
    }

    // The statistics database is open for writing while the game runs.
    static byte[] ReadShared(string path)
    {
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        var content = new byte[file.Length];
        file.ReadExactly(content);
        return content;
    }

    static string Unified(string path) => path.Replace('\\', ';').Replace('/', ';');

    static byte[] Scramble(byte[] bytes) => Array.ConvertAll(bytes, each => (byte)(each ^ XOR_KEY));

    sealed record SaveData(Dictionary<string, object>? prefs, Dictionary<string, byte[]>? filesData);
}
