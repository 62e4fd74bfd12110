/*
 * Draws the ground of the landscapes, from far peaks to near fields, each layer over the last.
 * Hills and terraces turn a Ridge into a closed shape with Below, while dunes build their own
 * outline; all three are painted by Land, which adds the shine of the scene's light. Peaks are
 * built from random outlines by Face and Snow and get no such shine. Levels come in as fractions
 * of the picture's height, but rises and lengths are in its units.
 */
using SkiaSharp;

namespace Kestrane.Game.Ui.Backgrounds;

sealed partial class Scenery
{
    /// <summary>Soft hills in colours from the crest down to the foot.</summary>
    public Ridge Hills(float level, float rise, float length, float start, params SKColor[] colors)
    {
        var ridge = new Ridge(level * height, rise, length, start);
        using var shape = Below(ridge, height);
        // A ridge's three waves weigh 0.62 + 0.27 + 0.11 = 1 together, so no crest rises above
        // Level - rise, where the colours start.
        Land(shape, ridge.Level - rise, ridge.Level + 560, colors);
        return ridge;
    }

    /// <summary>A range of peaks with snow, lit from the left, whose feet fade into haze.</summary>
    public void Mountains(float level, float rise, float gap, SKColor snow, SKColor rock, SKColor haze, ulong seed)
    {
        // The seed fixes the range, so it keeps its form each time it is painted. Starts, gaps,
        // heights and outlines draw from this one sequence: an extra draw anywhere changes all
        // that follows.
        var random = new Rng(seed);
        for (var x = -gap * random.Range(0.2f, 0.8f); x < width + gap; x += gap * random.Range(0.6f, 1.1f))
            Peak(x, level * height, rise * random.Range(0.55f, 1), (snow, rock, haze), random);
    }

    /// <summary>Peaks to either side of the middle, between which the sun can set.</summary>
    public void Valley(float level, float rise, SKColor snow, SKColor rock, SKColor haze)
    {
        var random = new Rng(7);
        // Goes from the outside in, so inner peaks cover outer ones. The outermost pair stands at
        // least 390 beyond the edges: a width of 1080 gives 1170, 910, 650 and 390 from the
        // middle.
        for (var away = 390 + MathF.Ceiling(width / 520) * 260; away >= 390; away -= 260)
        {
            Peak(width / 2 - away, level * height, rise * random.Range(0.8f, 1.1f), (snow, rock, haze), random);
            Peak(width / 2 + away + 30, level * height, rise * random.Range(0.8f, 1.1f), (snow, rock, haze), random);
        }
    }

    /// <summary>Dunes, whose far sides lie in the shade.</summary>
    public void Dunes(float level, float rise, float length, float start, SKColor lit, SKColor foot, SKColor shade)
    {
        var ground = level * height;
        var valley = ground + rise * 0.3f;
        using var sand = new SKPathBuilder();
        using var lee = new SKPathBuilder();
        sand.MoveTo(-length * 2, height);
        // Counts in dune lengths from the middle and need not be whole. With a width of 1000, a
        // length of 400 and a start of 0.25 it runs from -3.25 to 1.75, which puts crests from
        // -800 to 1200, past both edges.
        for (var dune = -MathF.Ceiling(width / 2 / length + 1) - start; dune < width / 2 / length + 1; dune++)
        {
            var x = width / 2 + dune * length;
            var tall = rise * (0.75f + 0.25f * MathF.Sin(dune * 2.3f));
            var peak = new SKPoint(x, ground - tall);
            // From the second dune on this line has no length, as 0.42 after one crest is 0.58
            // before the next. Change one of the two and the other must change too.
            sand.LineTo(X(-0.58f), valley);
            sand.CubicTo(X(-0.3f), valley, X(-0.16f), peak.Y + tall * 0.1f, x, peak.Y);
            Fall(sand);
            lee.MoveTo(peak);
            // The same curve as the sand's own, so the shade meets the outline exactly.
            Fall(lee);
            lee.CubicTo(X(0.3f), valley + rise * 0.7f, X(-0.1f), valley + rise, X(-0.22f), valley + rise * 2.2f);
            lee.CubicTo(X(-0.2f), valley + rise * 0.6f, X(0.14f), peak.Y + tall * 0.9f, x, peak.Y);

            float X(float part) => x + length * part;

            void Fall(SKPathBuilder path) =>
                path.CubicTo(X(0.14f), peak.Y + tall * 0.25f, X(0.2f), valley, X(0.42f), valley);
        }
        sand.LineTo(width + length * 2, height);
        using var shape = sand.Detach();
        using var hollow = lee.Detach();
        // Clear at the lowest point of the shade: valley + rise * 2.2 is ground + rise * 2.5.
        using var dark = Brush.Down(ground - rise, ground + rise * 2.5f, shade.Fade(0.75f), shade.Fade(0));
        Land(shape, ground - rise, ground + 560, lit, foot);
        canvas.DrawPath(hollow, dark);
    }

