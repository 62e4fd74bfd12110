using System.Collections;
using System.Text;
using Kestrane.Engine.Net;
using SkiaSharp;

namespace Kestrane.Game.Core.Classic;

/// <content>Downloads of pictures, with a cache on the disk.</content>
public static partial class CUtils
{
    /// <summary>Downloads a picture; the callback is not called if that fails.</summary>
    /// <param name="url">The address.</param>
    /// <param name="callback">Takes the picture.</param>
    /// <param name="width">How wide it is to be, in pixels.</param>
    /// <param name="height">How high.</param>
    /// <param name="useCached">Whether one that was fetched before will do.</param>
    public static IEnumerator LoadPicture(string url, Action<Picture> callback, int width, int height, bool useCached = true)
    {
        var path = GetLocalPath(url);
        byte[] fetched = [];
        if (!useCached || !IsCacheExists(url))
        {
            using var call = WebCall.Get(url);
            yield return call;
            if (call.Result == WebResult.Success)
                fetched = call.Bytes;
            else
                Log.Warning($"[CUtils] No picture from '{url}': {call.Error}");
        }
        var reading = Task.Run(() => Read(fetched, path, new(width, height)));
        yield return reading;
        if (reading.Result is { } picture)
            callback(picture);
    }

    public static bool IsCacheExists(string url) => File.Exists(GetLocalPath(url));

    // Named by a hash, so that an address cannot choose which file is overwritten.
    static string GetLocalPath(string url) =>
        Path.Combine(GameInstance.Current.Options.DataFolder, "pictures", $"{ContentHash.Of(Encoding.UTF8.GetBytes(url))}");

    // If the response is not a picture, the cached one is used.
    static Picture? Read(byte[] fetched, string path, SKSizeI size)
    {
        if (CreateSprite(fetched, size) is { } fresh)
        {
            CachePicture(path, fetched);
            return fresh;
        }
        return LoadFromLocal(path, size);
    }

    static void CachePicture(string path, byte[] content) => Log.Guard("[CUtils]", () => SafeFile.Write(path, content));

    static Picture? LoadFromLocal(string path, SKSizeI size) =>
        File.Exists(path) ? CreateSprite(File.ReadAllBytes(path), size) : null;

    static Picture? CreateSprite(byte[] content, SKSizeI size)
    {
        using var codec = SKCodec.Create(new MemoryStream(content));
        using var whole = codec is null ? null : SKBitmap.Decode(codec);
        using var fitting = whole?.Resize(size, new SKSamplingOptions(SKCubicResampler.Mitchell));
        return fitting is null ? null : new Picture(SKImage.FromBitmap(fitting));
    }
}
