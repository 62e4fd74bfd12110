namespace Kestrane.Testing;

/// <summary>The files of a folder as they were at one moment, although other threads write them.</summary>
sealed class FolderSnapshot(string folder, Dictionary<string, byte[]> files)
{
    public static FolderSnapshot Take(string folder)
    {
        while (true)
        {
            try
            {
                var before = List(folder);
                var files = before.ToDictionary(file => file.Path, file => Read(file.Path));
                if (before.SequenceEqual(List(folder)))
                    return new(folder, files);
            }
            catch (IOException)
            {
                // A file was renamed or is being written; the next try finds it at rest.
            }
        }
    }

    public void Restore()
    {
        foreach (var (path, _, _) in List(folder))
            File.Delete(path);
        foreach (var (path, content) in files)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path, content);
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
