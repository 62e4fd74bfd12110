using Kestrane.Game.Core.Economy;

namespace Kestrane.Game.Core.Progress;

/// <summary>
/// Keeps how far the player is both with the saves and on this device. Where the two differ, the higher number holds.
/// </summary>
public static class KestraneProgressSave
{
    const string File = "kestrane_progress";

    public static int GetInt(string key, int defaultValue = 0)
    {
        var here = CPlayerPrefs.GetInt(key, defaultValue);
        if (!SaveFileManager.IsLoaded || !SaveFileManager.IsSet(key, File))
            return here;
        var saved = SaveFileManager.Get(key, defaultValue, File);
        return CPlayerPrefs.HasKey(key) ? Math.Max(saved, here) : saved;
    }

    public static void SetInt(string key, int value)
    {
        if (SaveFileManager.IsLoaded)
            SaveFileManager.Set(key, value, File);
        CPlayerPrefs.SetInt(key, value);
    }

    /// <summary>Brings into the saves what older versions kept on this device only.</summary>
    public static void MigrateLegacyLocalPrefs()
    {
        EnsureMigrationApplied();
        SaveFileManager.Set(PrefKeys.CURRENCY, CurrencyController.GetBalance(), File);
        SaveFileManager.SaveNow();
    }

    /// <summary>
    /// Lets the running game know how far the player is by the saves, which may come from another device. An unfinished level
    /// is kept only if it is still the one that the player has reached.
    /// </summary>
    public static void EnsureMigrationApplied()
    {
        if (!SaveFileManager.IsLoaded)
            return;
        var (here, level) = (CPlayerPrefs.GetInt("unlocked_level"), GetInt("unlocked_level"));
        if (here != level)
            ClearCurrentPuzzleState($"resolved level changed from {here} to {level}");
        (Prefs.UnlockedWorld, Prefs.UnlockedSubWorld) = (GetInt("unlocked_world"), GetInt("unlocked_sub_world"));
        GameState.CurrentLevel = Prefs.UnlockedLevel = level;
        QVPrefs.SetInt("currentLevel", level);
    }

    public static void ClearCurrentPuzzleState(string reason)
    {
        Prefs.DropUnfinishedLevel();
        Log.Info($"[CloudSaveMigration] Cleared unfinished puzzle state: {reason}.");
    }
}
