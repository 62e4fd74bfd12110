/*
 * Starts a word level from the room and settles the life it costs. A tap on the level button first
 * gives TryOfferCompletion its turn, then LoadCurrentLevel checks that the level exists and that
 * it is open already or a life is left. A coroutine next takes the life, marks the level open and
 * waits for the booster popup, whose outcome either loads the level or undoes both steps.
 * LoadLevel is the last step of that path and of the shortcuts in TrySkipRoom, and the isLeaving
 * it sets keeps the screen busy from then on.
 */
using System.Collections;
using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.Core.Player.Lives;
using Kestrane.Game.Core.Player.Providers;
using Kestrane.Game.Core.Records.Analytics.Story;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Features.Story.Shell.Levels;
using Kestrane.Game.Features.Story.Shell.Screens;

namespace Kestrane.Game.Features.Story.Rooms.Screens;

/// <content>Starting a word level, for one life.</content>
sealed partial class RoomUI
{
    /// <summary>Raised with the level that is about to be loaded.</summary>
    public Listeners<int> OnPlayLevelRequested { get; } = new();

    /// <summary>
    /// Without a progress provider the player counts as being on level 1.
    /// </summary>
    public static int GetCurrentLevel() => GameServices.LevelProgress?.CurrentLevel ?? 1;

    /// <summary>Takes a life, asks for boosters and opens the level; without a life it offers some.</summary>
    public void LoadCurrentLevel()
    {
        if (IsBusy)
            return;
        if (!LevelManager.LevelExists(GetCurrentLevel()))
        {
            ReportMissingLevel();
            LevelDownloadManager.Instance.ShowDownloadRequiredDialog();
        }
        else if (StoryLevel.IsOpen(GetCurrentLevel()) || LifeManager.Instance.HasLives)
        {
            // A level that is open already gets here with no lives left; CostsLife decides inside
            // whether one is taken.
            this.Run(ShowPreGameBoostersThenLoadLevel(GetCurrentLevel()));
        }
        else
        {
            GameAnalyticsHelper.SendStartGamePinch();
            Log.Info("[RoomUI] Cannot start level - no lives available");
            new NoLivesPopup().Open();
        }
    }

    /// <summary>
    /// The bundle count is asked for only when the asset manager is available; otherwise 0 is
    /// reported.
    /// </summary>
    static void ReportMissingLevel() =>
        FirebaseLog.Error($"Level Still Loading {GetCurrentLevel()} - Offline? {!NetworkInfo.InternetReachable()} "
            + $"- Network Error (if any): {NetworkInfo.GetErrorCode()} -  Asset Manager Exists? {AssetManager.Available} "
            + $"- Bundles Ready? {AssetManager.AssetBundlesReady()} "
            + $"- Bundles Currently Loading? - {(AssetManager.Available ? AssetManager.Instance.BundlesLoading() : 0)}");

    void OnLevelButtonClicked()
    {
        // In the log, dialogue stands for every busy state other than a renovation.
        if (IsBusy)
            Log.Info($"[RoomUI] Ignoring level button — {(isRenovating ? "renovation in progress" : "dialogue is active")}");
        else if (!TryOfferCompletion(onLater: LoadCurrentLevel))
            LoadCurrentLevel();
    }

    IEnumerator ShowPreGameBoostersThenLoadLevel(int level)
    {
        // Read before the transaction below opens the level, so that a cancel can tell a level
        // opened here from one that was open before.
        var (wasOpen, takesLife, lives) = (StoryLevel.IsOpen(level), StoryLevel.CostsLife(level), LifeManager.Instance);

        // The life and the open mark change in one transaction, because they belong together: the
        // mark is what a later start checks.
        SaveTransaction.Run(() =>
        {
            if (takesLife && lives.UseLife())
                Log.Info($"[RoomUI] Used 1 life to start level {level}. Lives remaining: {lives.Lives}");
            StoryLevel.Open(level);
        });

        var popup = PreGameLevelPopupRegistry.TryResolve(out var registered) ? registered : new PreGameBoosterPopup(CurrentRoom);
        popup.Show(level);
        yield return Wait.Until(() => !popup.IsShowing);
        if (!popup.WasCanceled)
        {
            LoadLevel(level);
        }
        else if (!wasOpen)
        {
            // Undoes both steps: from 3 lives the start leaves 2, and the cancel returns to 3. A
            // level that cost nothing gets 0 back, and one that was open beforehand skips this and
            // stays open.
            SaveTransaction.Run(() =>
            {
                StoryLevel.Close();
                lives.AddLives(takesLife ? 1 : 0);
            });
            Log.Info($"[RoomUI] Pre-game popup canceled - refunded life. Lives: {lives.Lives}");
        }
    }

    void LoadLevel(int level)
    {
        // Set before the listeners run, so that they find the screen busy; TrySkipRoom also
        // returns it to tell that a level is loading.
        isLeaving = true;
        // Needed for the shortcuts, which come here without the booster step. It takes no life.
        StoryLevel.Open(level);
        OnPlayLevelRequested.Raise(level);
        GameServices.SceneLoader?.LoadGameScene(level);
    }
}
