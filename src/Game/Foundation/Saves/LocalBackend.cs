using System.IO.Compression;

namespace Kestrane.Game.Foundation.Saves;

/// <summary>
/// Keeps one enciphered file for each save file in a folder. The files' texts are made on the main thread, where nothing
/// changes them meanwhile; the disk is waited for elsewhere.
/// </summary>
public class LocalBackend(string folder, Cipher cipher) : SaveBackend
{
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
                var names = SaveFileManager.GetSaveFile(name).Get<List<string>>(SaveFileManager.KeyToc) ?? [];
                foreach (var listed in names.Where(each => each != SaveFileManager.MetaFile && IsPlainName(each)))
                {
                    name = listed;
                    if (!LoadFile(name))
                        Log.Error($"File {name} does not exist");
                }
            });
        }
        catch (Exception e)
        {
            OnLoadFail.Raise(LoadFailureReason.ReadErr, $"({name}) - {e.Message}\n{e.StackTrace}");
            return;
        }
        OnLoadSuccess.Raise();
    }

    public override void Save()
    {
        // The one that lists the others comes first: others without it would look damaged after a crash.
        var files = SaveFileManager.TableOfContents.Values
            .Where(file => file is { IsDirty: true, CacheOnly: false })
            .OrderByDescending(file => file.FileName == SaveFileManager.MetaFile)
            .Select(file => (File: file, file.Content))
            .ToList();
        foreach (var (file, _) in files)
            file.IsDirty = false;

        writing = Task.Run(() => Write(files));
        MainThread.Post(writing, _ => Report());
    }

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
    static bool IsPlainName(string name) =>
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

    void Write(List<(SaveFile File, byte[] Content)> files)
    {
        var done = 0;
        try
        {
            foreach (var (file, content) in files)
            {
                SafeFile.Write(PathOf(file.FileName), Pack(content));
                done++;
            }
            report = OnSaveSuccess.Raise;
        }
        catch (Exception e)
        {
            report = () =>
            {
                foreach (var (file, _) in files.Skip(done))
                    file.IsDirty = true;
                OnSaveFail.Raise(
                    SafeFile.IsDiskFull(e) ? SaveFailureReason.DiskFull : SaveFailureReason.WriteErr,
                    $"({files[done].File.FileName}) - {e.Message}\n{e.StackTrace}");
            };
        }
    }

    // Told once, whether the frame or someone who cannot wait for it comes first.
    void Report() => Interlocked.Exchange(ref report, null)?.Invoke();
}
