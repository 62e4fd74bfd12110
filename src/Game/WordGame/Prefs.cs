using Kestrane.Game.Foundation;
using Kestrane.Game.Progression;
using Kestrane.Game.Startup;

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

    /// <summary>The landscape behind the game.</summary>
    public static int Background => QVPrefs.GetInt("BGIndex", 1);

    /// <summary>The number of a level and its answers that were found, the first one first: "57|TEA|MEAT".</summary>
    public static string FoundLevelWords
    {
        get => QVPrefs.GetString("foundLevelWords");
        set => QVPrefs.SetString("foundLevelWords", value);
    }

    /// <summary>The word of the board that hints go to in the old interface, with the letters that they showed: "TEAM_T|E".</summary>
    public static string SavedHint
    {
        get => QVPrefs.GetString("savedhint");
        set => QVPrefs.SetString("savedhint", value);
    }

    /// <summary>
    /// The rows of the board that stands behind the last level, as far as the player has come: a 1 for each letter that is
    /// seen, a 0 for each that is not.
    /// </summary>
    public static IReadOnlyList<string> LevelProgress
    {
        get => GameLevel.Split(CPlayerPrefs.GetString("level_progress"));
        set => CPlayerPrefs.SetString("level_progress", string.Join('|', value));
    }

    /// <summary>Whether the end of the last rush was reported.</summary>
    public static bool HasRushLevelCompleteEventSent
    {
        get => QVPrefs.GetBool("HasRushLevelCompleteEventSent", true);
        set => QVPrefs.SetBool("HasRushLevelCompleteEventSent", value);
    }

    /// <summary>How many extra words count towards the next reward.</summary>
    public static int ExtraProgress
    {
        get => CPlayerPrefs.GetInt("extra_progress");
        set => CPlayerPrefs.SetInt("extra_progress", value);
    }

    /// <summary>How many of them it takes.</summary>
    public static int ExtraTarget
    {
        get => CPlayerPrefs.GetInt("extra_target", 5);
        set => CPlayerPrefs.SetInt("extra_target", value);
    }

    /// <summary>How many the player has ever found.</summary>
    public static int TotalExtraAdded
    {
        get => CPlayerPrefs.GetInt("total_extra_added");
        set => CPlayerPrefs.SetInt("total_extra_added", value);
    }

    /// <summary>Whether the player has come to the end of the levels, and stands behind the last one.</summary>
    public static bool IsLastLevel() => QVGameManager.Available && GameState.CurrentLevel == QVGameManager.Instance.Levels.Count;

    /// <summary>1 when the player of the old interface has learned what hints are.</summary>
    public static int GetHintFtue() => QVPrefs.GetInt("hintFtue");

    public static void SetHintFtue() => QVPrefs.SetInt("hintFtue", 1);

    /// <summary>How many hints the player has used in a level.</summary>
    public static int GetNumHint(int world, int subWorld, int level) => QVPrefs.GetInt(HintKey(world, subWorld, level));

    public static void AddToNumHint(int world, int subWorld, int level) =>
        QVPrefs.SetInt(HintKey(world, subWorld, level), GetNumHint(world, subWorld, level) + 1);

    /// <summary>Lets the player begin a level of the list next.</summary>
    public static void DropUnfinishedLevel() => Dish = Answers = Extras = "";

    /// <summary>The extra words that were found in a level.</summary>
    public static string[] GetExtraWords(int level) => GameLevel.Split(CPlayerPrefs.GetString(ExtraKey(level)));

    public static void SetExtraWords(int level, IEnumerable<string> words) =>
        CPlayerPrefs.SetString(ExtraKey(level), string.Join('|', words));

    /// <summary>In which order a level's letters stand on the wheel; empty for a level that was never opened.</summary>
    public static int[] GetPanWordIndexes(int level) =>
        [.. GameLevel.Split(QVPrefs.GetString(PanKey(level))).Select(index => int.TryParse(index, out var letter) ? letter : -1)];

    public static void SetPanWordIndexes(int level, IEnumerable<int> indexes) =>
        QVPrefs.SetString(PanKey(level), string.Join('|', indexes));

    static string ExtraKey(int level) => $"extra_words_0_0_{level}";

    static string HintKey(int world, int subWorld, int level) => $"numhint_used_{world}_{subWorld}_{level}";

    static string PanKey(int level) => $"pan_word_indexes_v2_0_0_{level}";
}
