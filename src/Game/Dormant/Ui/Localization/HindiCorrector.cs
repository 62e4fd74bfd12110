namespace Kestrane.Game.Dormant.Ui.Localization;

/// <summary>
/// Prepares Devanagari for fonts that keep ligatures in the private use area and for text that is drawn glyph by glyph. The
/// game's own labels use real shaping and do not need it.
/// </summary>
public static class HindiCorrector
{
    const char ShortI = '\u093F';

    // In this order: later ones can match what earlier ones wrote.
    static readonly (string Source, string Dest)[] substitutions =
    [
        ("\u091F\u094D\u091F", "\uF5A2\uF61F"),
        ("\u0915\u094D\u0930", "\uF3D1"),
        ("\u0930\u094D\u0916", "\u0916\uF306"),
        ("\u0915\u094D\u0937", "\uF337"),
        ("\u0915\u094D", "\uF33A"),
        ("\u0915\u0947", "\u0915\uF00D"),
        ("\u0915\u093F", "\uF311\u0915"),
        ("\u0915\u0940", "\u0915\uF32A"),
    ];

    public static string Correct(string text)
    {
        foreach (var (source, dest) in substitutions)
            text = text.Replace(source, dest);
        return string.Join(' ', text.Split(' ').Select(BringShortIForward));
    }

    // The short i is stored after its consonant but drawn before it.
    static string BringShortIForward(string word)
    {
        var letters = word.ToCharArray();
        for (var i = 1; i < letters.Length; i++)
        {
            if (letters[i] == ShortI)
                (letters[i - 1], letters[i]) = (letters[i], letters[i - 1]);
        }
        return new(letters);
    }
}
