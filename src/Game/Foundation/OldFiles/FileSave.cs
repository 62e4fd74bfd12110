using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using Kestrane.Engine.Platform;

namespace Kestrane.Game.Foundation.OldFiles;

/// <summary>
/// Writes enciphered JSON as the versions before <see cref="SaveFileManager"/> did. Trouble with the disk is logged.
/// </summary>
public static class FileSave
{
    const long ReservedBytes = 36 << 20;

    static readonly JsonSerializerOptions withoutDefaults = new(Json.Options)
    {
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault,
    };

    static readonly PerGame<OrderedDictionary<FileType, string>> saveQueue = new(() => []);

    /// <summary>Tells how many bytes were not written.</summary>
    public static readonly Signal<int> OnNotEnoughSpace = new();

    /// <summary>The texts that are written at the end of this frame.</summary>
    public static IReadOnlyDictionary<FileType, string> SaveQueue => saveQueue.Value;

    public static string GetSaveFilePath() => FileSerializer.GetFilePath(FileType.Save);

    /// <summary>Whole megabytes; a disk that does not tell has enough.</summary>
    public static double GetFreeDiskSpaceMB() => Device.FreeDisk >> 20 ?? double.PositiveInfinity;

    /// <summary>Queues a text, in place of one of the same kind that waits.</summary>
    public static void Save(FileType file, string data) => saveQueue.Value[file] = data;

    /// <summary>Writes what waits. A text that is refused keeps no other from being written.</summary>
    public static void FlushSaveQueue()
    {
        if (SaveQueue.Count == 0)
            return;
        var buffer = saveQueue.Value;
        saveQueue.Value = [];
        foreach (var (file, data) in buffer)
            Log.Guard("[OldFiles]", () => SaveImmediate(file, data));
    }

    public static void SaveImmediate<T>(FileType file, T data) => SaveEncrypted(file, data, FileSerializer.GetFilePath(file));

    /// <summary>Writes a text, or anything else as JSON, and keeps the file before as a backup. Throws for empty data.</summary>
    public static void SaveEncrypted<T>(FileType fileType, T data, string saveFilePath)
    {
        var where = $"File Type: {fileType}, Path: {saveFilePath}";
        if (data is null)
            throw new ArgumentNullException(null, $"Tried to save data, but data was null! {where}");
        var text = data as string ?? JsonSerializer.Serialize(data, withoutDefaults);
        if (text is "{}" or "[]" or "")
            throw new InvalidDataException($"Tried to save data, but data was empty! {where}");
        var content = Crypto.Encrypt(fileType, Encoding.UTF8.GetBytes(text));
        if (!HasRoomFor(content.Length, GetFreeDiskSpaceMB()))
            OnNotEnoughSpace.Raise(content.Length);
        else if (!FileSerializer.FileLocks.IsFileLocked(fileType) && !TryWrite(saveFilePath, content))
            OnNotEnoughSpace.Raise(content.Length);
    }

    /// <summary>Puts a finished temporary file in the place of a save file, unless it is empty or the disk is too full.</summary>
    /// <returns>Whether the save file now has the new content.</returns>
    public static bool CopyFileIfSpace(string tempSaveFilePath, string saveFilePath)
    {
        var temp = new FileInfo(tempSaveFilePath);
        if (!temp.Exists)
            FirebaseLog.Error($"{tempSaveFilePath} temp file doesn't exist");
        else if (temp.Length >= GetFreeDiskSpaceMB() * (1 << 20))
            FirebaseLog.Error($"[ERROR] Save to {saveFilePath} failed : Not enough disk space");
        else if (temp.Length > 0)
            return TryWrite(saveFilePath, File.ReadAllBytes(tempSaveFilePath));
        return false;
    }

    /// <summary>Whether a file and its backup fit beside what is kept free.</summary>
    internal static bool HasRoomFor(long bytes, double freeMegabytes) => freeMegabytes * (1 << 20) - ReservedBytes >= 2 * bytes;

    /// <summary>Writes under another name first, so that the old file stays until the new one is whole.</summary>
    internal static bool TryWrite(string path, byte[] content)
    {
        var unfinished = path + ".new";
        try
        {
            lock (FileSerializer.CacheLock)
            {
                using (var file = File.Create(unfinished))
                {
                    file.Write(content);
                    file.Flush(flushToDisk: true);
                }
                if (File.Exists(path))
                    File.Replace(unfinished, path, path + FileSerializer.BackupEnding);
                else
                    File.Move(unfinished, path);
            }
            SaveGrabber.RegisterSavePath(path);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            if (SafeFile.IsDiskFull(e))
                Log.Warning("Save Failed: Not enough disk space!");
            else
                Log.Error($"Save Write Failed : {e.Message}");
            return false;
        }
    }
}
