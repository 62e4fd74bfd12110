using System.IO.Compression;
using System.Text;

namespace Kestrane.Game.Foundation.Saves;

/// <summary>
/// Keeps one enciphered file for each save file in a folder. The files' texts are made on the main thread, where nothing
/// changes them meanwhile; the disk is waited for elsewhere.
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
                    throw new FileNotFoundException("Other save files are there, the one that lists them is not.");
                var meta = SaveFileManager.GetSaveFile(name);
                var names = meta.Get<List<string>>(SaveFileManager.KeyToc) ?? [];
                var written = meta.Get<Dictionary<string, long>>(SaveFileManager.KeyLastSave) ?? [];
                foreach (var listed in names.Where(each => each != SaveFileManager.MetaFile && IsPlainName(each)))
                {
                    name = listed;
                    if (!LoadFile(name) && written.ContainsKey(name)) // One that was only ever read is listed, too.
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
        // The one that lists the others comes first: others without it would look damaged after a crash.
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

    /// <summary>Stores a text as a whole file, whatever the one in memory holds.</summary>
    public static void SaveFromJsonImmediate(string fileName, string json) =>
        new LocalBackend(DefaultFolder).WriteFile(fileName, Encoding.UTF8.GetBytes(json));

    /// <summary>Throws when these are not the bytes of a whole save file.</summary>
    public static void Verify(byte[] stored) => new TypedValues().Utf8 = new LocalBackend(DefaultFolder).Unpack(stored);

    public override void Finish()
    {
        writing.Wait();
        Report();
    }

    public override void Delete(SaveFile file)
    {
        writing.Wait(); // or it could come back
        SafeFile.Delete(PathOf(file.FileName));
    }

    // Names can come from elsewhere: they must not lead out of the folder.
    public static bool IsPlainName(string name) =>
        name.Length > 0 && name == Path.GetFileName(name) && name.IndexOfAny(['\\', ':']) < 0 && name is not ("." or "..");

    string PathOf(string name) =>
        IsPlainName(name) ? Path.Combine(folder, name) : throw new ArgumentException($"'{name}' is no name for a save file.");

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
            throw new InvalidDataException("The file is damaged, and so is its last copy.");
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

    // Told once, whether the frame or someone who cannot wait for it comes first.
    void Report() => Interlocked.Exchange(ref report, null)?.Invoke();

    sealed record Changed(SaveFile File, byte[] Content);
}
