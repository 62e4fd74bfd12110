namespace Kestrane.Game.Core.Play.Levels;

/// <summary>A level as stored in the level lists. Each word ends with "|".</summary>
public sealed record GameLevel
{
    /// <summary>The index in its list; 0 is the tutorial level.</summary>
    public int levelNumber;

    /// <summary>The letters of the wheel.</summary>
    public string word = "";

    /// <summary>The words of the board.</summary>
    public string answers = "";

    /// <summary>The extra words.</summary>
    public string validWords = "";

    public int difficulty;
    public int packIndex;
    public int levelIndex;

    public GameLevel()
    {
    }

    public GameLevel(int levelNumber, string word, string answers, string validWords) =>
        (this.levelNumber, this.word, this.answers, this.validWords) = (levelNumber, word, answers, validWords);

    public GameLevel(
        int levelNumber, string word, string answers, string validWords, int difficulty, int packIndex, int levelIndex)
        : this(levelNumber, word, answers, validWords) =>
        (this.difficulty, this.packIndex, this.levelIndex) = (difficulty, packIndex, levelIndex);

    /// <summary>Splits a stored list into its words.</summary>
    public static string[] Split(string words) => words.Split('|', StringSplitOptions.RemoveEmptyEntries);
}
