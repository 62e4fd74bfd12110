namespace Kestrane.Game.WordGame;

/// <summary>A level as the lists hold it. Words end with "|".</summary>
public sealed record GameLevel
{
    public int levelNumber;

    /// <summary>The letters of the wheel.</summary>
    public string word = "";

    /// <summary>The words of the board.</summary>
    public string answers = "";

    /// <summary>Further words that count as found.</summary>
    public string validWords = "";

    public int difficulty;
    public int packIndex;
    public int levelIndex;
}
