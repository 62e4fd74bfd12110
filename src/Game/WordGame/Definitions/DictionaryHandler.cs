namespace Kestrane.Game.WordGame.Definitions;

/// <summary>Gathers the words that the player has found in a level, and tells what they mean.</summary>
public sealed class DictionaryHandler : StrictSingleton<DictionaryHandler>
{
    readonly List<string> words = [];
    DictionaryBGPopup? window;

    public DictionaryHandler() => AutoFlagDDOL = false;

    public int GetTotalWords => words.Count;

    public bool IsDictionaryOpen => window is { IsShowing: true };

    public void AddNewWordPanel(string? newWord)
    {
        if (string.IsNullOrEmpty(newWord))
            return;
        words.Add(newWord);
        if (IsDictionaryOpen)
            window!.AddPage(newWord);
    }

    // Pages are built here and not when their words are found, so that players who never look pay nothing for them.
    public void Show()
    {
        if (window is null)
            (window = new()).Open();
        else
            window.Show();
        words[window.PageCount..].ForEach(window.AddPage);
    }

    public void Hide() => window?.CloseWindow();

    /// <summary>Forgets the words, for another level.</summary>
    public void Reset()
    {
        window?.Node.Destroy();
        window = null;
        words.Clear();
    }

    protected override void OnDestroyed() => Reset();
}
