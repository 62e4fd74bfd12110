namespace Kestrane.Testing;

/// <summary>The files of a folder as they were at one moment, although other threads write them.</summary>
public sealed class FolderSnapshot
{
    readonly Dictionary<string, (byte[] Content, DateTime Written)> files;

    FolderSnapshot(Dictionary<string, (byte[] Content, DateTime Written)> files) => this.files = files;

    /// <summary>Reads all files.</summary>
    public static FolderSnapshot Take(string folder)
    {
        while (true)
        {
            try
            {
                var before = List(folder);
                var files = before.ToDictionary(
                    file => Path.GetRelativePath(folder, file.Path), file => (Read(file.Path), file.Written));
                if (before.SequenceEqual(List(folder)))
                    return new(files);
            }
            catch (IOException)
            {
                // A file was renamed or is being written; the next try finds it at rest.
            }
        }
    }

    /// <summary>Makes a folder hold these files and no others.</summary>
    public void Restore(string folder)
    {
        foreach (var (path, _, _) in List(folder))
            File.Delete(path);
        foreach (var (name, (content, written)) in files)
        {
            var path = Path.Combine(folder, name);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path, content);
            File.SetLastWriteTimeUtc(path, written);
        }
    }

    static (string Path, long Length, DateTime Written)[] List(string folder) =>
        [.. new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories)
            .Select(file => (file.FullName, file.Length, file.LastWriteTimeUtc))];

    static byte[] Read(string path)
    {
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        using var content = new MemoryStream();
        file.CopyTo(content);
        return content.ToArray();
    }
}
