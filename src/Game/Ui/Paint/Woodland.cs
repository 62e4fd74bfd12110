using SkiaSharp;

namespace Kestrane.Game.Ui.Paint;

/// <summary>The hills, trees and clouds of the backdrops of events and rewards.</summary>
static class Woodland
{
    /// <summary>The outline of a heaped cloud, 240 units wide.</summary>
    public const string Cloud =
        "M-120 30a28 28 0 0 1 8-55a46 46 0 0 1 62-30a58 58 0 0 1 106 14a40 40 0 0 1 52 24a24 24 0 0 1 10 47Z";

    const float Swing = 22;
    const float Clearing = 330;

    // One unit high, standing on (0, 0).
    const string Fir = "M0-1L.17-.68H.09L.26-.4H.15L.34-.1H.04V.1H-.04V-.1H-.34L-.15-.4H-.26L-.09-.68H-.17Z";
    const string FirShade = "M0-1L.17-.68H.09L.26-.4H.15L.34-.1H.04V.1H0Z";
    const string Oak = "M-.04.1V-.2A.2.2 0 0 1-.26-.54A.26.26 0 1 1 .26-.54A.2.2 0 0 1 .04-.2V.1Z";
    const string OakShade = "M0 .1V-.26Q.24-.42.16-.76A.26.26 0 0 1 .26-.54A.2.2 0 0 1 .04-.2V.1Z";

    /// <summary>A hill that crosses an area and fills it to its foot, with a clearing in its trees.</summary>
    /// <param name="canvas">What it is painted on.</param>
    /// <param name="size">The area, from the canvas' origin.</param>
    /// <param name="top">Where its ridge runs.</param>
    /// <param name="phase">Moves the waves of the ridge, and the trees.</param>
    /// <param name="color">The ridge's colour.</param>
    /// <param name="treeHeight">The height of the tallest trees.</param>
    /// <param name="clearing">Where no trees stand; by default in the middle.</param>
    public static void PaintHill(
        SKCanvas canvas, SKSize size, float top, float phase, SKColor color, float treeHeight, float? clearing = null)
    {
        PaintTrees(canvas, size.Width, Ridge, color, treeHeight, clearing ?? size.Width / 2, new((ulong)(phase * 10)));
        using var outline = new SKPathBuilder();
        outline.MoveTo(-1, size.Height + 2);
        for (var x = -1f; x < size.Width + 12; x += 12)
            outline.LineTo(x, Ridge(x));
        outline.LineTo(size.Width + 12, size.Height + 2);
        using var path = outline.Detach();
        using var paint = Brush.Down(top - Swing, size.Height, color, color.Mix(Palette.Night, 0.2f));
        canvas.DrawPath(path, paint);

        float Ridge(float x) => top + Swing * (0.75f * MathF.Sin(x / 150 + phase) + 0.25f * MathF.Sin(x / 64 + 2 * phase));
    }

    static void PaintTrees(
        SKCanvas canvas, float width, Func<float, float> ridge, SKColor ground, float height, float clearing, Rng rng)
    {
        using var leaves = Brush.Down(-1, 0, ground.Mix(Palette.Night, 0.06f), ground.Mix(Palette.Night, 0.24f));
        using var shade = Brush.Flat(Palette.Night.Fade(0.14f));
        for (var x = 14f; x < width; x += height * rng.Range(0.3f, 1))
        {
            var (tall, isFir) = (height * rng.Range(0.6f, 1), rng.Unit() < 0.65);
            if (Math.Abs(x - clearing) < Clearing)
                continue;
            canvas.Stamp(isFir ? Fir : Oak, x, ridge(x), tall, leaves);
            canvas.Stamp(isFir ? FirShade : OakShade, x, ridge(x), tall, shade);
        }
    }
}
