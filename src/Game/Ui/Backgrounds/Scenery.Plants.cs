using SkiaSharp;

namespace Kestrane.Game.Ui.Backgrounds;

sealed partial class Scenery
{
    /// <summary>Groups of firs along a ridge; a clearing keeps them so far from the middle.</summary>
    public void Firs(Ridge ridge, float tall, float gap, SKColor top, SKColor foot, ulong seed, float clearing = 0)
    {
        var random = new Rng(seed);
        using var wood = new SKPathBuilder();
        for (var x = -gap; x < width + gap; x += gap * random.Range(0.35f, 1.3f))
        {
            var thick = MathF.Sin(x / 190 + seed) + MathF.Sin(x / 83 + seed * 2);
            if (thick > -0.4f && Math.Abs(x - width / 2) >= clearing)
                Fir(x, ridge.At(x - width / 2) + 14, tall * random.Range(0.55f, 1) * (0.75f + 0.15f * thick));
        }
        using var shape = wood.Detach();
        using var paint = Brush.Down(ridge.Level - ridge.Rise - tall, ridge.Level + ridge.Rise, top, foot);
        canvas.DrawPath(shape, paint);

        void Fir(float x, float ground, float size)
        {
            for (var tier = 1; tier <= 4; tier++)
            {
                var half = size * (0.05f + 0.048f * tier);
                var hem = ground - size * (1 - tier / 4.1f);
                wood.AddPoly([new(x, Math.Max(ground - size, hem - half * 2.4f)), new(x + half, hem), new(x - half, hem)]);
            }
        }
    }

    /// <summary>Leafy trees along a ridge, lit from the upper left.</summary>
    public void Trees(Ridge ridge, float size, float gap, SKColor trunk, SKColor[] crowns, ulong seed)
    {
        var random = new Rng(seed);
        using var wood = Brush.Flat(trunk);
        for (var x = -gap; x < width + gap; x += gap * random.Range(0.5f, 1.5f))
        {
            var tall = size * random.Range(0.7f, 1.2f);
            var half = size * random.Range(0.32f, 0.42f);
            var ground = ridge.At(x - width / 2) + 8;
            var foot = ground - tall * 0.16f;
            var color = random.Pick(crowns);
            using var crown = Crown(x, foot - tall, foot, half);
            using var leaves = Brush.Ball(
                new(x - half * 0.5f, foot - tall * 0.8f), tall * 0.95f, color.Mix(0xFFFFF0D0, 0.2f), color.Mix(trunk, 0.5f));
            canvas.DrawRect(x - size * 0.025f, foot - tall * 0.3f, size * 0.05f, ground - foot + tall * 0.3f, wood);
            canvas.DrawPath(crown, leaves);
        }
    }

    /// <summary>Flowers in patches on the ground below a ridge, larger towards the viewer.</summary>
    public void Flowers(Ridge ridge, int patches, SKColor[] colors, ulong seed)
    {
        var random = new Rng(seed);
        using var paint = Brush.Flat(SKColors.White);
        for (patches = (int)(patches * width / 1080); patches > 0; patches--)
        {
            var near = (float)random.Unit();
            var x = random.Range(0, width);
            var y = ridge.At(x - width / 2) + 30 + (height - ridge.Level) * near;
            paint.Color = random.Pick(colors).Fade(0.75f - 0.35f * near);
            for (var i = 0; i < 9; i++)
            {
                var off = random.InCircle() * (50 + 90 * near);
                var size = (2 + 4 * near) * random.Range(0.7f, 1.2f);
                canvas.DrawOval(x + off.X, y + off.Y * 0.3f, size, size * 0.8f, paint);
            }
        }
    }

    // An egg, wider below.
    static SKPath Crown(float x, float top, float foot, float half)
    {
        var tall = foot - top;
        var waist = top + tall * 0.64f;
        using var path = new SKPathBuilder();
        path.MoveTo(x, top);
        path.CubicTo(x + half * 0.75f, top, x + half * 1.05f, top + tall * 0.4f, x + half, waist);
        path.CubicTo(x + half * 0.92f, foot, x - half * 0.92f, foot, x - half, waist);
        path.CubicTo(x - half * 1.05f, top + tall * 0.4f, x - half * 0.75f, top, x, top);
        return path.Detach();
    }
}
