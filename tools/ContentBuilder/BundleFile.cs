using System.IO.Compression;

namespace Kestrane.ContentBuilder;

/// <summary>Writes bundles; the same assets always make the same file.</summary>
static class BundleFile
{
    static readonly DateTimeOffset time = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public static byte[] Pack(IEnumerable<Asset> assets)
    {
        var file = new MemoryStream();
        using (var archive = new ZipArchive(file, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach (var asset in assets.OrderBy(asset => asset.Path, StringComparer.Ordinal))
            {
                // A picture is compressed already, and a sound must not keep the player waiting.
                var asItIs = Path.GetExtension(asset.Path) is ".png" or ".webp" or ".wav";
                var level = asItIs ? CompressionLevel.NoCompression : CompressionLevel.Optimal;
                var entry = archive.CreateEntry(asset.Path, level);
                entry.LastWriteTime = time;
                using var stream = entry.Open();
                stream.Write(asset.Content);
            }
        }
        return file.ToArray();
    }
}
