using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.WordGame.Help;
using Kestrane.Game.WordGame.Wheel;

namespace Kestrane.Game.WordGame.Board;

/// <content>Checks traced words. Other features react through the events.</content>
public sealed partial class WordRegion
{
    const int LongBoard = 6;
    const double SecondsToWave = 0.45;
    const string WrongLength = "Please find the words which match the required word length!";

    /// <summary>Raised with the row of a found answer.</summary>
    public static readonly Signal<LineWord> OnAnswerFound = new();

    /// <summary>Raised with a valid word that is not an answer, every time it is traced.</summary>
    public static readonly Signal<string> OnExtraWord = new();

    /// <summary>Raised with an invalid word of two letters or more.</summary>
    public static readonly Signal<string> OnWrongWord = new();

    /// <summary>Raised when the last answer was found.</summary>
    public static readonly Signal OnComplete = new();

    readonly List<string> foundExtraWords = [];
    HashSet<string> validWords = [];
    bool isComplete;

    /// <summary>How many letters the shortest answer has.</summary>
    public int MinimumLengthAns => lines.Where(line => !line.IsHeader).Select(line => line.CellCount).DefaultIfEmpty().Min();

    TextPreview Preview => FlyLayer.Preview;

    /// <summary>Checks a word, in capitals, that the player traced or a hint completed.</summary>
    public void CheckAnswer(string checkWord)
    {
        if (lines.Find(line => line.Answer == checkWord) is { } line)
            Accept(line);
        else if (validWords.Contains(checkWord) || AdditionalExtraWords.Contains(checkWord))
            AcceptExtra(checkWord);
        else if (checkWord.Length > 1)
            Reject(checkWord);
        Preview.FadeOut();
    }

    public bool IsLineWithWordLength(int length) => lines.Exists(line => line.CellCount == length);

    /// <summary>Whether a word of this length is still to be found.</summary>
    public bool IsEmptyLineWithWordLength(int length) => lines.Exists(line => !line.IsShown && line.CellCount == length);

    /// <summary>Highlights the words that are still to be found.</summary>
    public void ShakeAllEmptyCells() => GetIncompleteWords().ForEach(line => line.ShowExists());

    /// <summary>Completes the level, once, when all answers are found.</summary>
    public void CheckGameComplete()
    {
        SaveLevelProgress();
        if (!lines.Exists(line => !line.IsShown))
            Complete();
    }

    /// <summary>Runs a wave down the board, in the second before the level-complete screen opens.</summary>
    public void Celebrate()
    {
        foreach (var (place, line) in LinesFromTop.Index())
            line.Node.After(SecondsToWave + place * RowPopStep, line.Wave);
        panel.After(SecondsToWave, panel.Glitter);
    }

    void Accept(LineWord line)
    {
        if (line.IsShown)
        {
            Preview.SetExistColor();
            line.ShowExists();
            return;
        }
        Preview.SetAnswerColor();
        line.ShowAnswer();
        AddFoundLevelWord(line.Answer);
        ClueTimer = TimeSpan.Zero;
        OnAnswerFound.Raise(line);
        CheckGameComplete();
    }

    void AcceptExtra(string word)
    {
        Preview.SetValidColor();
        Sound.Play(Sound.Others.ExtraWord, 1.25f);
        if (!foundExtraWords.Contains(word))
            foundExtraWords.Add(word);
        OnExtraWord.Raise(word);
    }

    void Reject(string word)
    {
        Preview.Reject();
        Sound.Play(Sound.Others.Incorrect);
        if (word.Length < MinimumLengthAns || !IsLineWithWordLength(word.Length))
        {
            ErrorMessageToast.ShowErrorMessage(WrongLength);
            ShakeAllEmptyCells();
        }
        else if (!IsEmptyLineWithWordLength(word.Length))
        {
            ErrorMessageToast.ShowErrorMessage($"All {word.Length}-letter words already found!");
        }
        GuessDataTrackingHandler.UserGuessedWord(word.Length);
        OnWrongWord.Raise(word);
    }

    void Complete()
    {
        if (isComplete)
            return;
        isComplete = true;
        ClearLevelProgress();
        HintSaveManager.ClearAllHints();
        OnComplete.Raise();
        FireDataTrackingEventForGameEnd();
    }
}
