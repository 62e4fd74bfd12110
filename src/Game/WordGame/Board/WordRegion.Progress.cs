using Kestrane.Game.Core.Levels;
using Kestrane.Game.Core.Progress;

namespace Kestrane.Game.WordGame.Board;

/// <content>What players find again when they come back to a level: its found words, and behind the last level each letter.</content>
public sealed partial class WordRegion
{
    // Time that the game takes to come back to itself.
    const double SecondsToUpdate = 0.5;

    static bool IsDailyChallenge => MainController.Instance.IsDailyChallenge;

    static bool IsProgressStored => Prefs.IsLastLevel() && !IsDailyChallenge;

    static string StoredWords => MainController.Instance.Puzzle?.FoundWords ?? Prefs.FoundLevelWords;

    /// <summary>The answers of this level that were found, the first one first. Those of the player's level before are forgotten.</summary>
    public List<string> GetFoundLevelWords()
    {
        if (StoredWords.Split('|') is [var level, .. var words] && level == $"{GameLevel.levelNumber}")
            return [.. words];
        if (!IsDailyChallenge)
            Prefs.FoundLevelWords = "";
        return [];
    }

    public void AddFoundLevelWord(string wordFound) => SaveFoundLevelWords([.. GetFoundLevelWords(), wordFound]);

    public void SaveFoundLevelWords(IEnumerable<string> words)
    {
        var text = string.Join('|', words.Prepend($"{GameLevel.levelNumber}"));
        if (MainController.Instance.Puzzle is { } puzzle)
            puzzle.FoundWords = text;
        else
            Prefs.FoundLevelWords = text;
    }

    /// <summary>The rows' letters as they were stored; null for most levels.</summary>
    public static IReadOnlyList<string> GetLevelProgress() => IsProgressStored ? Prefs.LevelProgress : [];

    /// <summary>Whether stored letters are those of these words.</summary>
    public static bool CheckLevelProgress(IReadOnlyCollection<string> levelProgress, IReadOnlyCollection<string> wordList) =>
        levelProgress.Select(progress => progress.Length).SequenceEqual(wordList.Select(word => word.Length));

    public static void ClearLevelProgress()
    {
        if (IsProgressStored)
            Prefs.LevelProgress = [];
    }

    public void SaveLevelProgress()
    {
        if (IsProgressStored)
            Prefs.LevelProgress = [.. lines.Select(line => line.Progress)];
    }

    /// <summary>Shows the letters that are stored.</summary>
    public void UpdateBoard()
    {
        foreach (var (line, progress) in lines.Zip(GetLevelProgress()))
            line.SetProgress(progress);
    }

    protected override void OnPause(bool paused)
    {
        if (!paused)
            this.Schedule(SecondsToUpdate, UpdateBoard);
    }

    void RestoreLevelProgress()
    {
        if (CheckLevelProgress(GetLevelProgress(), [.. lines.Select(line => line.Answer)]))
            UpdateBoard();
        else
            ClearLevelProgress();
    }

    void FillUpPreviouslyAnsweredWords(IEnumerable<string> prevFoundLevelWords)
    {
        foreach (var word in prevFoundLevelWords)
        {
            if (lines.Find(line => line.Answer == word) is { IsShown: false } line)
                line.ShowAnswer();
        }
    }
}
