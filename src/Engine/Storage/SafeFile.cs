using Kestrane.Engine.Core;

namespace Kestrane.Engine.Storage;

/// <summary>
/// Atomic file writes: a new file is written under another name and then renamed, and the previous one is kept as a backup.
/// </summary>
public static class SafeFile
{
    const string Backup = ".backup";
    const string Damaged = ".damaged";
    const string Unfinished = ".new";
    const int UnixNoSpace = 28;
    const int WindowsDiskFull = 112;

    /// <summary>Writes a file; on failure it throws and leaves the old one unchanged.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        WriteUnfinished(path, content);
        if (File.Exists(path))
        {
            File.Replace(path + Unfinished, path, path + Backup);
            return;
        }

        // A file that is written only once needs a backup, too.
        File.Move(path + Unfinished, path);
        WriteUnfinished(path, content);
        File.Move(path + Unfinished, path + Backup, overwrite: true);
    }

    /// <summary>
    /// Reads the newest copy that <paramref name="parse"/> accepts; null when there is no good one, and the files then stay
    /// untouched.
    /// </summary>
    /// <param name="path">The file.</param>
    /// <param name="parse">Parses the content, and throws when it is malformed.</param>
    /// <param name="found">Whether there was a file at all, good or not.</param>
    public static T? Read<T>(string path, Func<byte[], T> parse, out bool found)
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
                var content = parse(File.ReadAllBytes(copy));
                if (copy != path)
                    Log.Guard("[Storage]", () => Restore(path));
                return content;
            }
            catch (Exception e)
            {
                Log.Error($"[Storage] '{Path.GetFileName(copy)}' cannot be read", e);
            }
        }
        return null;
    }

    /// <summary>Reads the copy before the newest; null when there is no good one.</summary>
    public static T? ReadBackup<T>(string path, Func<byte[], T> parse)
        where T : class =>
        Read(path + Backup, parse, out _);

    /// <summary>Whether a folder holds any file that was written to its end.</summary>
    public static bool AnyIn(string folder) =>
        Directory.Exists(folder)
            && Directory.EnumerateFiles(folder).Any(path => !path.EndsWith(Unfinished, StringComparison.Ordinal));

    /// <summary>Whether a path is that of a file itself, not of its backup or of an unfinished or damaged copy.</summary>
    public static bool IsCurrent(string path) => Path.GetExtension(path) is not (Backup or Damaged or Unfinished);

    /// <summary>Whether writing failed because there is no room left.</summary>
    public static bool IsDiskFull(Exception failure) =>
        failure is IOException && (failure.HResult & 0xFFFF) is UnixNoSpace or WindowsDiskFull;

    /// <summary>Deletes a file and all its copies.</summary>
    public static void Delete(string path)
    {
        foreach (var copy in (string[])["", Backup, Damaged, Unfinished])
        {
            if (File.Exists(path + copy))
                File.Delete(path + copy);
        }
    }

    /// <summary>Keeps a damaged file under another name, so that a new one can take its place.</summary>
    public static void SetAside(string path)
    {
        if (File.Exists(path))
            File.Move(path, path + Damaged, overwrite: true);
    }

    static void WriteUnfinished(string path, ReadOnlySpan<byte> content)
    {
        using var file = new FileStream(path + Unfinished, FileMode.Create, FileAccess.Write, FileShare.None);
        file.Write(content);
        file.Flush(flushToDisk: GameInstance.CurrentOrNull is not { Options.HasScratchData: true });
    }

    // Left in place, a damaged file would become the backup at the next write and replace the good one.
    static void Restore(string path)
    {
        SetAside(path);
        File.Copy(path + Backup, path);
    }
}