    /// <summary>Fields in steps down a slope, each with its bright rim and its wall; the near ones lie in the shade.</summary>
    public void Terraces(float level, float lowest, int steps, SKColor[] fields, SKColor rim, SKColor wall, SKColor shade)
    {
        for (var step = 0; step < steps; step++)
        {
            var near = step / (float)steps;
            // The power widens the steps towards the viewer: with 4 of them they stand at 0, 0.17,
            // 0.41 and 0.69 of the way. As near stays below 1, lowest itself is not reached.
            var top = height * float.Lerp(level, lowest, MathF.Pow(near, 1.3f));
            var ridge = new Ridge(top, 30 + 80 * near, 1250, 0.1f + 0.45f * near + 0.03f * MathF.Sin(step * 2.1f));
            var field = fields[step % fields.Length];
            // Each slope starts lower than the one before and leaves a strip of it in sight.
            // Halfway down, the rim shows for 4.5 and the wall for the next 13.
            Slope(0, 10, rim, rim);
            Slope(3 + 3 * near, 30, wall, wall);
            Slope(9 + 17 * near, 260, field.Mix(SKColors.White, 0.15f), field);

            void Slope(float lower, float deep, SKColor crest, SKColor foot)
            {
                var line = ridge with { Level = ridge.Level + lower };
                // Here lowest is the deepest point of this line in the picture's units, not the
                // fraction passed to Terraces.
                var (highest, lowest) = (line.Level - line.Rise, line.Level + line.Rise);
                using var shape = Below(line, lowest + deep);
                Land(shape, highest, lowest + 60, crest.Mix(shade, 0.85f * near), foot.Mix(shade, 0.85f * near));
            }
        }
    }

    /// <summary>
    /// Paints the shape twice: in its own colours, then with a glow around the light. It reads the
    /// light as it is at the call, so that must be set before. The clip holds the second pass to
    /// the glow's square and is undone for later layers.
    /// </summary>
    void Land(SKPath shape, float top, float foot, params SKColor[] colors)
    {
        const float reach = 700;
        using var paint = Brush.Down(top, foot, colors);
        canvas.DrawPath(shape, paint);
        using var shine = Brush.Glow(light, reach, lightColor.Fade(0.28f));
        canvas.Save();
        canvas.ClipRect(new SKRect(light.X - reach, light.Y - reach, light.X + reach, light.Y + reach));
        canvas.DrawPath(shape, shine);
        canvas.Restore();
    }

    /// <summary>
    /// Runs 20 past both sides so that the upright edges stay out of sight. The ridge is read from
    /// the middle of the picture, so its middle stays put at any width. The caller disposes the
    /// path.
    /// </summary>
    SKPath Below(Ridge ridge, float foot)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(-20, foot);
        for (var x = -20f; x < width + 20; x += 6)
            path.LineTo(x, ridge.At(x - width / 2));
        path.LineTo(width + 20, foot);
        return path.Detach();
    }

    /// <summary>
    /// The three outlines take their random numbers in this order, which is part of what a seed
    /// yields.
    /// </summary>
    void Peak(float x, float ground, float tall, (SKColor Snow, SKColor Rock, SKColor Haze) colors, Rng random)
    {
        var (snow, rock, haze) = colors;
        var peak = new SKPoint(x, ground - tall);
        using var whole = Face(peak, tall, -0.95f, 0.95f, random);
        using var shade = Face(peak, tall, 0.12f, 1.5f, random);
        using var cap = Snow(peak, tall, random);
        using var stone = Brush.Down(peak.Y, ground, rock, rock, haze);
        using var white = Brush.Down(peak.Y, peak.Y + tall * 0.75f, snow, snow.Fade(0.75f));
        using var dark = Brush.Down(peak.Y, ground, rock.Mix(0xFF101840, 0.4f).Fade(0.62f), rock.Fade(0));
        canvas.DrawPath(whole, stone);
        canvas.Save();
        // Snow and shade are cut wider than the mountain and get their outer edges only from this
        // clip. The shade goes over the snow, to darken its right side too.
        canvas.ClipPath(whole, antialias: true);
        canvas.DrawPath(cap, white);
        canvas.DrawPath(shade, dark);
        canvas.Restore();
    }

    // A rugged triangle from the peak down; left and right are where its foot ends, in parts of its height.
    static SKPath Face(SKPoint peak, float tall, float left, float right, Rng random)
    {
        const int steps = 8;
        using var path = new SKPathBuilder();
        path.MoveTo(peak);
        for (var step = 1; step <= steps; step++)
            path.LineTo(Edge(right, step));
        for (var step = steps; step > 0; step--)
            path.LineTo(Edge(left, step));
        return path.Detach();

        SKPoint Edge(float side, int step)
        {
            // Runs to 1.1, so the foot dips below the ground line. For a height of 200 and a side
            // of 0.95, step 4 lies 110 down and about 97 across, before the random shift.
            var down = step * 1.1f / steps;
            return new(
                peak.X + tall * (side * MathF.Pow(down, 1.12f) + random.Range(-0.035f, 0.035f)),
                peak.Y + tall * (down + random.Range(-0.02f, 0.02f)));
        }
    }

    /// <summary>
    /// A band with a flat top at the peak's height and a jagged lower edge, 0.29 to 0.55 of the
    /// height down. It looks like snow only once clipped to the mountain.
    /// </summary>
    static SKPath Snow(SKPoint peak, float tall, Rng random)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(peak.X - tall, peak.Y);
        for (var x = -1f; x <= 1; x += 0.09f)
            path.LineTo(peak.X + x * tall, peak.Y + tall * random.Range(0.29f, 0.55f));
        path.LineTo(peak.X + tall, peak.Y);
        return path.Detach();
    }
}
