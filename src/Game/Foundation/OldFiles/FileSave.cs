using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using Kestrane.Engine.Platform;

namespace Kestrane.Game.Foundation.OldFiles;

/// <summary>Writes encrypted JSON as the versions before <see cref="SaveFileManager"/> did. Disk errors are logged.</summary>
public static class FileSave
{
    const long ReservedBytes = 36 << 20;

    static readonly JsonSerializerOptions withoutDefaults = new(Json.Options)
    {
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault,
    };

    static readonly PerGame<OrderedDictionary<FileType, string>> saveQueue = new(() => []);

    /// <summary>Raised with the number of bytes that could not be written.</summary>
    public static readonly Signal<int> OnNotEnoughSpace = new();

    /// <summary>The texts that are written at the end of this frame.</summary>
    public static IReadOnlyDictionary<FileType, string> SaveQueue => saveQueue.Value;

    /// <summary>In whole megabytes; a disk whose free space is unknown counts as having enough.</summary>
    public static double GetFreeDiskSpaceMB() => Device.FreeDisk >> 20 ?? double.PositiveInfinity;

    /// <summary>Queues a text, replacing a queued one of the same file type.</summary>
    public static void Save(FileType file, string data) => saveQueue.Value[file] = data;

    /// <summary>Writes the queued texts. One failure does not stop the others.</summary>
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

    /// <summary>
    /// Writes a string, or anything else as JSON, and keeps the previous file as a backup. Throws for empty data.
    /// </summary>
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

    /// <summary>Whether a file and its backup fit without using the reserved space.</summary>
    internal static bool HasRoomFor(long bytes, double freeMegabytes) => freeMegabytes * (1 << 20) - ReservedBytes >= 2 * bytes;

    /// <summary>Writes to a temporary file first, so that the old file stays until the new one is complete.</summary>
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
                    File.Replace(unfinished, path, path + FileSerializer.BackupSuffix);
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
