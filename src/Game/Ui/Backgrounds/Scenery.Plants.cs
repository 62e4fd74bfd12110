/*
 * Plants trees and flowers in a landscape and lays a pond. Firs, Trees and Flowers ask a ridge for
 * the ground's height at an offset from the picture's middle, so their caller has to pass the
 * ridge of the land they stand on. Palm, BroadTree, Bamboo and Pond are placed at a point through
 * Stand and paint outlines around it. Where chance is used, the seed comes from the caller or from
 * the position, so a repaint gives the same picture. The order of the random draws is part of that
 * result.
 */
using System.Numerics;
using SkiaSharp;

namespace Kestrane.Game.Ui.Backgrounds;

sealed partial class Scenery
{
    /// <summary>Groups of firs along a ridge; a clearing keeps them so far from the middle.</summary>
    public void Firs(Ridge ridge, float tall, float gap, SKColor top, SKColor foot, ulong seed, float clearing = 0)
    {
        var random = new Rng(seed);
        using var wood = new SKPathBuilder();
        // Starts and ends one gap outside the picture, so that trees are cut by its edges. The gap
        // has to be positive, or x would not advance.
        for (var x = -gap; x < width + gap; x += gap * random.Range(0.35f, 1.3f))
        {
            // Two waves of different length, together from -2 to 2, make the wood tall in places
            // and leave it bare from -0.4 down. The height factor runs from 0.69 at -0.4 to 1.05
            // at 2.
            var thick = MathF.Sin(x / 190 + seed) + MathF.Sin(x / 83 + seed * 2);
            // The size is drawn for planted firs alone, so another clearing also shifts the random
            // numbers of the firs that follow.
            if (thick > -0.4f && Math.Abs(x - width / 2) >= clearing)
                Fir(x, ridge.At(x - width / 2) + 14, tall * random.Range(0.55f, 1) * (0.75f + 0.15f * thick));
        }
        using var shape = wood.Detach();
        // One path and one gradient serve the whole wood, so a fir's colour depends on its height
        // in the picture.
        using var paint = Brush.Down(ridge.Level - ridge.Rise - tall, ridge.Level + ridge.Rise, top, foot);
        canvas.DrawPath(shape, paint);

        void Fir(float x, float ground, float size)
        {
            // For a size of 100, tier 1 has its hem 76 above the ground and is 20 wide; tier 4 has
            // it 2 above and is 48 wide. A tier's tip reaches over the hem of the one above, so no
            // gaps show.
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
            // Painted before the crown, which hides its upper part. For a tall of 100 the trunk
            // starts 30 above foot and ends at the ground, 16 below foot.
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
            // One number sets the depth of a patch: from 0 at the ridge to 1 near the lower edge,
            // the spread goes from 50 to 140, the size from about 2 to 6 and the opacity from 0.75
            // down to 0.4.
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

    /// <summary>A palm that leans to the right, or to the left where its scale is negative.</summary>
    public void Palm(float across, float level, float scale, SKColor trunk, SKColor leaves)
    {
        using var at = Stand(across, level, Math.Abs(scale));
        // Mirrors sideways alone; a negative scale given to Stand would also turn the palm upside
        // down.
        canvas.Scale(Math.Sign(scale), 1);
        Fill("M-14 10Q-10-170 56-300L68-294Q14-170 14 10Z", trunk);
        canvas.Translate(62, -298);
        foreach (var (index, angle) in ((float[])[-58, -22, 18, 52]).Index())
        {
            foreach (var side in (float[])[-1, 1])
            {
                using var turned = new SKAutoCanvasRestore(canvas);
                canvas.Scale(side, 1);
                // The 7 degrees keep the two sides from matching exactly: -58 becomes -51 on the
                // right and a mirrored -65 on the left.
                canvas.RotateDegrees(angle + side * 7);
                Fill("M0 0Q70-62 160 14L126 0L122 14L98-6L90 10L70-8L58 6Z", leaves.Mix(trunk, index % 2 * 0.3f));
            }
        }
    }

    /// <summary>A large tree in the foreground, with a crown of many puffs.</summary>
    public void BroadTree(float across, float level, float scale, SKColor trunk, SKColor lit, SKColor shade)
    {
        using var at = Stand(across, level, scale);
        // The position seeds the crown, so trees at different hundredths of the width differ. It
        // has to be zero or more for the cast.
        var random = new Rng((ulong)(across * 100));
        Fill("M-30 10Q-10-40-14-130L-74-220L-60-228L-4-166L8-250H24L18-160L78-226L88-214L18-120Q14-40 34 10Z", trunk);
        // Puffs go from back to front. Later ones are lighter, smaller and shifted up and to the
        // left, so the dark first ones stay visible at the lower right.
        for (var puff = 0; puff < 44; puff++)
        {
            var nearness = puff / 44f;
            var point = random.InCircle() * new Vector2(150 - 30 * nearness, 84) + new Vector2(-14, -36) * nearness;
            var (middle, radius) = (new SKPoint(point.X, point.Y - 270), random.Range(34f, 54) - 14 * nearness);
            var color = shade.Mix(lit, nearness);
            using var leaves = Brush.Down(middle.Y - radius, middle.Y + radius, color, color.Mix(shade, 0.45f));
            canvas.DrawCircle(middle, radius, leaves);
        }
    }

    /// <summary>Stalks of bamboo from the lower edge up to a level.</summary>
    public void Bamboo(float across, float level, SKColor color)
    {
        var random = new Rng((ulong)(across * 100));
        for (var stalk = -1; stalk <= 1; stalk++)
        {
            using var at = Stand(across + stalk * 52 / width, 1.01f);
            canvas.RotateDegrees(stalk * 3);
            // left is the length still to grow, in joints of 104. With a level of 0.6 and a height
            // of 1920, a stalk of 538 to 768 units gets 6 to 8 joints and may end a little above
            // the level.
            for (var left = (1 - level) * height * random.Range(0.7f, 1); left > 0; left -= 104)
            {
                Shade("M-12 0Q-8-50-12-100H12Q8-50 12 0Z", color, color.Mix(Palette.White, 0.22f));
                canvas.Translate(0, -104);
                // Moves and scales add up until the stalk is done: a joint is 0.96 as wide as the
                // one below, and a flip puts the leaves and the next joint's shading on the other
                // side.
                canvas.Scale(random.Range(0, 2) == 0 ? -0.96f : 0.96f, 1);
                Fill("M8 0Q50-50 116-44Q66-12 8 0ZM8 0Q64-6 104 34Q50 28 8 0Z", color.Mix(Skin.Green.Top, random.Range(0, 0.3f)));
            }
        }
    }

    /// <summary>A pool of water in flat land.</summary>
    public void Pond(float across, float level, SKColor bank, SKColor far, SKColor near)
    {
        using var at = Stand(across, level);
        using var water = Brush.Down(-30, 44, far, near);
        using var ripples = Brush.Line(0x90FFFFFF, 3);
        Fill("M-250 6Q-230-50-30-44Q230-56 254 4Q240 62 0 60Q-236 66-250 6Z", bank);
        Draw("M-214 6Q-190-34-30-28Q196-40 216 4Q200 44 0 42Q-200 48-214 6Z", water);
        Draw("M-120 0H-50M20 18H110M60-12H120", ripples);
    }

    // An egg, wider below.
    static SKPath Crown(float x, float top, float foot, float half)
    {
        var tall = foot - top;
        var waist = top + tall * 0.64f;
        using var path = new SKPathBuilder();
        path.MoveTo(x, top);
        path.CubicTo(x + half * 0.75f, top, x + half * 1.05f, top + tall * 0.4f, x + half, waist);
        // Both control points lie at foot, but the curve covers just three quarters of the way to
        // them: with a tall of 100 the egg ends 91 below its top.
        path.CubicTo(x + half * 0.92f, foot, x - half * 0.92f, foot, x - half, waist);
        path.CubicTo(x - half * 1.05f, top + tall * 0.4f, x - half * 0.75f, top, x, top);
        // The caller owns the path and has to dispose it.
        return path.Detach();
    }
}
