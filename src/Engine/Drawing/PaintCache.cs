using Kestrane.Engine.Core;
using SkiaSharp;

namespace Kestrane.Engine.Drawing;

/// <summary>Keeps the pictures of <see cref="Painting"/>s that are in use; what was not drawn for a while goes.</summary>
sealed class PaintCache : IDisposable
{
    const int IdleDraws = 300;
    const long Budget = 96 << 20;
    const float Coarse = 0.25f;

    static readonly PerGame<PaintCache> cache = new(() => new());

    readonly Dictionary<Key, Entry> entries = [];
    readonly List<Key> stale = [];
    long bytes;
    int draws;

    public static PaintCache Current => cache.Value;

    /// <summary>The picture of a painting, and its pixels for each unit.</summary>
    public (SKImage Image, float Scale) Get(Painting painting, SKSize size, float scale)
    {
        var pixels = Pixels(painting, size, scale);
        var key = new Key(painting, pixels.Width, pixels.Height, scale);
        if (!entries.TryGetValue(key, out var entry))
        {
            entry = painting.TakesTime ? PaintAside(painting, size, scale) : new Entry(Paint(painting, size, scale), scale);
            entries.Add(key, entry);
            bytes += key.Bytes;
        }
        else if (entry.Finer is { IsCompletedSuccessfully: true } finer)
        {
            entry.Image.Dispose();
            entries[key] = entry = finer.Result;
        }
        entry.LastDraw = draws;
        return (entry.Image, entry.Scale);
    }

    /// <summary>Called once for every drawn picture.</summary>
    public void Sweep()
    {
        draws++;
        if (draws % 60 != 0 && bytes < Budget)
            return;
        foreach (var (key, entry) in entries)
        {
            if (draws - entry.LastDraw > (bytes < Budget && !key.Painting.IsFleeting ? IdleDraws : 1))
                stale.Add(key);
        }
        foreach (var key in stale)
        {
            entries.Remove(key, out var entry);
            bytes -= key.Bytes;
            entry!.Image.Dispose();
        }
        stale.Clear();
    }

    /// <summary>Waits for the other threads' painting; true if there is something finer to show now.</summary>
    public bool Finish()
    {
        Task[] unfinished = [.. entries.Values.Select(entry => entry.Finer).OfType<Task>()];
        Task.WaitAll(unfinished);
        return unfinished.Length > 0;
    }

    public void Dispose()
    {
        foreach (var entry in entries.Values)
            entry.Image.Dispose();
        entries.Clear();
    }

    static Entry PaintAside(Painting painting, SKSize size, float scale)
    {
        var game = GameInstance.Current;
        var finer = Task.Run(() => new Entry(Paint(painting, size, scale), scale));
        MainThread.Post(finer, _ => game.Invalidate());
        return new Entry(Paint(painting, size, scale * Coarse), scale * Coarse) { Finer = finer };
    }

    static SKImage Paint(Painting painting, SKSize size, float scale)
    {
        var pixels = Pixels(painting, size, scale);
        var alpha = painting.IsOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul;
        using var bitmap = new SKBitmap(pixels.Width, pixels.Height, SKImageInfo.PlatformColorType, alpha);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Scale(scale);
        canvas.Translate(painting.Bleed, painting.Bleed);
        painting.Paint(canvas, size);
        bitmap.SetImmutable(); // so that the image need not copy it
        return SKImage.FromBitmap(bitmap);
    }

    static SKSizeI Pixels(Painting painting, SKSize size, float scale)
    {
        return new(Whole(size.Width), Whole(size.Height));

        int Whole(float length) => Math.Max(1, (int)MathF.Ceiling((length + 2 * painting.Bleed) * scale - 0.01f));
    }

    readonly record struct Key(Painting Painting, int Width, int Height, float Scale)
    {
        public long Bytes => (long)Width * Height * 4;
    }

    sealed class Entry(SKImage image, float scale)
    {
        public SKImage Image => image;

        public float Scale => scale;

        /// <summary>What replaces this coarse look as soon as it is painted.</summary>
        public Task<Entry>? Finer { get; init; }

        public int LastDraw { get; set; }
    }
}
