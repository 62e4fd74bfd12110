using Kestrane.Engine.Core;
using Kestrane.Engine.Objects;
using Kestrane.Engine.UI;
using SkiaSharp;

namespace Kestrane.Engine.Drawing;

/// <summary>
/// Frees the decoded pixels of pictures that no element holds any more, so that a closed screen leaves none behind.
/// </summary>
sealed class DecodedImages : IDisposable
{
    // What was decoded ahead of its screen gets this long to be shown; less while memory is short.
    const int IdleSeconds = 8;
    const int HurriedIdleSeconds = 2;
    const long Budget = 16 << 20;

    static readonly PerGame<DecodedImages> images = new(() => new());

    readonly HashSet<EncodedImage> all = [];
    readonly List<SKImage> released = [];

    public static DecodedImages Current => images.Value;

    public long Bytes { get; private set; }

    public void Add(EncodedImage image)
    {
        lock (all)
            Bytes += all.Add(image) ? image.Bytes : 0;
    }

    /// <summary>Takes over pixels that a painter on another thread may still be reading.</summary>
    public void Remove(EncodedImage image, SKImage pixels)
    {
        lock (all)
        {
            Bytes -= all.Remove(image) ? image.Bytes : 0;
            released.Add(pixels);
        }
    }

    /// <summary>Called once a second; answers how many bytes went.</summary>
    public long Tidy()
    {
        var idle = FindIdle();
        if (idle.Count > 0)
        {
            foreach (var held in Find.All<Image>(inactiveToo: true))
                held.Picture?.Encoded?.NoteUse();
            foreach (var image in idle.Where(image => image.IdleSeconds > 0))
                image.Release();
        }
        return FreeReleased();
    }

    public void Dispose() => FreeReleased();

    // The collector knows nothing of their size, and would take its time.
    long FreeReleased()
    {
        if (PaintCache.Current.IsPaintingAside)
            return 0;
        lock (all)
        {
            var bytes = released.Sum(static pixels => pixels.Info.BytesSize64);
            released.ForEach(static pixels => pixels.Dispose());
            released.Clear();
            return bytes;
        }
    }

    List<EncodedImage> FindIdle()
    {
        var patience = Bytes > Budget ? HurriedIdleSeconds : IdleSeconds;
        var idle = new List<EncodedImage>();
        lock (all)
        {
            foreach (var image in all)
            {
                if (++image.IdleSeconds > patience)
                    idle.Add(image);
            }
        }
        return idle;
    }
}
