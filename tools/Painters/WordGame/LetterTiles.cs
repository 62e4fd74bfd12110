namespace Kestrane.Painters.WordGame;

/// <summary>Short words on letter tiles, for pictures that explain a feature.</summary>
public static class LetterTiles
{
    // Strokes, so that the painters need no font.
    static readonly Dictionary<char, string> letters = new()
    {
        ['E'] = "M14-22H-14V22H14M-14 0H9",
        ['I'] = "M0-22V22",
        ['K'] = "M-15-22V22M16-22L-13 3M-4-4L17 22",
        ['N'] = "M-17 22V-22L17 22V-22",
        ['W'] = "M-26-22L-14 22L0-10L14 22L26-22",
        ['Y'] = "M-18-22L0 3L18-22M0 3V22",
    };

    /// <summary>A slightly fanned row around (0, 0).</summary>
    public static string Word(string word) =>
        Repeat(word.Length, i =>
        {
            var fromMiddle = i - (word.Length - 1) / 2.0;
            return At(fromMiddle * 116, 0, Tile(letters[word[i]]), 1, fromMiddle * 6);
        });

    static string Tile(string letter) =>
        Rect(-52, -44, 104, 104, "#B9AADD", 22) + Rect(-52, -52, 104, 104, Down(White, "#EFE7FF"), 22)
        + Line(letter, "#43307E", 14);
}
