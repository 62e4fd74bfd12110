/*
 * Paints from back to front, each layer over the last: a radial sky, scattered lights, two hills
 * and two strings of flags that run from the sides up past the top edge. Light tints the sky, the
 * blurred lights and the farther hill; the other colours are fixed. Positions follow from the
 * canvas size, so it suits tall and wide windows.
 */
using SkiaSharp;

namespace Kestrane.Game.Core.Player.Rewards.Screens;

/// <summary>The night sky with bunting and hills that rewards and packs open on. What it hides is not drawn.</summary>
/// <param name="Light">The colour of its middle.</param>
public sealed record FestiveBackdrop(SKColor Light) : Painting
{
    public static readonly FestiveBackdrop Violet = new(0xFF9A45E0);

    const float FlagPitch = 92;
    /// <summary>
    /// A triangle 72 wide that hangs 84 down from the cord, which leaves 20 between flags at a
    /// pitch of 92.
    /// </summary>
    const string Pennant = "M-36 0H36L0 84Z";

    static readonly SKColor dusk = 0xFF3F1F96;
    static readonly SKColor[] flags = [0xFFFF5C7A, 0xFFFFD15C, 0xFF6CC4FF, 0xFF7BE07A, 0xFFFF9A4E];

    /// <summary>
    /// Holds because the sky covers the whole canvas first; a translucent Light would break it.
    /// </summary>
    public override bool IsOpaque => true;

    public override bool TakesTime => true;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        var middle = new SKPoint(size.Width / 2, size.Height * 0.46f);
        // The length of the middle is its distance from the upper left corner: on 1000 by 2000 it
        // lies at (500, 920), which gives a radius of about 1152.
        using (var sky = Brush.Ball(middle, middle.Length * 1.1f, Light, Light.Mix(dusk, 0.7f), Palette.Night.Mix(dusk, 0.2f)))
            canvas.DrawPaint(sky);
        PaintLights(canvas, size);
        Woodland.PaintHill(canvas, size, size.Height - 190, phase: 0.6f, Light.Mix(Palette.Night, 0.68f), treeHeight: 130);
        Woodland.PaintHill(canvas, size, size.Height - 90, phase: 3.4f, Palette.Night.Mix(dusk, 0.12f), treeHeight: 230);
        PaintBunting(canvas, new(-20, 330), new(size.Width * 0.42f, -90));
        PaintBunting(canvas, new(size.Width + 20, 330), new(size.Width * 0.58f, -90));
    }

    /// <summary>Puts it behind all else in a window.</summary>
    public void ShowBehind(QVWindow window) =>
        window.Node.Part("Backdrop", Fill()).Decorate(this).Node.SendToBack();

    void PaintLights(SKCanvas canvas, SKSize size)
    {
        // Made anew with the same seed at each paint, so that the lights keep their places when it
        // is repainted.
        var rng = new Rng(7);
        for (var i = 0; i < 110; i++)
        {
            var (x, y) = (rng.Range(0, size.Width), rng.Range(0, size.Height));
            // Of the 110 lights, 16 become large faint blurs, 16 twinkles and 78 small dots.
            var isBlur = i % 7 == 0;
            using var light = Brush.Flat(isBlur ? Light.Mix(Palette.White, 0.5f).Fade(0.1f) : new SKColor(0xB0FFF3D0));
            if (i % 7 == 1)
                canvas.Stamp(Silhouette.Twinkle.Outline, x, y, rng.Range(9f, 20), light);
            else
                canvas.DrawCircle(x, y, isBlur ? rng.Range(24f, 64) : rng.Range(1.5f, 3.5f), light);
        }
    }

    static void PaintBunting(SKCanvas canvas, SKPoint from, SKPoint to)
    {
        using var outline = new SKPathBuilder();
        outline.MoveTo(from);
        // The control point lies below the straight line between the ends, which makes the cord
        // sag.
        outline.QuadTo(float.Lerp(from.X, to.X, 0.65f), from.Y - 70, to.X, to.Y);
        using var cord = outline.Detach();
        using var measure = new SKPathMeasure(cord);
        for (var i = 0; i * FlagPitch < measure.Length; i++)
        {
            // The first flag hangs 55 along the cord. The last distance may exceed the length and
            // is then pinned to the end, which lies out of sight above the canvas.
            measure.GetPositionAndTangent((i + 0.6f) * FlagPitch, out var point, out var along);
            var color = flags[i % flags.Length].Mix(dusk, 0.22f);
            using var cloth = Brush.Down(0, 84, color, color.Mix(dusk, 0.3f));
            using var restore = new SKAutoCanvasRestore(canvas);
            // Atan of the slope stays within a quarter turn, so flags hang down on the right cord
            // too, which runs leftwards; Atan2 would turn them over.
            canvas.RotateRadians(MathF.Atan(along.Y / along.X), point.X, point.Y);
            canvas.Stamp(Pennant, point.X, point.Y, 1, cloth);
        }
        // Drawn last, so that the cord covers the upper edges of the flags.
        using var thread = Brush.Line(0xFFE0C088, 4);
        canvas.DrawPath(cord, thread);
    }
}
