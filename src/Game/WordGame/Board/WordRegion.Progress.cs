using Kestrane.Game.Core.Hooks;

namespace Kestrane.Game.WordGame.Board;

/// <content>Saves and restores a level in progress: its found words and, after the last level, each letter.</content>
public sealed partial class WordRegion
{
    // The delay before the board is refreshed after the game resumes.
    const double SecondsToUpdate = 0.5;

    static PlayedLevel Played => MainController.Instance.Played;

    /// <summary>The found answers of this level, in the order found. Those of an earlier level are discarded.</summary>
    public List<string> GetFoundLevelWords()
    {
        if (Played.FoundWords.Split('|') is [var level, .. var words] && level == $"{GameLevel.levelNumber}")
            return [.. words];
        Played.FoundWords = "";
        return [];
    }

    public void AddFoundLevelWord(string wordFound)
    {
        SaveFoundLevelWords([.. GetFoundLevelWords(), wordFound]);
        PlayMark.Note();
    }

    public void SaveFoundLevelWords(IEnumerable<string> words) =>
        Played.FoundWords = string.Join('|', words.Prepend($"{GameLevel.levelNumber}"));

    /// <summary>The rows' letters as they were stored; empty for most levels.</summary>
    public static IReadOnlyList<string> GetLevelProgress() => Played.Letters;

    /// <summary>Whether the stored rows match these words.</summary>
    public static bool CheckLevelProgress(IReadOnlyCollection<string> levelProgress, IReadOnlyCollection<string> wordList) =>
        levelProgress.Select(progress => progress.Length).SequenceEqual(wordList.Select(word => word.Length));

    public static void ClearLevelProgress() => Played.Letters = [];

    public void SaveLevelProgress() => Played.Letters = [.. lines.Select(line => line.Progress)];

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
