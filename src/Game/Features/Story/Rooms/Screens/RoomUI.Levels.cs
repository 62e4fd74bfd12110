using System.Collections;
using Kestrane.Game.Core.Analytics.Story;
using Kestrane.Game.Core.Bundles;
using Kestrane.Game.Core.Levels;
using Kestrane.Game.Core.Lives;
using Kestrane.Game.Core.Providers;
using Kestrane.Game.Features.Story.Shell.Levels;
using Kestrane.Game.Features.Story.Shell.Screens;

namespace Kestrane.Game.Features.Story.Rooms.Screens;

/// <content>Starting a word level, for one life.</content>
sealed partial class RoomUI
{
    bool isStartingLevel;

    static int CurrentLevel => GameServices.LevelProgress?.CurrentLevel ?? 1;

    /// <summary>Takes a life, asks for boosters and opens the level; without a life it offers some.</summary>
    public void LoadCurrentLevel()
    {
        if (isStartingLevel || IsBusy)
            return;
        if (!LevelManager.LevelExists(CurrentLevel))
        {
            FirebaseLog.Error($"Level Still Loading {CurrentLevel} - Offline? {!NetworkInfo.InternetReachable()} "
                + $"- Network Error (if any): {NetworkInfo.GetErrorCode()} - Bundles Ready? {AssetManager.AssetBundlesReady()}");
            LevelDownloadManager.Instance.ShowDownloadRequiredDialog();
        }
        else if (StoryLevel.IsOpen(CurrentLevel) || LifeManager.Instance.HasLives)
        {
            this.Run(ShowPreGameBoostersThenLoadLevel(CurrentLevel));
        }
        else
        {
            GameAnalyticsHelper.SendStartGamePinch();
            new NoLivesPopup().Open();
        }
    }

    void OnLevelButtonClicked()
    {
        if (!IsBusy && !TryOfferCompletion(onLater: LoadCurrentLevel))
            LoadCurrentLevel();
    }

    IEnumerator ShowPreGameBoostersThenLoadLevel(int level)
    {
        isStartingLevel = true;
        var (wasOpen, lives) = (StoryLevel.IsOpen(level), LifeManager.Instance);
        var takesLife = !wasOpen && !lives.UnlimitedLives;

        // Both in the same save: a life that is gone has always opened its level.
        if (takesLife)
            lives.UseLife();
        StoryLevel.Open(level);

        var popup = PreGameLevelPopupRegistry.Resolve() ?? new PreGameBoosterPopup(CurrentRoom);
        popup.Show(level);
        yield return Wait.Until(() => !popup.IsShowing);
        isStartingLevel = false;
        if (!popup.WasCanceled)
        {
            LoadLevel(level);
        }
        else if (!wasOpen)
        {
            StoryLevel.Close();
            lives.AddLives(takesLife ? 1 : 0);
        }
    }

    void LoadLevel(int level)
    {
        isLeaving = true;
        StoryLevel.Open(level);
        GameServices.SceneLoader?.LoadGameScene(level);
    }
}
