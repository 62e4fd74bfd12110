using Kestrane.Engine.Core;
using Kestrane.Engine.UI;
using SkiaSharp;

namespace Kestrane.Engine.Drawing;

/// <summary>Keeps the pictures of <see cref="Painting"/>s that are in use; of the others, only the latest few stay.</summary>
sealed class PaintCache : IDisposable
{
    const int SpareScreens = 4;
    const long Budget = 96 << 20;
    const float Coarse = 0.25f;

    static readonly PerGame<PaintCache> cache = new(() => new());

    readonly GameInstance game = GameInstance.Current;
    readonly Dictionary<Key, Entry> entries = [];
    int paintersAside;

    public static PaintCache Current => cache.Value;

    public long Bytes { get; private set; }

    /// <summary>Whether another thread is painting.</summary>
    public bool IsPaintingAside => Volatile.Read(ref paintersAside) > 0;

    /// <summary>The picture of a painting, and its pixels for each unit.</summary>
    public (SKImage Image, float Scale) Get(Painting painting, SKSize size, float scale)
    {
        scale *= painting.IsBlurry ? Coarse : 1;
        var pixels = Pixels(painting, size, scale);
        var key = new Key(painting, pixels.Width, pixels.Height, scale);
        if (!entries.TryGetValue(key, out var entry))
        {
            var first = painting.TakesTime ? scale * Coarse : scale;
            var image = Paint(painting, size, first);
            entries.Add(key, entry = new Entry(painting.TakesTime ? Soften(image) : image, first));
            Bytes += key.Bytes;
            if (painting.TakesTime)
                game.Invalidate();
        }
        else if (entry.Scale != scale)
        {
            entry = Refine(key, entry, size);
        }
        entry.LastDraw = game.Draws;
        return (entry.Image, entry.Scale);
    }

    /// <summary>Called once for every drawn picture.</summary>
    public void Sweep()
    {
        if (Bytes > Budget)
            KeepSpare(0);
    }

    /// <summary>Called once a second; answers how many bytes went. What stays makes the way back to a screen quick.</summary>
    public long Tidy()
    {
        var before = Bytes;
        KeepSpare(SpareScreens * 4L * Screen.Width * Screen.Height);
        return before - Bytes;
    }

    /// <summary>Waits for what other threads paint; true if the last drawn picture still had something coarse.</summary>
    public bool Finish()
    {
        var coarse = entries.Where(pair => pair.Value.Scale != pair.Key.Scale && pair.Value.LastDraw == game.Draws).ToArray();
        Task.WaitAll(coarse.Select(pair => pair.Value.Finer).OfType<Task>());
        return coarse.Length > 0;
    }

    public void Dispose()
    {
        foreach (var entry in entries.Values)
            entry.Dispose();
        entries.Clear();
    }

    void KeepSpare(long room)
    {
        var unseen = entries.Where(pair => pair.Value.LastDraw < game.Draws).OrderByDescending(pair => pair.Value.LastDraw);
        foreach (var (key, entry) in unseen)
        {
            if (!key.Painting.IsFleeting && (room -= key.Bytes) >= 0)
                continue;
            entries.Remove(key);
            Bytes -= key.Bytes;
            entry.Dispose();
        }
    }

    // Only what is asked for a second time is worth the work: while a window is dragged, every frame has another size.
    Entry Refine(Key key, Entry coarse, SKSize size)
    {
        if (coarse.Finer is null)
        {
            Interlocked.Increment(ref paintersAside);
            coarse.Finer = Task.Run(() => new Entry(Paint(key.Painting, size, key.Scale), key.Scale));
            coarse.Finer.ContinueWith(_ => Interlocked.Decrement(ref paintersAside), TaskScheduler.Default);
            MainThread.Post(coarse.Finer, _ => game.Invalidate());
        }
        if (!coarse.Finer.IsCompletedSuccessfully)
            return coarse;
        coarse.Image.Dispose();
        return entries[key] = coarse.Finer.Result;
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
        painting.Paint(canvas, painting.IsOpaque ? new(pixels.Width / scale, pixels.Height / scale) : size);
        bitmap.SetImmutable(); // so that the image need not copy it
        return SKImage.FromBitmap(bitmap);
    }

    // Enlarged as it is, it would show its pixels as blocks.
    static SKImage Soften(SKImage coarse)
    {
        using (coarse)
        using (var bitmap = new SKBitmap(coarse.Info))
        using (var canvas = new SKCanvas(bitmap))
        using (var blur = SKImageFilter.CreateBlur(1, 1, SKShaderTileMode.Clamp, null, SKRect.Create(coarse.Info.Size)))
        using (var paint = new SKPaint { ImageFilter = blur, BlendMode = SKBlendMode.Src })
        {
            canvas.DrawImage(coarse, 0, 0, SKSamplingOptions.Default, paint);
            bitmap.SetImmutable();
            return SKImage.FromBitmap(bitmap);
        }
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

    sealed class Entry(SKImage image, float scale) : IDisposable
    {
        public SKImage Image => image;

        public float Scale => scale;

        /// <summary>What is to replace this coarse look.</summary>
        public Task<Entry>? Finer { get; set; }

        public int LastDraw { get; set; }

        public void Dispose()
        {
            image.Dispose();
            Finer?.ContinueWith(static finer => finer.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
        }
    }
}
