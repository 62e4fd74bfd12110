using Kestrane.Game.Foundation;
using Kestrane.Game.Progression;
using Kestrane.Game.WordGame;

namespace Kestrane.Game.Startup;

/// <content>The levels that the player goes through.</content>
public sealed partial class QVGameManager
{
    readonly List<GameLevel> levels = [];
    bool hasExtendedLevels;

    /// <summary>All levels, in their order.</summary>
    public IReadOnlyList<GameLevel> Levels => levels;

    /// <summary>Adds the levels that do not come with the program itself; only the new interface has them, and only once.</summary>
    public void MergeExtendedLevels()
    {
        if (!ExperimentHelper.IsUpdate2026Enabled())
            return;
        if (hasExtendedLevels)
        {
            Log.Info("[QVGameManager] Extended levels already merged");
            return;
        }
        var extended = LevelDownloadManager.Instance.LoadExtendedLevels();
        hasExtendedLevels = extended.Count > 0;
        levels.AddRange(extended);
        Log.Info($"[QVGameManager] Merged {extended.Count} extended levels. Total: {levels.Count}");
    }

    /// <summary>Reads the levels that come with the program, and sees that the others follow.</summary>
    protected override void InitLevels()
    {
        KestraneProgressSave.EnsureMigrationApplied();
        base.InitLevels();
        var isNew = ExperimentHelper.IsUpdate2026Enabled();
        var name = (isNew, AlphabeticSortedLevels == 1) switch
        {
            (true, true) => "LevelList2026Alphabetic_Bundled",
            (true, false) => "LevelList2026_Bundled",
            (false, true) => "LevelListAlphabetic",
            (false, false) => "LevelListA",
        };
        levels.AddRange(JsonArray.GetJsonArray<GameLevel>(Resources.Text(name)?.Trim() ?? "[]"));
        Log.Info($"[QVGameManager] Loaded {levels.Count} levels of {name}");
        if (!isNew)
            return;
        var further = LevelDownloadManager.Instance;
        further.OnExtendedLevelsLoaded.Add(MergeExtendedLevels);
        further.SubscribeToAssetBundleEvents();
        further.TryLoadExtendedLevels();
    }
}
