using System.Numerics;
using System.Runtime.InteropServices;
using Kestrane.Engine.Layouts;
using SkiaSharp;

namespace Kestrane.Engine.Typography.Shaping;

/// <summary>A text broken into lines, in the largest size that its box allows.</summary>
/// <remarks>
/// A line needs as much height as its font size. Its capital letters stand in the middle of that, which is what makes a
/// text look centred in a button.
/// </remarks>
sealed class TextLayout(ShapedText text)
{
    const float ShrinkStep = 1 / 50f;
    const float Tolerance = 0.001f;

    readonly List<Line> lines = [];
    Vector2 box;
    Vector2 align;
    float lineHeight;
    float widest;
    bool hasBrokenWord;

    public ReadOnlySpan<Line> Lines => CollectionsMarshal.AsSpan(lines);

    /// <summary>The font size that was found.</summary>
    public float FontSize { get; private set; }

    public TextFit Fit { get; private set; }

    /// <summary>The size that the text takes up, in units.</summary>
    public Vector2 Size => new Vector2(widest, lines[^1].Lower) * FontSize;

    /// <summary>The bounds, from the box's upper left corner.</summary>
    public SKRect Area
    {
        get
        {
            var corner = (box - Size) * new Vector2(align.X, 1 - align.Y);
            return SKRect.Create(corner.X, corner.Y, Size.X, Size.Y);
        }
    }

    /// <summary>Wraps the text at its full size and returns the size that it takes.</summary>
    public Vector2 Measure(Label label, float width)
    {
        lineHeight = label.LineHeight;
        FontSize = label.FontSize;
        Break(width / FontSize);
        return Size;
    }

    /// <summary>Wraps and shrinks the text to fit a box.</summary>
    public void Arrange(Label label, Vector2 box)
    {
        this.box = Vector2.Max(box, Vector2.Zero);
        align = label.Align.Fraction();
        lineHeight = label.LineHeight;
        Fit = FindSize(label);
        if (Fit == TextFit.Cut)
            Cut(this.box / FontSize);
        else if (label.Wrap && align.X == 0.5f && lines.Count > 1)
            Balance();
    }

    /// <summary>The start of a line's baseline, from the box's upper left corner.</summary>
    public Vector2 StartOf(in Line line) =>
        new(
            (box.X - line.Width * FontSize) * align.X,
            (box.Y - Size.Y) * (1 - align.Y) + (line.Middle + line.Scale * text.CapHeight / 2) * FontSize);

    TextFit FindSize(Label label)
    {
        var step = label.WholeSizes ? 1 : label.FontSize * ShrinkStep;
        var least = label.Overflow == Overflow.Visible ? label.FontSize : Math.Min(label.MinSize, label.FontSize);
        var steps = (int)MathF.Ceiling((label.FontSize - least) / step - Tolerance);
        if (Fits(0))
            return TextFit.Full;
        var (tooLarge, smaller) = (0, steps);
        while (smaller - tooLarge > 1)
        {
            var middle = (tooLarge + smaller) / 2;
            if (Fits(middle))
                smaller = middle;
            else
                tooLarge = middle;
        }
        return steps > 0 && Fits(smaller) ? smaller == steps ? TextFit.Smallest : TextFit.Shrunk
            : label.Overflow == Overflow.Visible ? TextFit.Over
            : TextFit.Cut;

        bool Fits(int steps)
        {
            FontSize = Math.Max(least, label.FontSize - steps * step);
            Break(label.Wrap ? box.X / FontSize : float.PositiveInfinity);

            // In the same measure as the wrapping, or a line that it has just let pass would not fit.
            var isNarrowEnough = widest <= box.X / FontSize + Tolerance;
            return text.Glyphs.IsEmpty || (!hasBrokenWord && isNarrowEnough && Size.Y <= box.Y + Tolerance);
        }
    }

    // Centred lines look best when they are about equally long.
    void Balance()
    {
        var (count, tooNarrow, width) = (lines.Count, 0f, widest);
        for (var i = 0; i < 8; i++)
        {
            var middle = (tooNarrow + width) / 2;
            Break(middle);
            if (hasBrokenWord || lines.Count > count)
                tooNarrow = middle;
            else
                width = middle;
        }
        Break(width);
    }

    void Break(float width)
    {
        lines.Clear();
        widest = 0;
        hasBrokenWord = false;
        for (var start = 0; start >= 0;)
            start = AddLine(start, width + Tolerance);
    }

    /// <summary>Returns the start of the next line, or -1 after the last one.</summary>
    int AddLine(int start, float limit)
    {
        var glyphs = text.Glyphs;
        var (x, width) = (0f, 0f);
        var word = (Start: start, Before: 0f);
        var letter = word;
        for (var i = start; i < glyphs.Length; i++)
        {
            var at = glyphs[i].Start;
            if (text.Text[at] is '\n' or '\r')
                return Add(i + 1, width);
            if (i > start && at != glyphs[i - 1].Start)
            {
                letter = (i, width);
                if (LineBreaks.IsAllowed(text.Text, at))
                    word = letter;
            }
            x += glyphs[i].Advance;
            if (LineBreaks.IsSpace(text.Text[at]))
                continue;
            if (x > limit && letter.Start > start)
            {
                hasBrokenWord |= word.Start == start;
                return word.Start == start ? Add(letter.Start, letter.Before) : Add(word.Start, word.Before);
            }
            width = x;
        }
        Add(glyphs.Length, width);
        return -1;

        int Add(int end, float width)
        {
            var scale = ScaleOf(start, end);
            var middle = lines is [.., var above] ? above.Middle + (above.Scale + scale) / 2 * lineHeight : scale / 2;
            lines.Add(new(start, end, width, scale, middle));
            widest = Math.Max(widest, width);
            return end;
        }
    }

    float ScaleOf(int start, int end)
    {
        var scale = 0f;
        foreach (var glyph in text.Glyphs[start..end])
            scale = Math.Max(scale, text.Runs[glyph.Run].Mark.Size);
        return scale > 0 ? scale : 1;
    }

    /// <summary>Truncates what does not fit and adds an ellipsis.</summary>
    void Cut(Vector2 room)
    {
        var count = Math.Max(1, lines.Count(line => line.Lower <= room.Y + Tolerance));
        for (var i = 0; i < count; i++)
        {
            if (lines[i].Width > room.X + Tolerance || (i == count - 1 && count < lines.Count))
                lines[i] = Shorten(lines[i], room.X);
        }
        lines.RemoveRange(count, lines.Count - count);
    }

    Line Shorten(Line line, float room)
    {
        var dots = text.Dots(line.Start);
        var glyphs = text.Glyphs;
        var (x, end, width) = (0f, line.Start, 0f);
        for (var i = line.Start; i < line.End; i++)
        {
            x += glyphs[i].Advance;
            var isLetterDone = i + 1 == glyphs.Length || glyphs[i + 1].Start != glyphs[i].Start;
            if (isLetterDone && x + dots.Advance <= room && !LineBreaks.IsSpace(text.Text[glyphs[i].Start]))
                (end, width) = (i + 1, x);
        }
        return dots.Advance <= room
            ? line with { End = end, Width = width + dots.Advance, Dots = dots }
            : line with { End = line.Start, Width = 0 };
    }
}
