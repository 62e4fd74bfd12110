using Kestrane.Game.Foundation;
using Kestrane.Game.Progression;

namespace Kestrane.Game.WordGame;

/// <summary>The word game's progress. Nothing else names its keys.</summary>
public static class Prefs
{
    /// <summary>The level that the player has reached, counted from 0.</summary>
    public static int UnlockedLevel
    {
        get => KestraneProgressSave.GetInt("unlocked_level");
        set => KestraneProgressSave.SetInt("unlocked_level", value);
    }

    /// <summary>The letters of the level that was left unfinished; empty when there is none.</summary>
    public static string Dish
    {
        get => CPlayerPrefs.GetString("current_dish");
        set => CPlayerPrefs.SetString("current_dish", value);
    }

    /// <summary>Its answers.</summary>
    public static string Answers
    {
        get => CPlayerPrefs.GetString("current_answers");
        set => CPlayerPrefs.SetString("current_answers", value);
    }

    /// <summary>Its further words.</summary>
    public static string Extras
    {
        get => CPlayerPrefs.GetString("current_extras");
        set => CPlayerPrefs.SetString("current_extras", value);
    }

    /// <summary>The number of a level and its answers that were found, the first one first: "57|TEA|MEAT".</summary>
    public static string FoundLevelWords
    {
        get => QVPrefs.GetString("foundLevelWords");
        set => QVPrefs.SetString("foundLevelWords", value);
    }

    /// <summary>In which order a level's letters stand on the wheel; empty for a level that was never opened.</summary>
    public static int[] GetPanWordIndexes(int level) =>
        [.. GameLevel.Split(QVPrefs.GetString(PanKey(level))).Select(int.Parse)];

    public static void SetPanWordIndexes(int level, IEnumerable<int> indexes) =>
        QVPrefs.SetString(PanKey(level), string.Join('|', indexes));

    static string PanKey(int level) => $"pan_word_indexes_v2_0_0_{level}";
}
