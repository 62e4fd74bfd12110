using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Play.Progress;

/// <summary>
/// Keeps progress and coins both in the saves and on this device. Where the two differ the larger number holds, except that a
/// balance which was lowered here holds until it has reached the saves: spent coins must not come back.
/// </summary>
public static partial class KestraneProgressSave
{
    public const string File = "kestrane_progress";
    const string UnsavedSpendingKey = "coins_spent_unsaved";

    public static bool SavesLoaded => SaveFileManager.IsLoaded;

    /// <summary>False while saves that are mirrored to the cloud cannot reach it.</summary>
    public static bool CanWriteSaveSystem =>
        SavesLoaded && !(SaveFileManager.Config.mode == SaveMode.Hybrid && IsOffline);

    static bool IsOffline => QVGameManager.Available && QVGameManager.Instance.IsOfflineMode;

    public static int GetInt(string key, int defaultValue = 0) => Resolve(key, Local(key), Saved(key)) ?? defaultValue;

    public static void SetInt(string key, int value)
    {
        var before = GetInt(key, DefaultOf(key));
        if (key == PrefKeys.CURRENCY && value < before)
            CPlayerPrefs.SetBool(UnsavedSpendingKey, true);
        if (value != before)
            PlayMark.Note();
        if (CanWriteSaveSystem)
            SaveFileManager.Set(key, value, File);
        CPlayerPrefs.SetInt(key, value);
    }

    /// <summary>
    /// Brings the running game in line with the saves. An unfinished level is kept only if the player is still at it.
    /// </summary>
    public static void ApplySavedProgressToRuntimeState()
    {
        if (SavesLoaded)
            ApplyProgress(CPlayerPrefs.GetInt(LevelKey));
    }

    /// <summary>Takes progress and coins of saves that came from another device, also where they are lower.</summary>
    public static void TakeOver(SaveFile progress)
    {
        if (CPlayerPrefs.GetInt(LevelKey) != progress.Get<int>(LevelKey))
            Prefs.DropUnfinishedLevel();
        foreach (var key in (string[])[WorldKey, SubWorldKey, PrefKeys.CURRENCY])
            CPlayerPrefs.SetInt(key, progress.Get(key, DefaultOf(key)));
        Prefs.UnlockedLevel = progress.Get<int>(LevelKey);
        CPlayerPrefs.DeleteKey(UnsavedSpendingKey);
        Preferences.Flush();
    }

    public static void ClearCurrentPuzzleState(string reason)
    {
        Prefs.DropUnfinishedLevel();
        Log.Info($"[CloudSaveMigration] Cleared unfinished puzzle state: {reason}.");
    }

    static void ApplyProgress(int before)
    {
        var level = GetInt(LevelKey);
        if (before != level)
            ClearCurrentPuzzleState($"resolved level changed from {before} to {level}");
        (Prefs.UnlockedWorld, Prefs.UnlockedSubWorld, Prefs.UnlockedLevel) = (GetInt(WorldKey), GetInt(SubWorldKey), level);
        Log.Info($"[CloudSaveMigration] Applied runtime progress. unlockedWorld={Prefs.UnlockedWorld}, "
            + $"unlockedSubWorld={Prefs.UnlockedSubWorld}, unlockedLevel={level}");
    }

    static int DefaultOf(string key) => key == PrefKeys.CURRENCY ? CurrencyController.DEFAULT_CURRENCY : 0;

    static int? Local(string key) => CPlayerPrefs.HasKey(key) ? CPlayerPrefs.GetInt(key) : null;

    static int? Saved(string key) => SavesLoaded && SaveFileManager.IsSet(key, File) ? SaveFileManager.Get(key, 0, File) : null;

    static int? Resolve(string key, int? local, int? saved)
    {
        var isSpentHere = key == PrefKeys.CURRENCY && CPlayerPrefs.GetBool(UnsavedSpendingKey);
        return local is null || (saved > local && !isSpentHere) ? saved : local;
    }

    static void NoteSaved()
    {
        if (CPlayerPrefs.GetBool(UnsavedSpendingKey) && Saved(PrefKeys.CURRENCY) == Local(PrefKeys.CURRENCY))
            CPlayerPrefs.DeleteKey(UnsavedSpendingKey);
    }
}
