/*
 * Paints the small things of a landscape, such as birds, a castle or fireflies, and holds the
 * helpers that place and fill shapes for the class. Stand saves the canvas and moves the origin to
 * a point given in fractions, so outlines can be written as fixed SVG paths around zero; disposing
 * its result puts the canvas back. Draw, Fill and Shade parse such a path and paint it. Chance
 * comes from generators with constant seeds, so a repaint at the same size gives the same picture.
 * Sunbeams and Birds read the light, so Sun has to run before them.
 */
using SkiaSharp;

namespace Kestrane.Game.Ui.Backgrounds;

// Small details. They stand at fractions of the picture's width and height.
sealed partial class Scenery
{
    /// <summary>A fraction of the picture's width as a length.</summary>
    public float Across(float part) => part * width;

    /// <summary>Rays that spread from the sun.</summary>
    public void Sunbeams(float reach, SKColor color) => Sunburst.Draw(canvas, light, reach, color, count: 18);

    /// <summary>The few stars that are bright enough to have points.</summary>
    public void Twinkles(int count, float lowest)
    {
        var random = new Rng(13);
        using var white = Brush.Flat(0xE0FFFFFF);
        // The count is meant for a width of 1080 and grows with it, rounded down: 7 at a width of
        // 1440 gives 9.
        for (count = (int)(count * width / 1080); count > 0; count--)
        {
            using var at = Stand((float)random.Unit(), random.Range(0.11f, lowest), random.Range(8f, 16));
            Draw(Silhouette.Twinkle.Outline, white);
        }
    }

    /// <summary>Three birds, so far to the right of the sun.</summary>
    public void Birds(float right, float level, SKColor color)
    {
        using var pen = Brush.Line(color, 4);
        foreach (var (x, y, scale) in new[] { (0, 0, 1f), (60, -35, 0.8f), (110, 10, 0.7f) })
        {
            using var at = Stand((light.X + right + x) / width, level + y / height, scale);
            Draw("M-20-6Q-8-12 0 2Q8-12 20-6", pen);
        }
    }

    /// <summary>A wooded spit of land that reaches from the left edge into the water, and a little beyond a point.</summary>
    public void Headland(float across, float level, SKColor crest, SKColor foot, SKColor trees)
    {
        // The picture's left edge as seen from the moved origin, and 20 units more so that no gap
        // shows there: 0.35 of 1080 gives -398.
        var left = -across * width - 20;
        using var at = Stand(across, level);
        using var land = Brush.Down(-70, 110, crest, foot);
        // These heights count from a fir's own foot, since the brush is used after the canvas has
        // moved and scaled to that fir.
        using var firs = Brush.Down(-62, 0, trees, crest.Mix(foot, 0.45f));
        // Invariant formatting keeps a decimal point in the number; in SVG path data a decimal
        // comma would split it in two.
        Draw(FormattableString.Invariant($"M{left} -70Q-160-80 10-34Q190-4 168 34Q90 80 {left} 116Z"), land);
        var (random, wood) = (new Rng(9), new List<(float Across, float Down, float Scale)>());
        for (var x = -150f; x > left; x -= random.Range(30f, 60))
            wood.Add((x, random.Range(-20f, 50), random.Range(1f, 1.7f)));
        // Firs further down are nearer, so they are painted last and overlap those behind.
        foreach (var fir in wood.OrderBy(fir => fir.Down))
        {
            using var restore = new SKAutoCanvasRestore(canvas);
            canvas.Translate(fir.Across, fir.Down);
            canvas.Scale(fir.Scale);
            Draw("M0-100L17-66H9L25-34H15L33 0H-33L-15-34H-25L-9-66H-17Z", firs);
        }
    }

