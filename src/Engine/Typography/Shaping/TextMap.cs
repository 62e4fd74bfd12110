using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Kestrane.Engine.Typography.Shaping;

/// <summary>Maps the characters of a laid-out text to positions, for the caret.</summary>
readonly record struct TextMap(ShapedText Shaped, TextLayout Layout)
{
    /// <summary>The line that a caret before this character stands in.</summary>
    public int LineOf(int character)
    {
        var line = Layout.Lines.Length - 1;
        while (line > 0 && FirstOf(line) > character)
            line--;
        return line;
    }

    /// <summary>The first character of a line.</summary>
    public int FirstOf(int line) =>
        Layout.Lines[line].Start is var glyph && glyph < Shaped.Glyphs.Length ? Shaped.Glyphs[glyph].Start : Shaped.Text.Length;

    /// <summary>The last character of a line that a caret can stand before.</summary>
    public int LastOf(int line) => line + 1 < Layout.Lines.Length ? FirstOf(line + 1) - 1 : Shaped.Text.Length;

    /// <summary>Where a character begins on its baseline.</summary>
    public Vector2 PlaceOf(int character)
    {
        var line = Layout.Lines[LineOf(character)];
        var place = Layout.StartOf(line);
        for (var i = line.Start; i < line.End && Shaped.Glyphs[i].Start < character; i++)
        {
            // A caret can stand within letters that share a glyph.
            var glyph = Shaped.Glyphs[i];
            var next = i + 1 < Shaped.Glyphs.Length ? Shaped.Glyphs[i + 1].Start : Shaped.Text.Length;
            var part = Math.Min(1, (character - glyph.Start) / (float)Math.Max(1, next - glyph.Start));
            place.X += part * glyph.Advance * Layout.FontSize;
        }
        return place;
    }

    /// <summary>The character whose beginning is nearest to a point.</summary>
    public int CharacterAt(Vector2 point)
    {
        var line = 0;
        while (line + 1 < Layout.Lines.Length && point.Y > Layout.StartOf(Layout.Lines[line]).Y + Layout.FontSize / 4)
            line++;
        var nearest = FirstOf(line);
        for (var at = nearest; at <= LastOf(line); at += Math.Max(1, StringInfo.GetNextTextElementLength(Shaped.Text, at)))
        {
            if (Math.Abs(PlaceOf(at).X - point.X) < Math.Abs(PlaceOf(nearest).X - point.X))
                nearest = at;
        }
        return nearest;
    }

    /// <summary>The area of some characters that stand in one line.</summary>
    public SKRect AreaOf(int from, int to)
    {
        var (start, end) = (PlaceOf(from), PlaceOf(to));
        var middle = start.Y - Shaped.CapHeight / 2 * Layout.FontSize;
        return new(start.X, middle - 0.5f * Layout.FontSize, end.X, middle + 0.5f * Layout.FontSize);
    }

    /// <summary>The id of the link at a point, or null.</summary>
    public string? LinkAt(Vector2 point)
    {
        foreach (var line in Layout.Lines)
        {
            var place = Layout.StartOf(line);
            if (Math.Abs(point.Y - place.Y + Shaped.CapHeight / 2 * Layout.FontSize) > line.Scale / 2 * Layout.FontSize)
                continue;
            foreach (var glyph in Shaped.Glyphs[line.Start..line.End])
            {
                var end = place.X + glyph.Advance * Layout.FontSize;
                if (point.X >= place.X && point.X < end)
                    return Shaped.Runs[glyph.Run].Mark.Link;
                place.X = end;
            }
        }
        return null;
    }
}
