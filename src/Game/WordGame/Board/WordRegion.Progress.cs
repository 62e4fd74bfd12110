using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.Core.Play.Progress;

namespace Kestrane.Game.WordGame.Board;

/// <content>Saves and restores a level in progress: its found words and, after the last level, each letter.</content>
public sealed partial class WordRegion
{
    // The delay before the board is refreshed after the game resumes.
    const double SecondsToUpdate = 0.5;

    static bool IsDailyChallenge => MainController.Instance.IsDailyChallenge;

    static bool IsProgressStored => Prefs.IsLastLevel() && !IsDailyChallenge;

    static string StoredWords => MainController.Instance.Puzzle?.FoundWords ?? Prefs.FoundLevelWords;

    /// <summary>The found answers of this level, in the order found. Those of an earlier level are discarded.</summary>
    public List<string> GetFoundLevelWords()
    {
        if (StoredWords.Split('|') is [var level, .. var words] && level == $"{GameLevel.levelNumber}")
            return [.. words];
        if (!IsDailyChallenge)
            Prefs.FoundLevelWords = "";
        return [];
    }

    public void AddFoundLevelWord(string wordFound)
    {
        SaveFoundLevelWords([.. GetFoundLevelWords(), wordFound]);
        PlayMark.Note();
    }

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

    /// <summary>Whether the stored rows match these words.</summary>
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

    /// <summary>Restores the stored letters.</summary>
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
