using Kestrane.Game.Foundation.Saves;
using Kestrane.Game.WordGame;

namespace Kestrane.Game.Progression;

/// <summary>
/// Remembers which letters help has shown in words that are not found yet. The old interface always shows the first ones of
/// one word, and notes them in a text: "TEAM_T|E".
/// </summary>
public static class HintSaveManager
{
    const string File = "HintSave";
    const string Key = "hint_data";

    static bool IsNew => ExperimentHelper.IsUpdate2026Enabled();

    static HintSaveData Data => SaveFileManager.Get<HintSaveData>(Key, file: File) ?? new();

    /// <summary>The words with the places of their letters.</summary>
    public static IReadOnlyDictionary<string, List<int>> GetAllRevealedCells()
    {
        if (IsNew)
            return Data.revealedCells;
        return Prefs.GetSavedHint().Split('_') is [var word, var letters]
            ? new() { [word] = [.. Enumerable.Range(0, letters.Split('|').Length)] }
            : new Dictionary<string, List<int>>();
    }

    public static void SaveRevealedCell(string word, int cellIndex)
    {
        if (!IsNew)
        {
            var hint = Prefs.GetSavedHint();
            Prefs.SetSavedHint(hint.Length == 0 ? $"{word}_{word[cellIndex]}" : $"{hint}|{word[cellIndex]}");
            return;
        }
        var data = Data;
        if (!data.revealedCells.TryGetValue(word, out var cells))
            data.revealedCells[word] = cells = [];
        if (cells.Contains(cellIndex))
            return;
        cells.Add(cellIndex);
        Save(data);
    }

    public static void ClearHintsForWord(string word)
    {
        if (!IsNew)
        {
            if (Prefs.GetSavedHint().StartsWith($"{word}_"))
                Prefs.ResetSavedHint();
            return;
        }
        var data = Data;
        if (data.revealedCells.Remove(word))
            Save(data);
    }

    public static void ClearAllHints()
    {
        if (IsNew)
            Save(new());
        else
            Prefs.ResetSavedHint();
    }

    static void Save(HintSaveData data) => SaveFileManager.Set(Key, data, File);

    sealed class HintSaveData
    {
        public Dictionary<string, List<int>> revealedCells = [];
    }
}
