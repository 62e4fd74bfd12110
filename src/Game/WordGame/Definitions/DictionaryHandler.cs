namespace Kestrane.Game.WordGame.Definitions;

/// <summary>Gathers the words that the player has found in a level, and tells what they mean.</summary>
public sealed class DictionaryHandler : StrictSingleton<DictionaryHandler>
{
    readonly List<string> words = [];
    DictionaryWindow? window;

    public DictionaryHandler() => AutoFlagDDOL = false;

    public int GetTotalWords => words.Count;

    public bool IsDictionaryOpen => window is { IsShowing: true };

    public void AddNewWordPanel(string newWord) => words.Add(newWord);

    public void Show() => (window = new(words)).Open();

    public void Hide() => window?.CloseWindow();

    /// <summary>Forgets the words, for another level.</summary>
    public void Reset()
    {
        if (IsDictionaryOpen)
            Hide();
        words.Clear();
    }
}
