/*
 * Paints a ribbon from back to front around the middle of its rectangle: shadow, forked tails,
 * folds, face and hems. The order matters, since the face covers the inner ends of the tails,
 * which start 50 inside its sides.
 */
using SkiaSharp;

namespace Kestrane.Game.Ui.Paint;

/// <summary>An arched band with golden hems; its forked ends reach beyond its rectangle.</summary>
public sealed record Ribbon(Skin Skin) : Painting
{
    /// <summary>
    /// The height of the curves' control point; a quadratic curve rises half as far, so the band is
    /// lifted by 11 in the middle.
    /// </summary>
    const float Arch = 22;

    /// <summary>
    /// Must exceed the 60 by which the tails stick out, plus half their outline.
    /// </summary>
    public override float Bleed => 80;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        var (w, h) = (size.Width / 2, size.Height / 2);
        canvas.Translate(w, h);
        using var edge = Brush.Line(Skin.Lip, 4);
        using (var shadow = Brush.Soft(Palette.DeepNight.Fade(0.4f), 8))
            canvas.DrawRect(-w, -h + 20, 2 * w, 2 * h - 14, shadow);

        using var tail = Brush.Down(-h, h + 22, Skin.Foot, Skin.Lip);
        using var fold = Brush.Flat(Skin.Lip.Mix(SKColors.Black, 0.4f));
        for (var side = 0; side < 2; side++)
        {
            Draw($"M{w - 50} {30 - h}H{w + 60}l-30 {h - 4}l30 {h - 4}H{w - 50}Z", tail, edge);
            Draw($"M{w - 50} {h + 22}L{w} {h - 4}H{w - 50}Z", fold);
            // Mirrors the canvas for the left tail; the second pass mirrors it back, so the face
            // is drawn unflipped.
            canvas.Scale(-1, 1);
        }

        using var face = Brush.Down(-h, h, Skin.Top, Skin.Foot);
        using var hem = Brush.Line(0xFFFFE28A, 5);
        Draw($"M{-w} {-h}Q0 {-h - Arch} {w} {-h}V{h}Q0 {h - Arch} {-w} {h}Z", face, edge);
        foreach (var y in (float[])[11 - h, h - 11])
            Draw($"M{4 - w} {y}Q0 {y - Arch} {w - 4} {y}", hem);

        void Draw(FormattableString outline, params SKPaint[] paints)
        {
            // Invariant formatting keeps the decimal point in every culture; a decimal comma would
            // split a number in two.
            using var path = SKPath.ParseSvgPathData(FormattableString.Invariant(outline));
            foreach (var paint in paints)
                canvas.DrawPath(path, paint);
        }
    }
}
