using SkiaSharp;

namespace Kestrane.Game.Ui.Backgrounds;

/// <summary>
/// Paints landscapes from back to front. Levels are fractions of the picture's height, counted from the top; other lengths
/// are units of a view of 1080 x 1920, whatever the picture's size and shape. This part paints the sky, the others what lies
/// below it.
/// </summary>
sealed partial class Scenery
{
    readonly SKCanvas canvas;
    readonly float width;
    readonly float height;
    SKPoint light;
    SKColor lightColor;

    public Scenery(SKCanvas canvas, SKSize size)
    {
        var scale = MathF.Sqrt(size.Width * size.Height / (1080 * 1920));
        canvas.Scale(scale);
        this.canvas = canvas;
        width = size.Width / scale;
        height = size.Height / scale;
    }

    /// <summary>The sky's colours from the top down to the horizon.</summary>
    public void Sky(float horizon, params SKColor[] colors)
    {
        using var paint = Brush.Down(0, horizon * height, Soften(colors));
        canvas.DrawRect(0, 0, width, height, paint);
    }

    public void Stars(int count, float lowest, ulong seed = 1)
    {
        var random = new Rng(seed);
        using var paint = Brush.Flat(SKColors.White);
        for (count = (int)(count * width / 1080); count > 0; count--)
        {
            var depth = (float)random.Unit();
            var at = new SKPoint(random.Range(0, width), depth * lowest * height);
            var size = 1.2f + 2.2f * MathF.Pow((float)random.Unit(), 4);
            paint.Color = SKColors.White.Fade((1 - depth * depth) * random.Range(0.25f, 0.9f));
            canvas.DrawCircle(at, size, paint);
        }
    }

    /// <summary>The sun or the moon; the land that follows is lit from there.</summary>
    public void Sun(float across, float level, float radius, SKColor disc, SKColor glow, float reach, float strength = 0.8f)
    {
        light = new(width * across, height * level);
        lightColor = glow;
        using var halo = Brush.Glow(light, reach, glow.Fade(strength));
        using var face = Brush.Glow(light, radius * 1.5f, disc, core: 0.6f);
        canvas.DrawCircle(light, reach, halo);
        canvas.DrawCircle(light, radius * 1.5f, face);
    }

    /// <summary>Long thin clouds, as they stand low in the sky at dusk and dawn.</summary>
    public void Streaks(int count, float highest, float lowest, SKColor color, float alpha, ulong seed = 1)
    {
        var random = new Rng(seed);
        using var paint = Brush.Soft(color, 5);
        for (count = (int)MathF.Ceiling(count * width / 1080); count > 0; count--)
        {
            var x = random.Range(-100, width + 100);
            var y = random.Range(highest, lowest) * height;
            var half = random.Range(120f, 330);
            paint.Color = color.Fade(alpha * random.Range(0.4f, 1));
            for (var part = -1.5f; part <= 1.5f; part++)
            {
                var middle = x + half * random.Range(-0.5f, 0.5f);
                canvas.DrawOval(middle, y + part * 11, half * random.Range(0.4f, 0.9f), random.Range(5f, 13), paint);
            }
        }
    }

    /// <summary>Heaped clouds that fade out at their foot.</summary>
    public void Clouds(int count, float highest, float lowest, float size, SKColor top, SKColor foot, ulong seed = 1)
    {
        var random = new Rng(seed);
        var places = (int)MathF.Ceiling(count * width / 1080);
        for (var place = 0; place < places; place++)
        {
            var x = (place + random.Range(0.1f, 0.9f)) * width / places;
            var y = random.Range(highest, lowest) * height;
            var reach = size * random.Range(0.6f, 1);
            Heap(x - reach * 0.3f, y - reach * 0.12f, reach * 0.9f, foot.Mix(top, 0.35f));
            Heap(x + reach * 0.2f, y, reach, top);
        }

        void Heap(float x, float y, float reach, SKColor crest)
        {
            using var heap = new SKPathBuilder();
            for (var side = -1f; side <= 1.01f; side += 1 / 3f)
            {
                var radius = reach * (0.44f - 0.28f * side * side) * random.Range(0.8f, 1.15f);
                heap.AddCircle(x + side * reach * 1.1f, y - radius * 0.5f, radius);
            }
            using var shape = heap.Detach();
            using var paint = Brush.Down(y - reach * 0.62f, y + reach * 0.12f, crest, crest, foot.Fade(0.6f), foot.Fade(0));
            canvas.DrawPath(shape, paint);
        }
    }

    /// <summary>A curtain of light: one colour at its hem, another above.</summary>
    public void Aurora(float level, float tall, float start, SKColor hem, SKColor veil)
    {
        const float strip = 3;
        var fold = new Ridge(level * height, 90, 1300, start);
        using var paint = new SKPaint { BlendMode = SKBlendMode.Plus, IsDither = true };
        for (var x = 0f; x < width; x += strip)
        {
            var turn = x / 210 + start * 7;
            var bright = 0.6f + 0.25f * MathF.Sin(turn) + 0.15f * MathF.Sin(turn * 3.1f + 1);
            var foot = fold.At(x) + 40;
            var top = foot - tall * (0.8f + 0.3f * MathF.Sin(turn * 0.7f));
            SKColor[] colors = [veil.Fade(0), veil.Fade(0.25f * bright), hem.Fade(0.6f * bright), hem.Fade(0)];
            using var shader = SKShader.CreateLinearGradient(
                new(0, top), new(0, foot), colors, [0, 0.45f, 0.88f, 1], SKShaderTileMode.Clamp);
            paint.Shader = shader;
            canvas.DrawRect(x, top, strip, foot - top, paint);
        }
    }

    /// <summary>Haze that lies over all that was painted so far, thickest at its level.</summary>
    public void Mist(float level, float depth, SKColor color, float alpha)
    {
        var (middle, thick) = (level * height, color.Fade(alpha));
        using var paint = Brush.Down(
            middle - depth, middle + depth, thick.Fade(0), thick.Fade(0.5f), thick, thick.Fade(0.5f), thick.Fade(0));
        canvas.DrawRect(0, middle - depth, width, 2 * depth, paint);
    }

    // Straight ramps from colour to colour show a line where they meet; a curve through them does not.
    static SKColor[] Soften(SKColor[] colors)
    {
        const int steps = 6;
        var soft = new SKColor[(colors.Length - 1) * steps + 1];
        for (var i = 0; i < soft.Length; i++)
        {
            var from = Math.Min(i / steps, colors.Length - 2);
            var t = i / (float)steps - from;
            var (before, last) = (colors[Math.Max(from - 1, 0)], colors[Math.Min(from + 2, colors.Length - 1)]);
            soft[i] = new(Part(color => color.Red), Part(color => color.Green), Part(color => color.Blue));

            byte Part(Func<SKColor, byte> part)
            {
                float a = part(before), b = part(colors[from]), c = part(colors[from + 1]), d = part(last);
                var curve = c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a));
                return (byte)Math.Clamp(b + t / 2 * curve, 0, 255);
            }
        }
        return soft;
    }
}
