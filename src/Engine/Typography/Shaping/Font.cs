using System.Globalization;
using System.Text;
using SkiaSharp;
using SkiaSharp.HarfBuzz;
using HB = HarfBuzzSharp;

namespace Kestrane.Engine.Typography.Shaping;

/// <summary>A typeface that is loaded, ready to shape and draw. Its lengths are fractions of the font size.</summary>
sealed class Font : IDisposable
{
    readonly SKFont drawer;
    readonly HB.Font shaper;

    /// <param name="typeface">The typeface.</param>
    /// <param name="widest">The maximum average width of lower-case letters; wider fonts are condensed.</param>
    public Font(SKTypeface typeface, float widest = float.PositiveInfinity)
    {
        // Without hinting, letters keep their distances at every size and while they grow.
        drawer = new SKFont(typeface) { Hinting = SKFontHinting.None, LinearMetrics = true, Subpixel = true };
        using var data = typeface.OpenStream(out var index)?.ToHarfBuzzBlob() ?? HB.Blob.Empty;
        using var face = new HB.Face(data, index);
        shaper = new HB.Font(face);
        Unit = 1f / Math.Max(1, face.UnitsPerEm);
        drawer.Size = 1000;
        CapHeight = drawer.Metrics.CapHeight is > 0 and var height ? height / 1000 : 0.7f;
        Narrow(widest);
        for (var digit = '0'; digit <= '9'; digit++)
            DigitWidth = Math.Max(DigitWidth, Width(Glyph(digit)));
    }

    /// <summary>The length of one of the shaper's integer units.</summary>
    public float Unit { get; }

    /// <summary>How high capital letters are.</summary>
    public float CapHeight { get; }

    /// <summary>The width of the widest digit.</summary>
    public float DigitWidth { get; }

    /// <summary>Whether it has all glyphs for a letter and its combining marks.</summary>
    public bool Has(ReadOnlySpan<char> letter)
    {
        var sign = 0;
        foreach (var rune in letter.EnumerateRunes())
        {
            // A mark that composes with its letter into one character needs no glyph of its own.
            if (sign != 0 && HB.UnicodeFunctions.Default.TryCompose(sign, rune.Value, out var both) && Glyph(both) != 0)
            {
                sign = both;
                continue;
            }
            if (Glyph(rune.Value) == 0 && !IsInvisible(rune))
                return false;
            sign = rune.Value;
        }
        return true;
    }

    /// <summary>The advance width of a glyph.</summary>
    public float Width(uint glyph) => shaper.GetHorizontalGlyphAdvance(glyph) * Unit;

    /// <summary>The glyph of a character; 0 when the typeface lacks it.</summary>
    public uint Glyph(int character) => shaper.TryGetNominalGlyph(character, out var glyph) ? glyph : 0;

    public void Shape(HB.Buffer buffer, HB.Feature[] features) => shaper.Shape(buffer, features);

    /// <summary>The drawing font at a size; valid until the next call.</summary>
    public SKFont At(float size)
    {
        drawer.Size = size;
        return drawer;
    }

    public void Dispose()
    {
        drawer.Dispose();
        shaper.Dispose();
    }

    void Narrow(float widest)
    {
        var width = Enumerable.Range('a', 26).Average(letter => Width(Glyph(letter)));
        if (width <= widest)
            return;
        drawer.ScaleX = widest / width;
        shaper.GetScale(out var across, out var upwards);
        shaper.SetScale((int)(across * drawer.ScaleX), upwards);
    }

    // Half of a surrogate pair reads as the replacement character.
    static bool IsInvisible(Rune rune) =>
        rune == Rune.ReplacementChar
        || rune.Value is >= 0xFE00 and <= 0xFE0F
        || Rune.GetUnicodeCategory(rune) is UnicodeCategory.Control or UnicodeCategory.Format;
}
