/*
 * Builds the level list at startup and lets it grow once when the extended levels arrive.
 * InitLevels fills it from a bundled text resource, chosen by the interface and the alphabetic
 * setting. In the 2026 interface it then asks LevelDownloadManager for more, which are merged at
 * once or later through its event. Both routes end in MergeExtendedLevels, where hasExtendedLevels
 * prevents a second append.
 */
using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Configuration;

namespace Kestrane.Game.Core.Start.Manager;

/// <content>The level list.</content>
public sealed partial class QVGameManager
{
    readonly List<GameLevel> levels = [];
    bool hasExtendedLevels;

    /// <summary>All levels, in their order.</summary>
    public IReadOnlyList<GameLevel> Levels => levels;

    /// <summary>Appends the extended levels, once and only in the 2026 interface.</summary>
    public void MergeExtendedLevels()
    {
        if (!ExperimentHelper.IsUpdate2026Enabled())
            return;
        var extended = LevelDownloadManager.Instance.LoadExtendedLevels();
        // An empty result leaves hasExtendedLevels unset, so a later event can still merge.
        if (extended.Count == 0)
        {
            Log.Warning("[QVGameManager] No extended levels to merge");
            return;
        }
        if (hasExtendedLevels)
        {
            Log.Info("[QVGameManager] Extended levels already merged");
            return;
        }
        hasExtendedLevels = true;
        // Appending keeps the indices of the bundled levels: after 100 of them, the first extended
        // level has index 100.
        levels.AddRange(extended);
        Log.Info($"[QVGameManager] Merged {extended.Count} extended levels. Total: {levels.Count}");
    }

    /// <summary>Reads the built-in levels and arranges for the extended ones to follow.</summary>
    protected override void InitLevels()
    {
        KestraneProgressSave.EnsureMigrationApplied();
        if (ExperimentHelper.IsUpdate2026Enabled())
            InitLevels2026();
        else
            LoadLevels(AlphabeticSortedLevels == 1 ? "LevelListAlphabetic" : "LevelListA");
        base.InitLevels();
    }

    void InitLevels2026()
    {
        var loaded = LoadLevels(AlphabeticSortedLevels == 1 ? "LevelList2026Alphabetic_Bundled" : "LevelList2026_Bundled");
        Log.Info($"[QVGameManager] Loaded {loaded} bundled levels for Update2026. Levels.Count now = {levels.Count}");
        var further = LevelDownloadManager.Instance;
        // Added before the load is tried, so that levels arriving during or after that call are
        // merged too; if the check below also leads to a merge, the second one only logs.
        further.OnExtendedLevelsLoaded.Add(OnExtendedLevelsLoaded);
        further.SubscribeToAssetBundleEvents();
        Log.Info($"[QVGameManager] Attempting to load extended levels. Internet: {NetworkInfo.InternetReachable()}");
        further.TryLoadExtendedLevels();
        if (further.HasExtendedLevels)
        {
            Log.Info("[QVGameManager] Extended levels available (possibly from cached bundle), merging...");
            MergeExtendedLevels();
        }
        else
        {
            Log.Info("[QVGameManager] Extended levels not yet available, will load when Data bundle is ready");
        }
        Log.Info($"[QVGameManager] After InitLevels, total Levels.Count = {levels.Count}");
    }

    int LoadLevels(string name)
    {
        // A missing or blank resource is read as an empty array, which adds nothing and returns 0.
        var loaded = JsonArray.GetJsonArray<GameLevel>(Resources.Text(name)?.Trim() is { Length: > 0 } list ? list : "[]");
        levels.AddRange(loaded);
        return loaded.Length;
    }

    void OnExtendedLevelsLoaded()
    {
        Log.Info("[QVGameManager] Extended levels loaded event received");
        MergeExtendedLevels();
    }
}
