namespace Kestrane.LevelMaker;

/// <summary>One level as the lists hold it; "|" ends each word.</summary>
public sealed record Level(
    int LevelNumber, string Word, string Answers, string ValidWords, int Difficulty, int PackIndex, int LevelIndex)
{
    /// <summary>
    /// Teaches to drag: a hand glides over G, Y and M, which is how the wheel's first shuffle leaves these letters.
    /// </summary>
    public static readonly Level First = new(0, "ygm", "gym|", "", 1, 0, 0);

    public static string Join(IEnumerable<string> words) => string.Concat(words.Select(word => word + "|"));

    public static string[] Split(string words) => words.Split('|', StringSplitOptions.RemoveEmptyEntries);
}
