using Kestrane.Game.WordGame.Wheel;

namespace Kestrane.Game.WordGame.Board;

/// <content>What becomes of a traced word. Other features listen to the events and do their part.</content>
public sealed partial class WordRegion
{
    /// <summary>Tells the row of an answer that was found.</summary>
    public static readonly Signal<LineWord> OnAnswerFound = new();

    /// <summary>Tells a good word that is none of the answers, every time that it is traced.</summary>
    public static readonly Signal<string> OnExtraWord = new();

    /// <summary>Tells a word of two letters or more that is not good.</summary>
    public static readonly Signal<string> OnWrongWord = new();

    /// <summary>Raised when the last answer was found.</summary>
    public static readonly Signal OnComplete = new();

    HashSet<string> validWords = [];

    TextPreview Preview => FlyLayer.Preview;

    /// <summary>Judges a word, in capitals: the player traced it, or help has shown its last letter.</summary>
    public void CheckAnswer(string word)
    {
        if (lines.Find(line => line.Answer == word) is { } line)
            Accept(line);
        else if (validWords.Contains(word) || AdditionalExtraWords.Contains(word))
            AcceptExtra(word);
        else if (word.Length > 1)
            Reject(word);
        Preview.FadeOut();
    }

    /// <summary>The answers of this level that were found, the first one first.</summary>
    public string[] GetFoundLevelWords() =>
        Prefs.FoundLevelWords.Split('|') is [var level, .. var words] && level == $"{GameLevel.levelNumber}" ? words : [];

    void Accept(LineWord line)
    {
        if (line.IsShown)
        {
            Preview.Skin = Skin.Violet;
            line.ShowExists();
            return;
        }
        Preview.Skin = Skin.Green;
        line.ShowAnswer(FlyLayer);
        Prefs.FoundLevelWords = string.Join('|', [$"{GameLevel.levelNumber}", .. GetFoundLevelWords(), line.Answer]);
        OnAnswerFound.Raise(line);
        CheckGameComplete();
    }

    void AcceptExtra(string word)
    {
        Preview.Skin = Skin.Green;
        Sounds.Play("ExtraWord");
        OnExtraWord.Raise(word);
    }

    void Reject(string word)
    {
        Preview.Reject();
        Sounds.Play("Wrong");
        if (!lines.Exists(line => line.CellCount == word.Length))
        {
            ErrorMessageToast.ShowErrorMessage("Please find the words which match the required word length!");
            foreach (var line in lines.Where(line => !line.IsShown))
                line.ShowExists();
        }
        else if (lines.TrueForAll(line => line.IsShown || line.CellCount != word.Length))
        {
            ErrorMessageToast.ShowErrorMessage($"All {word.Length}-letter words already found!");
        }
        OnWrongWord.Raise(word);
    }

    void CheckGameComplete()
    {
        if (lines.TrueForAll(line => line.IsShown))
            OnComplete.Raise();
    }
}
