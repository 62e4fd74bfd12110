using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Play.Progress;

/// <summary>
/// The word game's stored progress; all its keys are defined here. Per-level values are addressed by world, sub-world and
/// level; so far world and sub-world are always 0.
/// </summary>
public static partial class Prefs
{
    static readonly PerGame<int> unlockedLevel = new(() => KestraneProgressSave.GetInt("unlocked_level"));

    /// <summary>
    /// The level that the player has reached and plays next, counted from 0; players see one more. Whatever else tells of it
    /// follows.
    /// </summary>
    public static int UnlockedLevel
    {
        get => unlockedLevel.Value;
        set
        {
            KestraneProgressSave.SetInt("unlocked_level", unlockedLevel.Value = Math.Max(0, value));
            KestraneEventProgress.SyncLegacyLevelPrefs();
        }
    }

    public static int UnlockedWorld
    {
        get => KestraneProgressSave.GetInt("unlocked_world");
        set => KestraneProgressSave.SetInt("unlocked_world", value);
    }

    public static int UnlockedSubWorld
    {
        get => KestraneProgressSave.GetInt("unlocked_sub_world");
        set => KestraneProgressSave.SetInt("unlocked_sub_world", value);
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

    /// <summary>Its extra words.</summary>
    public static string Extras
    {
        get => CPlayerPrefs.GetString("current_extras");
        set => CPlayerPrefs.SetString("current_extras", value);
    }

    /// <summary>The level number and its found answers, in the order found: "57|TEA|MEAT".</summary>
    public static string FoundLevelWords
    {
        get => QVPrefs.GetString("foundLevelWords");
        set => QVPrefs.SetString("foundLevelWords", value);
    }

    /// <summary>The level whose start was reported last; -1 for none.</summary>
    public static int ReportedLevel
    {
        get => QVPrefs.GetInt("dataTrackingLevel", -1);
        set => QVPrefs.SetInt("dataTrackingLevel", value);
    }

    /// <summary>How many extra words count towards the next reward.</summary>
    public static int ExtraProgress
    {
        get => CPlayerPrefs.GetInt("extra_progress");
        set => CPlayerPrefs.SetInt("extra_progress", value);
    }

    /// <summary>How many extra words the next reward needs.</summary>
    public static int ExtraTarget
    {
        get => CPlayerPrefs.GetInt("extra_target", 5);
        set => CPlayerPrefs.SetInt("extra_target", value);
    }

    /// <summary>How many extra words the player has found in total.</summary>
    public static int TotalExtraAdded
    {
        get => CPlayerPrefs.GetInt("total_extra_added");
        set => CPlayerPrefs.SetInt("total_extra_added", value);
    }

    /// <summary>
    /// The board state of the level after the last one, a string per row: 1 for each revealed letter, 0 for each hidden one.
    /// </summary>
    public static IReadOnlyList<string> LevelProgress
    {
        get => CryptoPlayerPrefsX.GetStringArray("level_progress");
        set => SetTexts("level_progress", value);
    }

    /// <summary>Whether the completion of the current rush was reported.</summary>
    public static bool HasRushLevelCompleteEventSent
    {
        get => QVPrefs.GetBool("HasRushLevelCompleteEventSent", true);
        set
        {
            Log.Info($"[RushMode] HasRushLevelCompleteEventSent => {value}");
            QVPrefs.SetBool("HasRushLevelCompleteEventSent", value);
        }
    }

    /// <summary>The level that the player had reached when the rush began.</summary>
    public static int RushStartedLevel
    {
        get => QVPrefs.GetInt("RushStartLevel");
        set => QVPrefs.SetInt("RushStartLevel", value);
    }

    /// <summary>The level at which it ended.</summary>
    public static int RushEndLevel
    {
        get => QVPrefs.GetInt("RushEndLevel");
        set => QVPrefs.SetInt("RushEndLevel", value);
    }

    /// <summary>The day on which the player was last offered a game without ads.</summary>
    public static string NoAdsDailogShownLastDate
    {
        get => CPlayerPrefs.GetString("NoAdsDailogShowLastDate");
        set => CPlayerPrefs.SetString("NoAdsDailogShowLastDate", value);
    }

    /// <summary>Whether the player has asked for a game without ads, which is offered before the next level.</summary>
    public static bool ShowNoAdsDialog { get => GetFlag("ShowNoAdsDialog"); set => SetFlag("ShowNoAdsDialog", value); }

    /// <summary>Whether the player has just passed the last level of the list.</summary>
    public static bool IsLastLevel() => QVGameManager.Available && UnlockedLevel == QVGameManager.Instance.Levels.Count;

    /// <summary>Discards the unfinished level, so that the next one is loaded from the list.</summary>
    public static void DropUnfinishedLevel() => Extras = Answers = Dish = "";

    /// <summary>In which order a level's letters stand on the wheel; empty for a level that was never opened.</summary>
    public static int[] GetPanWordIndexes(int world, int subWorld, int level) =>
        [.. GameLevel.Split(QVPrefs.GetString(Key("pan_word_indexes_v2", world, subWorld, level)))
            .Select(index => int.TryParse(index, out var letter) ? letter : -1)];

    public static void SetPanWordIndexes(int world, int subWorld, int level, IEnumerable<int> indexes) =>
        QVPrefs.SetString(Key("pan_word_indexes_v2", world, subWorld, level), string.Join('|', indexes));

    /// <summary>The extra words that were found in a level.</summary>
    public static string[] GetExtraWords(int world, int subWorld, int level) =>
        CryptoPlayerPrefsX.GetStringArray(Key("extra_words", world, subWorld, level));

    public static void SetExtraWords(int world, int subWorld, int level, IReadOnlyList<string> words) =>
        SetTexts(Key("extra_words", world, subWorld, level), words);

    /// <summary>How many hints the player has used in a level.</summary>
    public static int GetNumHint(int world, int subWorld, int level) =>
        QVPrefs.GetInt(Key("numhint_used", world, subWorld, level));

    public static void AddToNumHint(int world, int subWorld, int level) =>
        QVPrefs.SetInt(Key("numhint_used", world, subWorld, level), GetNumHint(world, subWorld, level) + 1);

    /// <summary>The classic interface's hinted word and its revealed letters: "TEAM_T|E".</summary>
    public static string GetSavedHint() => QVPrefs.GetString("savedhint");

    public static void SetSavedHint(string text) => QVPrefs.SetString("savedhint", text);

    public static void ResetSavedHint() => SetSavedHint("");

    /// <summary>1 once the player has used the free hint of the old interface.</summary>
    public static int GetHintFtue() => QVPrefs.GetInt("hintFtue");

    public static void SetHintFtue() => QVPrefs.SetInt("hintFtue", 1);

    static void SetTexts(string key, IReadOnlyList<string> texts)
    {
        if (texts.Count > 0)
            CryptoPlayerPrefsX.SetStringArray(key, texts);
        else
            CPlayerPrefs.DeleteKey(key);
    }

    static string Key(string name, int world, int subWorld, int level) => $"{name}_{world}_{subWorld}_{level}";

    static bool GetFlag(string key) => QVPrefs.GetInt(key) == 1;

    static void SetFlag(string key, bool value) => QVPrefs.SetInt(key, value ? 1 : 0);
}
