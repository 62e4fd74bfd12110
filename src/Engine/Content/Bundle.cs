using System.Buffers.Binary;
using System.Collections.Concurrent;
using System.IO.Compression;
using System.Text;
using Kestrane.Engine.Core;
using Kestrane.Engine.Drawing;
using Kestrane.Engine.Sound;
using SkiaSharp;

namespace Kestrane.Engine.Content;

/// <summary>
/// An archive of named assets. An asset is found by its path or file name, with or without the extension, ignoring case; one that
/// is missing or of another kind is null. Thread-safe.
/// </summary>
public sealed class Bundle : IDisposable
{
    // In bytes; tunes are larger, and only the one that plays should be in memory.
    const int LargestKept = 2 << 20;

    static readonly ConcurrentDictionary<(Type, long Length, uint Checksum), object> shared = new();

    readonly ZipArchive archive;
    readonly Asset[] assets;
    readonly ILookup<string, Asset> byName;

    Bundle(string name, ZipArchive archive)
    {
        Name = name;
        this.archive = archive;
        assets = [.. archive.Entries.Select(entry => new Asset(entry)).OrderBy(asset => asset.Path, StringComparer.Ordinal)];

        // Full paths come first, so that no file name shadows them.
        byName = assets
            .SelectMany(asset => Forms(asset.Path, asset))
            .Concat(assets.SelectMany(asset => Forms(Path.GetFileName(asset.Path), asset)))
            .ToLookup(form => form.Name, form => form.Asset, StringComparer.OrdinalIgnoreCase);

        static (string Name, Asset Asset)[] Forms(string name, Asset asset) =>
            [(name, asset), (Path.ChangeExtension(name, null), asset)];
    }

    /// <summary>The file name without its extension.</summary>
    public string Name { get; }

    /// <summary>How many assets it holds.</summary>
    public int Count => assets.Length;

    /// <summary>False once it is disposed; assets taken from it stay valid.</summary>
    public bool IsLoaded { get; private set; } = true;

    /// <summary>Whether a name is valid for a bundle: it becomes a file name and must not escape its folder.</summary>
    public static bool IsValidName(string? name) =>
        name is [not '.', ..] && name.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '_' or '-' or '.');

    /// <summary>Opens a bundle file; throws when it is missing or damaged.</summary>
    public static Bundle Open(string path)
    {
        // The cache may delete the file while it is open.
        var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
        return Open(file, Path.GetFileNameWithoutExtension(path));
    }

    /// <summary>Opens a bundle that is in memory; throws when it is damaged.</summary>
    public static Bundle Open(byte[] content, string name) => Open(new MemoryStream(content), name);

    /// <summary>The paths of all assets of a kind, in alphabetical order.</summary>
    public IEnumerable<string> Paths(AssetKind kind) =>
        assets.Where(asset => asset.Kind == kind).Select(asset => asset.Path);

    /// <summary>Whether there is an asset of this name, of any kind or of the given one.</summary>
    public bool Has(string name, AssetKind? kind = null) => Find(name, kind) is not null;

    /// <summary>The raw bytes of an asset of any kind.</summary>
    public byte[]? Bytes(string name) => Make(Find(name), static content => content);

    /// <summary>A text.</summary>
    public string? Text(string name) => Make(Find(name, AssetKind.Text), Encoding.UTF8.GetString);

    /// <summary>A picture; it is decoded when it is first shown.</summary>
    public Picture? Picture(string name) =>
        Keep(name, AssetKind.Picture, content => new Picture(new EncodedImage(content, Path.GetFileNameWithoutExtension(name))));

    /// <summary>The sprites of a sheet, in the sheet's order.</summary>
    public IReadOnlyList<Picture>? Pictures(string sheet) =>
        Picture(sheet) is { } whole ? Keep(sheet, AssetKind.Sheet, content => Sheet.Read(content, whole)) : null;

    /// <summary>A font.</summary>
    public SKTypeface? Typeface(string name) =>
        Share(name, AssetKind.Font, static content =>
        {
            // A truncated font loads as a valid one without glyphs.
            var typeface = SKTypeface.FromStream(new MemoryStream(content));
            return typeface?.TableCount == BinaryPrimitives.ReadUInt16BigEndian(content.AsSpan(4))
                ? typeface
                : throw new InvalidDataException("The font is invalid or truncated.");
        });

    /// <summary>A sound.</summary>
    public SoundClip? Sound(string name) => Share(name, AssetKind.Sound, SoundClip.FromWav);

    /// <summary>An asset that is created from its bytes on first use and then cached.</summary>
    public T? Keep<T>(string name, AssetKind kind, Func<byte[], T> make)
        where T : class
    {
        if (Find(name, kind) is not { } asset)
            return null;
        lock (asset)
            return (asset.Kept ??= Make(asset, make)) as T;
    }

    /// <summary>An immutable asset. It is shared by all games of the process; a large one only while it is in use.</summary>
    public T? Share<T>(string name, AssetKind kind, Func<byte[], T> make)
        where T : class
    {
        if (Find(name, kind) is not { } asset)
            return null;
        var key = (typeof(T), asset.Entry.Length, asset.Entry.Crc32);
        if (shared.TryGetValue(key, out var entry) && (entry is WeakReference large ? large.Target : entry) is T known)
            return known;
        if (Make(asset, make) is not { } made)
            return null;
        shared[key] = asset.Entry.Length > LargestKept ? new WeakReference(made) : made;
        return made;
    }

    /// <summary>Frees the decoded pixels of its pictures. One that is shown again is decoded again.</summary>
    public void ReleasePictures()
    {
        foreach (var asset in assets)
            (asset.Kept as Picture)?.Release();
    }

    /// <inheritdoc/>
    public void Dispose()
    {
        ReleasePictures();
        lock (assets)
        {
            IsLoaded = false;
            archive.Dispose();
        }
    }

    static Bundle Open(Stream stream, string name)
    {
        try
        {
            return new Bundle(name, new ZipArchive(stream));
        }
        catch
        {
            stream.Dispose();
            throw;
        }
    }

    Asset? Find(string name, AssetKind? kind = null) =>
        IsLoaded ? byName[name].FirstOrDefault(asset => kind is null || asset.Kind == kind) : null;

    T? Make<T>(Asset? asset, Func<byte[], T> make)
        where T : class
    {
        if (asset is null or { IsDamaged: true })
            return null;
        try
        {
            return make(Read(asset.Entry));
        }
        catch (ObjectDisposedException) when (!IsLoaded)
        {
            // Another thread has unloaded the bundle meanwhile.
            return null;
        }
        catch (Exception e)
        {
            asset.IsDamaged = true;
            Log.Error($"[Resources] '{asset.Path}' of '{Name}' is damaged", e);
            return null;
        }
    }

    byte[] Read(ZipArchiveEntry entry)
    {
        var content = new byte[entry.Length];
        lock (assets)
        {
            using var stream = entry.Open();
            stream.ReadExactly(content);
        }
        return content;
    }

    sealed class Asset(ZipArchiveEntry entry)
    {
        public ZipArchiveEntry Entry => entry;

        public string Path => entry.FullName;

        public AssetKind Kind { get; } = AssetKinds.Of(entry.FullName);

        public object? Kept { get; set; }

        public bool IsDamaged { get; set; }
    }
}
