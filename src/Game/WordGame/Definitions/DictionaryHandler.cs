namespace Kestrane.Game.WordGame.Definitions;

/// <summary>Collects the words found in a level and shows their definitions.</summary>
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

    // Pages are built only when the dictionary is opened, which most players never do.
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
