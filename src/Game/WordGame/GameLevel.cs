using Kestrane.Game.Startup;

namespace Kestrane.Game.WordGame;

/// <summary>A level as the lists hold it. Words end with "|".</summary>
public sealed record GameLevel
{
    /// <summary>The level's place in its list; 0 is the one that teaches to play.</summary>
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

    /// <summary>The level at a place of the list. One that is not there gives a level that can be played all the same.</summary>
    public static GameLevel Load(int level)
    {
        var levels = QVGameManager.Available ? QVGameManager.Instance.Levels : [];
        if (level < levels.Count)
            return levels[level];
        Log.Warning($"[Levels] Level {level} not found! Returning fallback 'into' level");
        const string words = "in|it|no|on|to|nit|tin|ion|not|ton|into|";
        return new() { levelNumber = 30, word = "into", answers = words, validWords = words };
    }

    /// <summary>The words of a list.</summary>
    public static string[] Split(string words) => words.Split('|', StringSplitOptions.RemoveEmptyEntries);
}