    /// <summary>A castle with light in its windows.</summary>
    public void Castle(float across, float level)
    {
        using var at = Stand(across, level + 20 / height, 1.1f);
        using var glow = Brush.Glow(new(0, -80), 190, 0x70FFC46B);
        using var back = Brush.Across(-70, 70, 0xFFB48CCC, 0xFFE2B4D4);
        using var wall = Brush.Across(-96, 96, 0xFFC8A4DC, 0xFFFFDCE0);
        using var roof = Brush.Across(-90, 90, 0xFFC8306E, 0xFFFF6A84);
        using var flag = Brush.Flat(Skin.Gold.Top);
        using var gate = Brush.Flat(0xFF5A2FA0);
        using var lamp = Brush.Flat(0xFFFFC040);
        canvas.DrawCircle(0, -80, 190, glow);
        // The shapes go from back to front: rear towers, wall, roofs and flags, then gate and
        // windows. Moving a call changes what covers what.
        Draw("M-24 0V-150H24V0ZM-62 0V-104H-34V0ZM34 0V-104H62V0Z", back);
        Draw("M-96 0V-84H-62V-58H-50V-68H-34V-58H-22V-68H-6V-58H6V-68H22V-58H34V-68H50V-58H62V-84H96V0Z", wall);
        Draw("M-32-148L0-214L32-148ZM-68-102L-48-150L-28-102ZM28-102L48-150L68-102Z", roof);
        Draw("M-103-82L-79-134L-55-82ZM55-82L79-134L103-82Z", roof);
        Draw("M-1-210V-240L26-231L2-223V-210ZM-80-131V-154L-60-147L-78-141V-131ZM78-131V-154L98-147L80-141V-131Z", flag);
        Draw("M-18 0V-24a18 18 0 0 1 36 0V0Z", gate);
        // x is the middle of a window and y its foot. Corner radii of 5 on a width of 10 round the
        // ends fully.
        foreach (var (x, y) in new[] { (0, -112), (-79, -46), (79, -46), (-48, -78), (48, -78), (-40, -22), (40, -22) })
            canvas.DrawRoundRect(x - 5, y - 18, 10, 18, 5, 5, lamp);
    }

    /// <summary>A sailing boat.</summary>
    public void Boat(float across, float level)
    {
        using var at = Stand(across, level, 1.1f);
        using var shadow = Brush.Flat(0x553B2A7A);
        using var hull = Brush.Flat(0xFF4B2C80);
        using var sail = Brush.Flat(0xFFFFF1E0);
        using var jib = Brush.Flat(0xFFF0587C);
        canvas.DrawOval(0, 18, 64, 7, shadow);
        Draw("M-46 0H48L32 18H-34Z", hull);
        Draw("M2-6V-104Q44-60 46-6Z", sail);
        Draw("M-5-6V-84Q-28-50-42-6Z", jib);
    }

    public void Fireflies(int count, float highest)
    {
        var random = new Rng(5);
        using var glow = Brush.Glow(default, 7, 0xC0FFD970);
        using var spark = Brush.Flat(0xFFFFF3B8);
        for (count = (int)(count * width / 1080); count > 0; count--)
        {
            // The scale of 2 to 4 acts on both circles, so a glow reaches 14 to 28 units around a
            // spark of 2 to 4.
            using var at = Stand((float)random.Unit(), random.Range(highest, 0.99f), random.Range(2f, 4));
            canvas.DrawCircle(0, 0, 7, glow);
            canvas.DrawCircle(0, 0, 1, spark);
        }
    }

    // Moves the origin until the result is disposed.
    SKAutoCanvasRestore Stand(float across, float level, float scale = 1)
    {
        // The constructor saves the canvas, so it has to run before the move. Scaling after the
        // move leaves the position in picture units and enlarges the shape alone.
        var restore = new SKAutoCanvasRestore(canvas);
        canvas.Translate(across * width, level * height);
        canvas.Scale(scale);
        return restore;
    }

    void Fill(string outline, SKColor color)
    {
        using var paint = Brush.Flat(color);
        Draw(outline, paint);
    }

    // Fills a shape with a gradient from its left edge to its right one.
    void Shade(string outline, SKColor left, SKColor right)
    {
        // The brush works in the same coordinates as the outline, so the path's bounds give the
        // gradient's ends wherever the origin is.
        using var path = SKPath.ParseSvgPathData(outline);
        using var paint = Brush.Across(path.Bounds.Left, path.Bounds.Right, left, right);
        canvas.DrawPath(path, paint);
    }

    void Draw(string outline, SKPaint paint)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        canvas.DrawPath(path, paint);
    }
}
