using System.Globalization;
using System.Text;
using Kestrane.Engine.Platform;

namespace Kestrane.Game.Foundation.Saves;

/// <summary>Packs the player's saves into one file that they can send to the studio when something is wrong.</summary>
public static class SaveGrabber
{
    const string FILENAME_PFX = "sessionInfo-";
    const byte XOR_KEY = 0xA7;

    static readonly PerGame<List<string>> savePaths = new(() => []);

    public enum SaveStatus
    {
        SUCCESS,
        ERR_NO_SPACE,
        ERR_OTHER,
    }

    static string Folder => Path.Combine(GameInstance.Current.Options.DataFolder, "exports");

    /// <summary>Lets exports carry a file.</summary>
    public static void RegisterSavePath(string path) => savePaths.Value.Add(path);

    /// <summary>Writes the file, in place of the one before.</summary>
    /// <returns>Where it is, or what went wrong.</returns>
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

    static void DeleteOldExports()
    {
        if (Directory.Exists(Folder))
            Directory.Delete(Folder, recursive: true);
    }

    // The files stay as they are, enciphered. Turning every byte keeps mail programs from guessing at what is in there.
    static byte[] GetSaveDataJson()
    {
        var folder = LocalBackend.DefaultFolder;
        var files = Directory.Exists(folder) ? Directory.GetFiles(folder) : [];
        var data = new SaveData([], files.ToDictionary(file => $"$pdata$;saves;{Path.GetFileName(file)}", File.ReadAllBytes));
        return [.. Encoding.UTF8.GetBytes(Json.Write(data)).Select(letter => (byte)(letter ^ XOR_KEY))];
    }

    sealed record SaveData(Dictionary<string, object> prefs, Dictionary<string, byte[]> filesData);
}
