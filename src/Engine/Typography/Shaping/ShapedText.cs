/*
 * Turns a label's text into glyphs whose lengths are fractions of the font size, so that layout
 * can try sizes and widths without shaping again. The marks divide the text into ranges, each
 * range is split into runs of one font and script, and each run is shaped in the buffer that all
 * texts share. Glyphs refer to their run by its index, so runs may be appended but not reordered
 * until the next shaping.
 */
using System.Globalization;
using System.Runtime.InteropServices;
using Kestrane.Engine.Content;
using HB = HarfBuzzSharp;

namespace Kestrane.Engine.Typography.Shaping;

/// <summary>A text as a row of glyphs, good for any font size and width.</summary>
sealed class ShapedText
{
    /// <summary>The height of inline pictures, as a fraction of the font size.</summary>
    public const float PictureHeight = 1.1f;

    static readonly HB.Feature[] usual = [];
    /// <summary>
    /// With letter spacing, ligatures are off: one glyph for several letters would leave no place
    /// for the space between them.
    /// </summary>
    static readonly HB.Feature[] apart = [HB.Feature.Parse("-liga"), HB.Feature.Parse("-clig")];

    readonly List<Mark> marks = [];
    readonly List<Run> runs = [];
    readonly List<Glyph> glyphs = [];

    /// <summary>The text without its tags.</summary>
    public string Text { get; private set; } = "";

    /// <summary>How high the capital letters of its face are.</summary>
    public float CapHeight { get; private set; }

    /// <summary>
    /// A view into the list's own storage. Dots may append a run, so take this anew after calling
    /// it.
    /// </summary>
    public ReadOnlySpan<Run> Runs => CollectionsMarshal.AsSpan(runs);

    public ReadOnlySpan<Glyph> Glyphs => CollectionsMarshal.AsSpan(glyphs);

    public void Shape(Label label)
    {
        runs.Clear();
        glyphs.Clear();
        marks.Clear();
        // Gives the text before the first tag a style.
        marks.Add(new());
        var face = label.Face ?? Fonts.Default;
        CapHeight = Fonts.Shelf.Get(face).CapHeight;
        Text = label.IsVerbatim ? label.ShownText : MarkReader.Read(label.ShownText, label.FontSize, marks);
        // A mark ends where the next one starts, and the last at the end of the text. Empty ranges
        // add no run.
        for (var i = 0; i < marks.Count; i++)
            Shape(label, face, marks[i], i + 1 < marks.Count ? marks[i + 1].Start : Text.Length);
    }

    /// <summary>The ellipsis in the style of a glyph of this text.</summary>
    public Glyph Dots(int glyph)
    {
        var run = runs[glyphs[glyph].Run];
        var font = run.Font is { } own && own.Has("…") ? own : Fonts.Shelf.Get(Fonts.Default, "…");
        // Runs compare by value, so asking again for the same style finds the run added earlier.
        // The ellipsis itself is returned and not added to the glyphs.
        var place = runs.IndexOf(run with { Font = font });
        if (place < 0)
        {
            place = runs.Count;
            runs.Add(run with { Font = font });
        }
        var dots = font.Glyph('…');
        return new((ushort)dots, place, glyphs[glyph].Start, font.Width(dots) * run.Mark.Size, 0, run.Mark.Rise);
    }

    // Each run has one font and one script.
    void Shape(Label label, Face face, Mark mark, int end)
    {
        if (mark.Bold && Fonts.HasBold)
            face = face.Bold;
        // Common means that no character has settled the script yet.
        var (start, font, script) = (mark.Start, (Font?)null, HB.Script.Common);
        for (var at = start; at < end;)
        {
            var letter = Text.AsSpan(at, end - at);
            // Takes a whole text element, so that a letter and its accents get the same font.
            // "\r\n" is one element, too, and thus a single line end.
            letter = letter[..StringInfo.GetNextTextElementLength(letter)];
            var nextFont = IsObject(letter[0]) ? null : Fonts.Shelf.Get(face, letter);
            var nextScript = ScriptOf(letter[0], script);
            // An object always starts a new run, even after another. A script found after only
            // common characters does not: "1a" stays one run and becomes Latin, while a Latin
            // letter followed by a Cyrillic one is split.
            if (at > start && (nextFont is null || nextFont != font || (nextScript != script && script != HB.Script.Common)))
            {
                Add(label, new(font, mark), script, start, at);
                start = at;
            }
            (font, script) = (nextFont, nextScript);
            at += letter.Length;
        }
        if (end > start)
            Add(label, new(font, mark), script, start, end);
    }

    void Add(Label label, Run run, HB.Script script, int start, int end)
    {
        if (run.Font is not { } font)
        {
            AddObject(run.Mark, start);
            return;
        }
        // Added before its glyphs, which take the last index as theirs.
        runs.Add(run);
        var buffer = Fonts.Shelf.Buffer;
        buffer.ClearContents();
        // Passes the whole text with a range, so clusters count from the start of Text and can
        // index it below.
        buffer.AddUtf16(Text, start, end - start);
        buffer.Direction = HB.Direction.LeftToRight;
        buffer.Script = script;
        buffer.Language = Fonts.Shelf.Language;
        font.Shape(buffer, label.LetterSpacing == 0 ? usual : apart);

        var size = run.Mark.Size;
        var infos = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        for (var i = 0; i < infos.Length; i++)
        {
            var (id, at) = (infos[i].Codepoint, (int)infos[i].Cluster);
            var (advance, x) = (places[i].XAdvance * font.Unit, places[i].XOffset * font.Unit);
            // Centres each digit in the width of the widest: with 0.6 for that and 0.4 for its
            // own, it moves by 0.1.
            if (label.EvenDigits && char.IsAsciiDigit(Text[at]))
                (advance, x) = (font.DigitWidth, (font.DigitWidth - font.Width(id)) / 2);
            // Glyphs of one cluster belong together, so only the last of them gets the letter
            // spacing. The spacing is not scaled by the mark's size.
            var isLetterDone = i + 1 == infos.Length || infos[i + 1].Cluster != infos[i].Cluster;
            advance = advance * size + (isLetterDone ? label.LetterSpacing : 0);
            glyphs.Add(
                new((ushort)id, runs.Count - 1, at, advance, x * size, places[i].YOffset * font.Unit * size + run.Mark.Rise));
        }
    }

    void AddObject(Mark mark, int start)
    {
        var picture = mark.Sprite is null ? null : Resources.Picture(mark.Sprite);
        // A picture of 64 by 32 is 2.2 wide at size 1. Without a picture the gap counts, which is
        // 0 for a line end.
        var width = picture is null ? mark.Gap : picture.Size.X / picture.Size.Y * PictureHeight * mark.Size;
        glyphs.Add(new(0, runs.Count, start, width, Y: mark.Rise));
        runs.Add(new(null, mark, picture));
    }

    // Spaces, digits and most punctuation go with any script.
    static HB.Script ScriptOf(char character, HB.Script before)
    {
        var script = HB.UnicodeFunctions.Default.GetScript(character);
        // Taking over the script before keeps spaces and digits from splitting a run.
        return script == HB.Script.Common || script == HB.Script.Inherited || script == HB.Script.Unknown ? before : script;
    }

    static bool IsObject(char character) => character == Mark.Placeholder || char.IsControl(character);
}
