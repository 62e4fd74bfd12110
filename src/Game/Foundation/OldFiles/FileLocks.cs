namespace Kestrane.Game.Foundation.OldFiles;

/// <summary>Protects a file type from being overwritten after it could not be read.</summary>
public sealed class FileLocks
{
    readonly HashSet<FileType> locked = [];

    public void LockFile(FileType file) => locked.Add(file);

    public void UnlockFile(FileType file) => locked.Remove(file);

    public bool IsFileLocked(FileType file) => locked.Contains(file);
}
