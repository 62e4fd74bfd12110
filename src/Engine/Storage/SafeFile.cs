using Kestrane.Engine.Core;

namespace Kestrane.Engine.Storage;

/// <summary>
/// Atomic file writes: a new file is written under another name and then renamed. A backup holds the same content, so that a
/// file which the disk damaged still agrees with all others.
/// </summary>
public static class SafeFile
{
    const string Backup = ".backup";
    const string Damaged = ".damaged";
    const string Unfinished = ".new";
    const int UnixNoSpace = 28;
    const int WindowsDiskFull = 112;

    /// <summary>Writes a file; when it throws, the file is still whole, and the caller should try again.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        WriteCopy(path, content, flushToDisk: GameInstance.CurrentOrNull is not { Options.HasScratchData: true });
        NoteChange();
        WriteCopy(path + Backup, content, flushToDisk: false);
    }

    /// <summary>
    /// Reads a file, or its backup when it is missing or <paramref name="parse"/> refuses it; null when there is no good one, and
    /// the files then stay untouched.
    /// </summary>
    /// <param name="path">The file.</param>
    /// <param name="parse">Parses the content; throws or gives null when it is malformed.</param>
    /// <param name="found">Whether there was a file at all, good or not.</param>
    public static T? Read<T>(string path, Func<byte[], T?> parse, out bool found)
        where T : class
    {
        found = false;
        foreach (var copy in (string[])[path, path + Backup])
        {
            if (!File.Exists(copy))
                continue;
            found = true;
            try
            {
                var bytes = Patiently(() => File.ReadAllBytes(copy));
                var content = parse(bytes) ?? throw new InvalidDataException("It is empty.");
                if (copy != path)
                {
                    Log.Error($"[Storage] '{Path.GetFileName(path)}' is restored from its backup.");
                    Log.Guard("[Storage]", () => Restore(path, bytes));
                }
                return content;
            }
            catch (Exception e)
            {
                Log.Error($"[Storage] '{Path.GetFileName(copy)}' cannot be read", e);
            }
        }
        return null;
    }

    /// <summary>Reads the backup; null when there is no good one.</summary>
    public static T? ReadBackup<T>(string path, Func<byte[], T?> parse)
        where T : class =>
        Read(path + Backup, parse, out _);

    /// <summary>Whether a path is that of a file itself, not of its backup or of an unfinished or damaged copy.</summary>
    public static bool IsCurrent(string path) => Path.GetExtension(path) is not (Backup or Damaged or Unfinished);

    /// <summary>Whether writing failed because there is no room left.</summary>
    public static bool IsDiskFull(Exception failure) =>
        failure is IOException && (failure.HResult & 0xFFFF) is UnixNoSpace or WindowsDiskFull;

    /// <summary>Deletes a file and all its copies; the file itself last, because a lone backup would bring it back.</summary>
    public static void Delete(string path)
    {
        foreach (var copy in (string[])[Backup, Damaged, Unfinished, ""])
        {
            if (File.Exists(path + copy))
                Patiently(() => File.Delete(path + copy));
        }
        NoteChange();
    }

    /// <summary>
    /// Tries again for a second: a file that another program holds for a moment is not damaged, nor is it read-only, as Windows
    /// then says.
    /// </summary>
    public static T Patiently<T>(Func<T> open, int tries = 200)
    {
        while (true)
        {
            try
            {
                return open();
            }
            catch (Exception e) when (
                (e is IOException || (e is UnauthorizedAccessException && OperatingSystem.IsWindows())) && --tries > 0)
            {
                Thread.Sleep(5);
            }
        }
    }

    /// <summary>Keeps a damaged file under another name, so that a new one can take its place, and drops its backup.</summary>
    public static void SetAside(string path)
    {
        MoveAside(path);
        File.Delete(path + Backup);
    }

    static void Patiently(Action change) => Patiently<object?>(() =>
    {
        change();
        return null;
    });

    static void MoveAside(string path)
    {
        if (File.Exists(path))
            File.Move(path, path + Damaged, overwrite: true);
    }

    static void NoteChange() => GameInstance.CurrentOrNull?.Options.OnFileChanged?.Invoke();

    static void WriteCopy(string path, ReadOnlySpan<byte> content, bool flushToDisk)
    {
        // Whoever else may write here must not have left a link by this name, which would lead to another file.
        File.Delete(path + Unfinished);
        using (var file = new FileStream(path + Unfinished, FileMode.CreateNew, FileAccess.Write, FileShare.None))
        {
            file.Write(content);
            file.Flush(flushToDisk);
        }
        Patiently(() => File.Move(path + Unfinished, path, overwrite: true));
    }

    static void Restore(string path, byte[] content)
    {
        MoveAside(path);
        WriteCopy(path, content, flushToDisk: false);
    }
}
