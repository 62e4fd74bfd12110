using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Configuration;

namespace Kestrane.Game.WordGame.Help;

/// <summary>
/// Stores the letters that hints revealed in unfinished words. Those of a daily puzzle are stored apart, with the puzzle's
/// day as a prefix. The classic interface always reveals the first letters of one word, and stores them as "TEAM_T|E"; letters
/// that were bought in the other interface count in both.
/// </summary>
public static class HintSaveManager
{
    const string FILE_NAME = "HintSave";
    const string KEY_DATA = "hint_data";

    static HintSaveData Data => SaveFileManager.Get<HintSaveData>(KEY_DATA, file: FILE_NAME) ?? new();

    // Stands before each word; empty for the player's own level.
    static string Prefix => PlayedLevel.Current?.HintPrefix ?? "";

    static bool IsText => Prefix.Length == 0 && !ExperimentHelper.IsUpdate2026Enabled();

    /// <summary>The hinted words of the current board, with their revealed indexes.</summary>
    public static IReadOnlyDictionary<string, List<int>> GetAllRevealedCells()
    {
        var cells = Data.revealedCells.Where(IsOnBoard).ToDictionary(cells => cells.Key[Prefix.Length..], cells => cells.Value);
        if (Prefix.Length == 0 && Prefs.GetSavedHint().Split('_') is [var word, var letters])
            cells[word] = [.. Enumerable.Range(0, letters.Split('|').Length).Union(cells.GetValueOrDefault(word, []))];
        return cells;
    }

    /// <summary>The revealed indexes of a word.</summary>
    public static IReadOnlyList<int> GetRevealedCells(string word) => GetAllRevealedCells().GetValueOrDefault(word, []);

    public static void SaveRevealedCell(string word, int cellIndex)
    {
        if (GetRevealedCells(word).Contains(cellIndex))
            return;
        if (IsText)
            Prefs.SetSavedHint($"{word}_{string.Join('|', word.Take(cellIndex + 1))}");
        else
            Change(cells => cells[Prefix + word] = [.. GetRevealedCells(word), cellIndex]);
    }

    public static void ClearHintsForWord(string word)
    {
        if (Prefix.Length == 0 && Prefs.GetSavedHint().StartsWith($"{word}_"))
            Prefs.ResetSavedHint();
        if (Data.revealedCells.ContainsKey(Prefix + word))
            Change(cells => cells.Remove(Prefix + word));
    }

    public static void ClearAllHints()
    {
        foreach (var word in GetAllRevealedCells().Keys)
            ClearHintsForWord(word);
    }

    static bool IsOnBoard(KeyValuePair<string, List<int>> cells) =>
        Prefix.Length > 0 ? cells.Key.StartsWith(Prefix) : !cells.Key.Contains(' ');

    static void Change(Action<Dictionary<string, List<int>>> change)
    {
        var data = Data;
        change(data.revealedCells);
        SaveFileManager.Set(KEY_DATA, data, FILE_NAME);
    }

    sealed class HintSaveData
    {
        public Dictionary<string, List<int>> revealedCells = [];
    }
}
