/*
 * Extends the level supply past the bundled ones through a single background read at a time.
 * TryLoadExtendedLevels checks that a read is needed and possible, BeginReading starts it, and
 * Take receives the finished task, stores the levels and raises the matching event.
 * SubscribeToAssetBundleEvents makes arriving bundles run the same path again, so a read that
 * found nothing is repeated later. The download dialog is separate: it loads nothing and ends in a
 * quit confirmation or in OnDownloadDeclined.
 */
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Play.Levels;

/// <summary>
/// Loads the 2026 interface's levels that do not ship with the program: in the background at startup, and again whenever
/// bundles arrive.
/// </summary>
public sealed class LevelDownloadManager : Singleton<LevelDownloadManager>
{
    /// <summary>How many levels ship with the program.</summary>
    public const int BundledLevels = 500;

    /// <summary>Raised when the player declines to download the extended levels.</summary>
    public static readonly Signal OnDownloadDeclined = new();

    /// <summary>
    /// Stays empty until Take swaps in a whole array; its length is what HasExtendedLevels reports.
    /// </summary>
    GameLevel[] extended = [];
    /// <summary>
    /// The latest read, null before the first. A completed one does not block another try.
    /// </summary>
    Task? reading;
    bool isSubscribed;

    public Listeners OnExtendedLevelsLoaded { get; } = new();

    /// <summary>Raised with the error message.</summary>
    public Listeners<string> OnExtendedLevelsLoadFailed { get; } = new();

    public bool HasExtendedLevels => extended.Length > 0;

    public bool IsAlphabeticSort => QVGameManager.Available && QVGameManager.Instance.AlphabeticSortedLevels == 1;

    public static int GetMaxAvailableLevelWithoutDownload() => BundledLevels - 1;

    /// <summary>
    /// Index 499 is bundled, 500 needs the extended levels. Once those are loaded every index
    /// passes, so callers still compare it with their list's count, as Utils.Load does.
    /// </summary>
    public bool IsLevelAvailable(int levelIndex) => levelIndex < BundledLevels || HasExtendedLevels;

    /// <summary>The extended levels; empty while they are loading.</summary>
    public IReadOnlyList<GameLevel> LoadExtendedLevels()
    {
        // The read runs in the background, so the call that starts it normally returns an empty
        // list; OnExtendedLevelsLoaded tells when to ask again.
        if (!HasExtendedLevels)
            TryLoadExtendedLevels();
        return extended;
    }

    /// <summary>Starts loading, unless the levels are loaded or loading.</summary>
    public void TryLoadExtendedLevels()
    {
        Log.Info($"[LevelDownloadManager] TryLoadExtendedLevels called. HasExtendedLevels={HasExtendedLevels}, "
            + $"AssetManager.IsAvailable={AssetManager.Available}");
        // The last condition holds for no read and for a completed one, so a failed or empty read
        // can be repeated while a running one is not doubled.
        if (HasExtendedLevels)
            Log.Info("[LevelDownloadManager] Extended levels already loaded");
        else if (!AssetManager.Available)
            Log.Info("[LevelDownloadManager] AssetManager not available yet");
        else if (reading is not { IsCompleted: false })
            BeginReading();
    }

    /// <summary>Retries whenever bundles arrive.</summary>
    public void SubscribeToAssetBundleEvents()
    {
        // Without an AssetManager the flag stays false, so a later call can still subscribe.
        if (isSubscribed || !AssetManager.Available)
            return;
        isSubscribed = true;
        AssetManager.Instance.OnP1BundlesLoaded.Add(OnBundlesLoaded);
        AssetManager.Instance.OnAssetBundlesLoaded.Add(OnBundlesLoaded);
        Log.Info("[LevelDownloadManager] Subscribed to AssetManager events");
    }

    /// <summary>Asks a player who has run out of levels to download more.</summary>
    public void ShowDownloadRequiredDialog()
    {
        Log.Info("[LevelDownloadManager] Showing download required dialog");
        DialogController.Instance.ShowOkDialog2026(
            "Download Required",
            NetworkInfo.InternetReachable()
                ? "Additional levels need to be downloaded to continue playing.\n\n"
                    + "Please ensure you have an internet connection and restart the game."
                : "Additional levels need to be downloaded to continue.\n\nPlease connect to the internet and restart the game.",
            ConfirmQuit,
            static () => Decline("Download required dialog"),
            DialogShow.STACK);
    }

    /// <summary>
    /// OK in the first dialog does not quit yet; the player confirms in a second one, and No in
    /// either leads to Decline.
    /// </summary>
    static void ConfirmQuit()
    {
        Log.Info("[LevelDownloadManager] Download required dialog OK pressed, showing native confirmation");
        Popups.ExitGame(static () => Decline("Native dialog"));
    }

    static void Decline(string dialog)
    {
        Log.Info($"[LevelDownloadManager] {dialog} No pressed, returning to home screen");
        OnDownloadDeclined.Raise();
    }

    void OnBundlesLoaded()
    {
        if (HasExtendedLevels)
            return;
        Log.Info("[LevelDownloadManager] Bundles loaded, attempting to load extended levels");
        TryLoadExtendedLevels();
    }

    void BeginReading()
    {
        // Both are taken before the task starts, so the sort order stays fixed for the whole read.
        var (bundles, alphabetic) = (AssetManager.Instance, IsAlphabeticSort);
        Log.Info($"[LevelDownloadManager] Attempting to load extended levels (alphabetic={alphabetic})");
        var levels = Task.Run(() => bundles.LoadExtendedLevels(alphabetic));
        levels.ThenOnMain(Take);
        // The assignment inside the argument is what lets TryLoadExtendedLevels see that a read is
        // under way.
        QVGameManager.Instance.WaitFor(reading = levels);
    }

    void Take(Task<GameLevel[]?> levels)
    {
        // The failure must be checked first, because Result would throw on a failed task. The
        // inner exception carries the real message.
        if (levels.Exception?.InnerException is { } failure)
        {
            Log.Error("[LevelDownloadManager] Failed to load extended levels", failure);
            OnExtendedLevelsLoadFailed.Raise(failure.Message);
        }
        else if (levels.Result is { Length: > 0 } found)
        {
            // Stored before the event is raised, so listeners already find HasExtendedLevels true.
            extended = found;
            Log.Info($"[LevelDownloadManager] SUCCESS: Loaded {found.Length} extended levels from Data bundle (likely cached)");
            LevelDownloadPrefs.IsDownloadComplete = true;
            OnExtendedLevelsLoaded.Raise();
        }
        else
        {
            // Null and an empty array both end here: no event is raised, and the next bundle
            // arrival tries again.
            Log.Info("[LevelDownloadManager] Extended levels not available in Data bundle yet "
                + "(bundle not cached or asset not found)");
        }
    }
}
