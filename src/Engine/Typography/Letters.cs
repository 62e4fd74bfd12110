using System.Globalization;

namespace Kestrane.Engine.Typography;

/// <summary>Counts letters as a reader does: one with its vowel signs or accents is a single letter.</summary>
public static class Letters
{
    // Nobody reads a letter with more marks than that.
    const int MostCharacters = 16;

    /// <summary>How many letters a text has.</summary>
    public static int Count(string text)
    {
        var count = 0;
        for (var at = 0; at < text.Length; at = Next(text, at))
            count++;
        return count;
    }

    /// <summary>The beginning of a text, with at most so many letters.</summary>
    public static string First(string text, int count)
    {
        var end = 0;
        while (end < text.Length && count-- > 0)
            end = Next(text, end);
        return text[..end];
    }

    static int Next(string text, int at) =>
        StringInfo.GetNextTextElementLength(text, at) is var length and <= MostCharacters ? at + length
        : char.IsLowSurrogate(text[at + MostCharacters]) ? at + MostCharacters - 1 // A cut there would halve a character.
        : at + MostCharacters;
}
