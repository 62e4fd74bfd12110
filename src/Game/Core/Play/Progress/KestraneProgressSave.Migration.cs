/*
 * Reconciles the numbers on this device with those in the saves at startup. EnsureMigrationApplied
 * runs the full Migrate while the saves lack its marker; afterwards it merges just the coins and
 * applies the progress. MergeIntMax does the work for each number: Resolve picks the one that
 * holds, and both stores receive it. Writing needs loaded saves that CanWriteSaveSystem allows;
 * otherwise the marker stays unset and a later start tries again.
 */
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Player.Economy;

namespace Kestrane.Game.Core.Play.Progress;

/// <content>Brings into the saves what older versions kept on this device only.</content>
public static partial class KestraneProgressSave
{
    const string WorldKey = "unlocked_world";
    const string SubWorldKey = "unlocked_sub_world";
    public const string LevelKey = "unlocked_level";
    /// <summary>
    /// This marker and the next are kept in the saves, not on the device, so they travel with the
    /// progress they describe.
    /// </summary>
    const string MigratedKey = "kestrane_progress_migration_v1";
    const string LegacyCoinsMergedKey = "kqe_legacy_pq_coins_migrated_v1";
    const string LegacyCoinsKey = "PQ_Coins";

    public static void MigrateLegacyLocalPrefs()
    {
        if (!SavesLoaded)
        {
            Log.Warning("[CloudSaveMigration] Skipping migration because SaveSystem is not loaded.");
        }
        else if (CanWriteSaveSystem)
        {
            PlayMark.Ignore(() => SaveTransaction.Run(Migrate));
        }
        else
        {
            Log.Info("[CloudSaveMigration] Skipping SaveSystem migration write while hybrid cloud save is offline. "
                + "Legacy prefs remain authoritative until cloud is available.");
            // GetInt still resolves each number from both stores here, so the game can run on the
            // right progress before the migration is done.
            ApplySavedProgressToRuntimeState();
        }
    }

    /// <summary>To be called at every start, before the levels are read.</summary>
    public static void EnsureMigrationApplied()
    {
        if (!SavesLoaded)
            return;
        // Removing first keeps a single registration when this method is called again. NoteSaved
        // ends the protection of a lowered balance once the saves hold it.
        SaveFileManager.OnDataSaved.Remove(NoteSaved);
        SaveFileManager.OnDataSaved.Add(NoteSaved);
        if (!SaveFileManager.Get(MigratedKey, false, File))
        {
            MigrateLegacyLocalPrefs();
            return;
        }
        // Both merges run even if the first reports a change, and a save is requested if either
        // did.
        if (CanWriteSaveSystem && (MergeCoins() | MergeLegacyPqCoins()))
            SaveFileManager.SaveNow();
        ApplySavedProgressToRuntimeState();
    }

    /// <summary>Writes the number that holds into both stores.</summary>
    /// <returns>Whether the saves changed.</returns>
    internal static bool MergeIntMax(string key, int defaultValue, string label)
    {
        // With 12 here and 15 saved, 15 holds, the source is "cloud/max" and just the device's
        // number changes. For coins with unsaved spending, 80 here beats 100 saved, and the source
        // reads "local/max" although 80 is smaller.
        var (local, saved) = (Local(key), Saved(key));
        var resolved = Resolve(key, local, saved) ?? defaultValue;
        var source = (local, saved) switch
        {
            (null, null) => "default",
            (null, _) => "cloud",
            (_, null) => "local",
            _ => resolved == local ? "local/max" : "cloud/max",
        };
        if (saved != resolved)
            SaveFileManager.Set(key, resolved, File);
        CPlayerPrefs.SetInt(key, resolved);
        Log.Info($"[CloudSaveMigration] {label}: local={local?.ToString() ?? "<none>"}, cloud={saved?.ToString() ?? "<none>"}, "
            + $"resolved={resolved}, source={source}, cloudChanged={saved != resolved}");
        return saved != resolved;
    }

    static void Migrate()
    {
        // The level must be read before the merges, which overwrite it on the device.
        // ApplyProgress compares it with the resolved one: 12 before and 15 after drops the
        // unfinished puzzle.
        var (hasRunBefore, levelBefore) = (SaveFileManager.Get(MigratedKey, false, File), CPlayerPrefs.GetInt(LevelKey));
        Log.Info($"[CloudSaveMigration] Starting migration. hasRunBefore={hasRunBefore}");

        // Must come before MergeCoins, which writes a balance into the saves and would make this
        // condition false.
        if (Saved(PrefKeys.CURRENCY) is null && Local(PrefKeys.CURRENCY) is not null)
            ReceiptDesk.NoteAllAsPaid();

        // Every merge must run, so the "or" does not short-circuit.
        var hasChanged = MergeIntMax(WorldKey, 0, "unlockedWorld")
            | MergeIntMax(SubWorldKey, 0, "unlockedSubWorld")
            | MergeIntMax(LevelKey, 0, "unlockedLevel")
            | MergeCoins()
            | MergeLegacyPqCoins();
        SaveFileManager.Set(MigratedKey, true, File);
        ApplyProgress(levelBefore);
        // A first run goes on to save even if no number changed, because the marker itself is new.
        if (hasRunBefore && !hasChanged)
        {
            Log.Info("[CloudSaveMigration] Migration complete. No value changes needed.");
            return;
        }
        Log.Info("[CloudSaveMigration] Migration changed values. Requesting SaveSystem save.");
        SaveFileManager.SaveNow();
    }

    static bool MergeCoins() => MergeIntMax(PrefKeys.CURRENCY, CurrencyController.DEFAULT_CURRENCY, "coins");

    // The story once had the only balance of its own; it joins the main one once.
    static bool MergeLegacyPqCoins()
    {
        if (SaveFileManager.Get(LegacyCoinsMergedKey, false, File))
            return false;
        // Set on every path below, with or without a credit, so each of them returns true: the
        // marker alone is a change to be saved.
        SaveFileManager.Set(LegacyCoinsMergedKey, true, File);
        if (!QVPrefs.HasKey(LegacyCoinsKey))
        {
            Log.Info("[CloudSaveMigration] Legacy PQ_Coins absent. Nothing to merge.");
            return true;
        }
        var (legacy, before) = (QVPrefs.GetInt(LegacyCoinsKey), CurrencyController.GetBalance());
        // Deleted before the credit, so the old balance is not left behind to be counted again.
        QVPrefs.DeleteKey(LegacyCoinsKey);
        // Zero and negative balances are dropped, not credited.
        if (legacy < 1)
        {
            Log.Info($"[CloudSaveMigration] Legacy PQ_Coins was {legacy}. Cleared key without credit.");
            return true;
        }
        CurrencyController.CreditBalance(legacy);
        Log.Info("[CloudSaveMigration] Merged legacy PQ_Coins balance into KeyCoins. "
            + $"legacy={legacy}, before={before}, after={CurrencyController.GetBalance()}");
        return true;
    }
}
