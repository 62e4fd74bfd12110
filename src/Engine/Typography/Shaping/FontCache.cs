using System.Text;
using Kestrane.Engine.Content;
using Kestrane.Engine.Core;
using Kestrane.Engine.Objects;
using SkiaSharp;
using HB = HarfBuzzSharp;

namespace Kestrane.Engine.Typography.Shaping;

/// <summary>The running game's loaded fonts.</summary>
sealed class FontCache : IDisposable
{
    readonly Dictionary<Face, Font> faces = [];
    readonly List<Font> systemFonts = [];
    readonly HashSet<int> missingBlocks = [];

    public Face Default { get; set; } = new("NotoSans");

    public IReadOnlyList<Face> Fallbacks { get; set; } = [new("NotoSans"), new("NotoSansSymbols"), new("NotoEmoji")];

    public bool HasBold { get; set; } = true;

    public HB.Language Language { get; set; } = new("en");

    public Func<string, string>? Translation { get; set; }

    /// <summary>Fills the shaping buffer. A lone surrogate becomes a zero-width space.</summary>
    public HB.Buffer Buffer { get; } = new() { ReplacementCodepoint = '\u200B' };

    public Typesetter Typesetter { get; } = new();

    /// <summary>Incremented whenever every text has to be shaped again.</summary>
    public int Edition { get; private set; }

    public void Change()
    {
        Edition++;
        foreach (var label in Find.All<Label>())
            label.Node.MarkLayoutDirty();
        GameInstance.Current.Invalidate();
    }

    public string Translate(string text) => Translation?.Invoke(text) ?? text;

    public Font Get(Face face)
    {
        if (!faces.TryGetValue(face, out var font))
            faces.Add(face, font = Load(face));
        return font;
    }

    /// <summary>The font for a letter with all its marks: the face's own, or the first other one that has it.</summary>
    public Font Get(Face face, ReadOnlySpan<char> letter)
    {
        if (Get(face) is var own && own.Has(letter))
            return own;
        foreach (var fallback in Fallbacks.Append(Default))
        {
            if (Get(fallback) is var font && font.Has(letter))
                return font;
        }
        Rune.DecodeFromUtf16(letter, out var first, out _);
        return OfSystem(first.Value, IsBold(face)) ?? own;
    }

    public void Dispose()
    {
        foreach (var font in faces.Values.Concat(systemFonts))
            font.Dispose();
        Buffer.Dispose();
        Typesetter.Dispose();
    }

    // A search opens every installed font, so a hit is reused for all its characters, and a miss for a block of 256.
    Font? OfSystem(int character, bool bold)
    {
        foreach (var known in systemFonts)
        {
            if (known.Glyph(character) != 0)
                return known;
        }
        if (missingBlocks.Contains(character >> 8))
            return null;
        if (SystemFonts.With(character, bold) is { } typeface)
        {
            systemFonts.Add(new Font(typeface));
            return systemFonts[^1];
        }
        missingBlocks.Add(character >> 8);
        return null;
    }

    static Font Load(Face face)
    {
        const float widest = 0.45f; // Narrower than any of the content, whose texts fit everywhere.
        if (Resources.Bundle.Typeface(face.Path) is { } typeface)
            return new Font(typeface);
        Log.Warning($"[Fonts] There is no '{face.Path}'; a system font is used instead.");
        return new Font(SystemFonts.With('A', IsBold(face)) ?? SKTypeface.Default, widest);
    }

    // A family of one weight is one for titles.
    static bool IsBold(Face face) => face.Weight == "" || face.Weight.Contains("Bold", StringComparison.Ordinal);
}
