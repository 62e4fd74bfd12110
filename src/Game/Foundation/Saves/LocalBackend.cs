using System.IO.Compression;
using System.Text;

namespace Kestrane.Game.Foundation.Saves;

/// <summary>
/// Stores each save file encrypted in a folder. Files are serialised on the main thread, where nothing can change them meanwhile,
/// and written on a background thread.
/// </summary>
public class LocalBackend(string folder) : SaveBackend
{
    readonly Cipher cipher = new(Settings.Current.SavePassword);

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
                if (!LoadFile(name) && SafeFile.AnyIn(folder))
                    throw new FileNotFoundException("There are save files, but their index is missing.");
                var meta = SaveFileManager.GetSaveFile(name);
                var names = meta.Get<List<string>>(SaveFileManager.KeyToc) ?? [];
                var written = meta.Get<Dictionary<string, long>>(SaveFileManager.KeyLastSave) ?? [];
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
        writing = Task.Run(() => Write(files));
        MainThread.Post(writing, _ => Report());
    }

    /// <summary>Writes JSON as a complete file, ignoring the copy in memory.</summary>
    public static void SaveFromJsonImmediate(string fileName, string json) =>
        new LocalBackend(DefaultFolder).WriteFile(fileName, Encoding.UTF8.GetBytes(json));

    /// <summary>Throws unless the bytes are a valid save file.</summary>
    public static void Verify(byte[] stored) => new TypedValues().Utf8 = new LocalBackend(DefaultFolder).Unpack(stored);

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

    byte[] Pack(byte[] content)
    {
        using var compressed = new MemoryStream();
        using (var gzip = new GZipStream(compressed, CompressionLevel.Fastest))
            gzip.Write(content);
        return cipher.Seal(compressed.ToArray());
    }

    byte[] Unpack(byte[] packed)
    {
        using var content = new MemoryStream();
        using var gzip = new GZipStream(new MemoryStream(cipher.Open(packed)), CompressionMode.Decompress);
        gzip.CopyTo(content);
        return content.ToArray();
    }

    bool LoadFile(string name)
    {
        if (SafeFile.Read(PathOf(name), Unpack, out var found) is { } content)
            SaveFileManager.GetSaveFile(name).Load(content);
        else if (found)
            throw new InvalidDataException("The file is damaged, and so is its backup.");
        return found;
    }

    void WriteFile(string name, byte[] content) => SafeFile.Write(PathOf(name), Pack(content));

    void Write(List<Changed> files)
    {
        var done = 0;
        try
        {
            foreach (var (file, content) in files)
            {
                WriteFile(file.FileName, content);
                done++;
            }
            report = SaveSucceeded;
        }
        catch (Exception e)
        {
            report = () =>
            {
                foreach (var (file, _) in files.Skip(done))
                    file.IsDirty = true;
                SaveFailed(
                    SafeFile.IsDiskFull(e) ? SaveFailureReason.DiskFull : SaveFailureReason.WriteErr,
                    $"({files[done].File.FileName}) - {e.Message}\n{e.StackTrace}");
            };
        }
    }

    // Reported once, by the next frame or by a blocking caller, whichever comes first.
    void Report() => Interlocked.Exchange(ref report, null)?.Invoke();

    sealed record Changed(SaveFile File, byte[] Content);
}
