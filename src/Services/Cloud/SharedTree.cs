using System.Text;
using System.Text.Json.Nodes;

namespace Kestrane.Services.Cloud;

/// <summary>A JSON file in the cloud folder, which several processes read and change under a lock file.</summary>
sealed class SharedTree(string fileName)
{
    const int MaxAttempts = 400;

    readonly string path = Path.Combine(LocalServices.Current.CloudPath, fileName);

    /// <summary>
    /// Waits, frame by frame, until nobody holds the lock: a synchronising tool may do so for seconds, and the main thread must not
    /// stand still meanwhile.
    /// </summary>
    public async Task WaitForTurn()
    {
        for (var tries = 1; ; tries++)
        {
            try
            {
                AcquireLock(tries: 1).Dispose();
                return;
            }
            catch (IOException) when (tries < MaxAttempts)
            {
                await new ServiceSwitch().Answer();
            }
        }
    }

    /// <exception cref="IOException">The file cannot be reached, or is damaged.</exception>
    public T Read<T>(Func<JsonObject, T> read)
    {
        using var turn = AcquireLock();
        return read(Load());
    }

    public void Change(Action<JsonObject> change) => Change<object?>(tree =>
    {
        change(tree);
        return null;
    });

    /// <summary>Changes the tree while holding the lock.</summary>
    public T Change<T>(Func<JsonObject, T> change)
    {
        using var turn = AcquireLock();
        var tree = Load();
        var result = change(tree);
        SafeFile.Write(path, Encoding.UTF8.GetBytes(Json.WriteReadable(tree)));
        return result;
    }

    JsonObject Load() =>
        SafeFile.Read(path, Parse, out var found) ?? (found ? throw new IOException($"{fileName} is damaged.") : []);

    JsonObject? Parse(byte[] content)
    {
        if (DeleteLinks())
            return null;
        var tree = Json.ReadTree(Encoding.UTF8.GetString(content)) as JsonObject;
        _ = Json.Write(tree); // Throws for half a character, which can be read but not written again.
        return tree;
    }

    // The game makes no links. Those of somebody else could lead it to any file of the player, and may come while it is reading.
    bool DeleteLinks()
    {
        var links = new DirectoryInfo(Path.GetDirectoryName(path)!).GetFiles(fileName + "*")
            .Where(file => file.LinkTarget is not null).ToList();
        links.ForEach(link => link.Delete());
        return links.Count > 0;
    }

    FileStream AcquireLock(int tries = MaxAttempts)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        DeleteLinks();
        try
        {
            return Open(FileAccess.ReadWrite); // Network folders lock only what is open for writing.
        }
        catch (UnauthorizedAccessException)
        {
            return Open(FileAccess.Read); // It belongs to another user of the computer.
        }

        FileStream Open(FileAccess access) => SafeFile.Patiently(
            () => new FileStream(path + ".lock", FileMode.OpenOrCreate, access, FileShare.None), tries);
    }
}
