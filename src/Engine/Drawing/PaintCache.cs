using Kestrane.Engine.Core;
using SkiaSharp;

namespace Kestrane.Engine.Drawing;

/// <summary>Keeps the pictures of <see cref="Painting"/>s that are in use; what was not drawn for a while goes.</summary>
sealed class PaintCache : IDisposable
{
    const int IdleDraws = 300;
    const long Budget = 96 << 20;

    static readonly PerGame<PaintCache> cache = new(() => new());

    readonly Dictionary<Key, Entry> entries = [];
    readonly List<Key> stale = [];
    long bytes;
    int draws;

    public static PaintCache Current => cache.Value;

    public SKImage Get(Painting painting, SKSize size, float scale)
    {
        var bleed = painting.Bleed;
        var width = Math.Max(1, (int)MathF.Ceiling((size.Width + 2 * bleed) * scale - 0.01f));
        var height = Math.Max(1, (int)MathF.Ceiling((size.Height + 2 * bleed) * scale - 0.01f));
        var key = new Key(painting, width, height, scale);
        if (!entries.TryGetValue(key, out var entry))
        {
            entry = new Entry(Paint(painting, size, scale, bleed, width, height), (long)width * height * 4);
            entries.Add(key, entry);
            bytes += entry.Bytes;
        }
        entry.LastDraw = draws;
        return entry.Image;
    }

    /// <summary>Called once for every drawn picture.</summary>
    public void Sweep()
    {
        draws++;
        if (draws % 60 != 0 && bytes < Budget)
            return;
        foreach (var (key, entry) in entries)
        {
            if (draws - entry.LastDraw > (bytes < Budget ? IdleDraws : 1))
                stale.Add(key);
        }
        foreach (var key in stale)
        {
            entries.Remove(key, out var entry);
            bytes -= entry!.Bytes;
            entry.Image.Dispose();
        }
        stale.Clear();
    }

    public void Dispose()
    {
        foreach (var entry in entries.Values)
            entry.Image.Dispose();
        entries.Clear();
    }

    static SKImage Paint(Painting painting, SKSize size, float scale, float bleed, int width, int height)
    {
        var alpha = painting.IsOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul;
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, alpha));
        var canvas = surface.Canvas;
        canvas.Scale(scale);
        canvas.Translate(bleed, bleed);
        painting.Paint(canvas, size);
        return surface.Snapshot();
    }

    readonly record struct Key(Painting Painting, int Width, int Height, float Scale);

    sealed class Entry(SKImage image, long bytes)
    {
        public SKImage Image => image;

        public long Bytes => bytes;

        public int LastDraw { get; set; }
    }
}
