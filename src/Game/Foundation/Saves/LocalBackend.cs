using System.IO.Compression;
using System.Text;

namespace Kestrane.Game.Foundation.Saves;

/// <summary>
/// Stores each save file encrypted in a folder. Files are serialised on the main thread, where nothing can change them meanwhile,
/// and written on a background thread.
/// </summary>
public class LocalBackend(string folder) : SaveBackend
{
    // Without one of these the player has lost next to nothing, so it must not keep the game from starting.
    static readonly string[] trifles = [SaveFileManager.MetaFile, "AdsTrackingInfov3", "HintSave", "clock"];

    static readonly PerGame<Cipher> cipher = new(() => new(Settings.Current.SavePassword));

    Task writing = Task.CompletedTask;
    Action? report;

    /// <summary>The folder that a running game keeps its saves in.</summary>
    public static string DefaultFolder => Path.Combine(GameInstance.Current.Options.DataFolder, "saves");

    public override void Load()
    {
        var name = SaveFileManager.MetaFile;
        try
        {
            SaveFileManager.OverrideAllowOps(name, () =>
            {
                var names = ReadIndex();
                var written = SaveFileManager.GetSaveFile(name).Get<Dictionary<string, long>>(SaveFileManager.KeyLastSave) ?? [];
                foreach (var listed in names.Where(each => each != SaveFileManager.MetaFile && IsPlainName(each)))
                {
                    name = listed;
                    if (!LoadFile(name) && written.ContainsKey(name)) // A file that was only ever read is listed, too.
                        Log.Error($"File {name} does not exist");
                }
            });
        }
        catch (Exception e)
        {
            LoadFailed(LoadFailureReason.ReadErr, $"({name}) - {e.Message}\n{e.StackTrace}");
            return;
        }
        LoadSucceeded();
    }

    public override void Save()
    {
        // The index file is written first: after a crash, other files without it would look damaged.
        var files = new List<Changed>();
        foreach (var file in SaveFileManager.TableOfContents.Values)
        {
            if (file is not { IsDirty: true, CacheOnly: false })
                continue;
            files.Insert(file.FileName == SaveFileManager.MetaFile ? 0 : files.Count, new(file, file.Content));
            file.IsDirty = false;
        }

        // Some changes are made to both, and the saves hold what they pay: a power cut must not leave them alone.
        var preferences = Preferences.Save();
        writing = Task.Run(() =>
        {
            preferences.Wait();
            Write(files);
        });
        MainThread.Post(writing, _ => Report());
    }

    /// <summary>The paths of all save files in a folder.</summary>
    public static string[] FilesIn(string folder) =>
        Directory.Exists(folder) ? [.. Directory.GetFiles(folder).Where(SafeFile.IsCurrent)] : [];

    /// <summary>Writes JSON as a complete file, ignoring the copy in memory.</summary>
    public static void SaveFromJsonImmediate(string fileName, string json) =>
        new LocalBackend(DefaultFolder).WriteFile(fileName, Encoding.UTF8.GetBytes(json));

    /// <summary>Throws unless the bytes are a valid save file.</summary>
    public static void Verify(byte[] stored) => new TypedValues().Utf8 = Unpack(stored);

    /// <summary>The stored form of a file's present content.</summary>
    internal static byte[] Pack(SaveFile file) => Pack(file.Content);

    public override void Finish()
    {
        writing.Wait();
        Report();
    }

    public override void Delete(SaveFile file)
    {
        writing.Wait(); // Otherwise it could be restored.
        SafeFile.Delete(PathOf(file.FileName));
    }

    // Names can come from outside and must not escape the folder.
    public static bool IsPlainName(string name) =>
        name.Length > 0 && name == Path.GetFileName(name) && name.IndexOfAny(['\\', ':']) < 0 && name is not ("." or "..");

    string PathOf(string name) =>
        IsPlainName(name) ? Path.Combine(folder, name) : throw new ArgumentException($"'{name}' is not a valid save file name.");

    static byte[] Pack(byte[] content)
    {
        using var compressed = new MemoryStream();
        using (var gzip = new GZipStream(compressed, CompressionLevel.Fastest))
            gzip.Write(content);
        return cipher.Value.Seal(compressed.ToArray());
    }

    static byte[] Unpack(byte[] packed)
    {
        using var content = new MemoryStream();
        using var gzip = new GZipStream(new MemoryStream(cipher.Value.Open(packed)), CompressionMode.Decompress);
        gzip.CopyTo(content);
        return content.ToArray();
    }

    List<string> ReadIndex()
    {
        if (LoadFile(SaveFileManager.MetaFile))
            return SaveFileManager.GetSaveFile(SaveFileManager.MetaFile).Get<List<string>>(SaveFileManager.KeyToc) ?? [];
        var names = FilesIn(folder).Select(path => Path.GetFileName(path)).ToList();
        if (names.Count > 0)
            Log.Error("[Saves] The index of the save files is missing. All files in the folder are loaded.");
        return names;
    }

    /// <returns>Whether there was a file.</returns>
    bool LoadFile(string name)
    {
        if (SaveTransaction.Unwritten(name) is { } newer)
        {
            var file = SaveFileManager.GetSaveFile(name);
            file.Load(Unpack(newer));
            file.IsDirty = true;
            return true;
        }

        var path = PathOf(name);
        if (SafeFile.Read(path, Unpack, out var found) is { } content)
        {
            SaveFileManager.GetSaveFile(name).Load(content);
            return true;
        }
        if (found && !trifles.Contains(name))
            throw new InvalidDataException("The file is damaged, and so is its backup.");
        if (found)
            SafeFile.SetAside(path);
        return false;
    }

    void WriteFile(string name, byte[] content) => SafeFile.Write(PathOf(name), Pack(content));

    void Write(List<Changed> files)
    {
        var failed = new List<(SaveFile File, Exception Reason)>();
        foreach (var (file, content) in files)
        {
            try
            {
                WriteFile(file.FileName, content);
            }
            catch (Exception e)
            {
                failed.Add((file, e));
            }
        }
        report = () =>
        {
            failed.ForEach(each => each.File.IsDirty = true);
            if (failed is [var (file, reason), ..])
            {
                SaveFailed(
                    SafeFile.IsDiskFull(reason) ? SaveFailureReason.DiskFull : SaveFailureReason.WriteErr,
                    $"({file.FileName}) - {reason.Message}\n{reason.StackTrace}");
            }
            else
            {
                SaveSucceeded();
            }
        };
    }

    // Reported once, by the next frame or by a blocking caller, whichever comes first.
    void Report() => Interlocked.Exchange(ref report, null)?.Invoke();

    sealed record Changed(SaveFile File, byte[] Content);
}
