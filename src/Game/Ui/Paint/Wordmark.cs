/*
 * Paints one shared path of letters again and again, the widest strokes first, so that each
 * narrower layer leaves only a rim of the one beneath. Letters builds that path with the top of
 * the arc as its origin, and Paint moves the canvas there before it draws. The gold and its gloss
 * come last.
 */
using SkiaSharp;

namespace Kestrane.Game.Ui.Paint;

/// <summary>A name in thick golden letters on an arc, with a large initial, on a violet block in a pale rim.</summary>
sealed record Wordmark(string Text, SKTypeface Typeface) : Painting
{
    const float LetterSize = 196;
    const float InitialSize = 246;
    const float Spacing = 3;
    const float ArcRadius = 2600;
    const float Baseline = 0.76f;
    const float Depth = 14;

    public override float Bleed => 44;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        using var letters = Letters();
        canvas.Translate(size.Width / 2, size.Height * Baseline);
        Outline(Palette.DeepNight.Fade(0.28f), 56, drop: Depth + 12);
        // A stroke reaches half its width outwards: 27 units here and 21 for the violet, so 6
        // units of pale rim stay in sight. The dropped copies show below the level ones as
        // thickness.
        Outline(0xFFD9C2FF, 54, drop: Depth);
        Outline(0xFFF6EEFF, 54, drop: 0);
        Outline(0xFF2C1A6C, 42, drop: Depth);
        Outline(0xFF5433B0, 42, drop: 0);
        Outline(Skin.Gold.Lip, 7, drop: 9);
        Outline(0xFFFFF6D0, 6, drop: 0);
        using var gold = Brush.Down(-LetterSize * 0.8f, 30, 0xFFFFFDEB, 0xFFFFE784, 0xFFFFC23C, 0xFFFF9226);
        canvas.DrawPath(letters, gold);
        // Only after the outlines, which this clip would cut off.
        canvas.ClipPath(letters, antialias: true);
        using var gloss = Brush.Flat(Palette.White.Fade(0.3f));
        // Keeps the gloss above a curve that peaks 58.8 units over the baseline.
        using var lower = new SKRoundRect(SKRect.Create(-ArcRadius, -LetterSize * 0.3f, 2 * ArcRadius, 2 * ArcRadius), ArcRadius);
        canvas.ClipRoundRect(lower, SKClipOperation.Difference, antialias: true);
        canvas.DrawPaint(gloss);

        void Outline(SKColor color, float width, float drop)
        {
            using var pen = Brush.Line(color, width);
            pen.Style = SKPaintStyle.StrokeAndFill;
            using var restore = new SKAutoCanvasRestore(canvas);
            canvas.Translate(0, drop);
            canvas.DrawPath(letters, pen);
        }
    }

    /// <summary>The outlines, centred on the top of the arc.</summary>
    SKPath Letters()
    {
        using var font = new SKFont(Typeface);
        var widths = Text.Select((letter, index) => At(index).MeasureText($"{letter}") + Spacing).ToArray();
        var left = -widths.Sum() / 2;
        using var all = new SKPathBuilder();
        foreach (var (index, letter) in Text.Index())
        {
            using var outline = At(index).GetTextPath($"{letter}", new SKPoint(-widths[index] / 2, 0));
            // Distance over radius gives radians: a letter centred 260 units right of the middle
            // turns by 0.1 about the arc's centre.
            outline.Transform(SKMatrix.CreateRotation((left + widths[index] / 2) / ArcRadius, 0, ArcRadius));
            all.AddPath(outline);
            left += widths[index];
        }

        return all.Detach();

        // Hands out the one shared font, so use it before the next call resizes it.
        SKFont At(int index)
        {
            font.Size = index == 0 ? InitialSize : LetterSize;
            return font;
        }
    }
}
