using System.Collections;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Providers;
using Kestrane.Game.Features.Story.Shell;
using Kestrane.Game.Features.Story.Shell.Levels;
using Kestrane.Game.Features.Story.Shell.Screens;
using Kestrane.Game.Features.Story.Shell.Tutorial;

namespace Kestrane.Game.Features.Story.Rooms.Screens;

/// <content>Coming into the story, and collecting what a word level has earned.</content>
sealed partial class RoomUI
{
    const string ResumeGameKey = "resumeGame";

    public void ShowStarReward(int count) =>
        events.Deliver(GameServices.HintUndoBalance.StarIcon, topBar.Stars.Icon.Node, count, delay: 0.2, "Star", () =>
            topBar.Stars.Change(StarManager.Instance.Stars));

    public void ShowKeyReward(int count) => events.Deliver(Earning.Keys, count, delay: 0.5);

    public void ShowJigsawPointsReward(int points) => events.Deliver(Earning.JigsawPoints, points, delay: 0.8);

    public void ShowVialSortPointsReward(int points) => events.Deliver(Earning.VialSortPoints, points, delay: 1.2);

    public void ShowPickReward(int picks) => events.Deliver(Earning.Picks, picks, delay: 1.5);

    IEnumerator CheckReturnFromGame()
    {
        var earned = CollectEarnings();
        var roomId = RoomManager.GetCurrentRoomFromProgress();
        // An opening episode may begin elsewhere; the room must not flash up before it.
        if (Rooms.GetRoomData(roomId) is { } room && !Story.ShouldTriggerOnRoomEnter(roomId, out _))
            SetRoom(room);
        yield return LoadReachedRooms();
        yield return Wait.Seconds(0.3);
        if (TrySkipRoom(isReturning: earned is not null))
            yield break;

        hasEntered = true;
        EnsureRoomControlsVisibleWhenStoryIdle();
        Feature.TellAll(feature => feature.OnEntriesShown());
        if (earned is not null)
            PopupQueue.Add(PopupTurn.Delivery, () => SpawnDeferredFlyingRewards(earned));
        if (earned?.Stars > 0 && IsShowing)
            confetti.PlayWinEffect();

        yield return TryShowNoAdsPopupDelayed();
    }

    // The earnings are credited already; the flight only shows them.
    void SpawnDeferredFlyingRewards(LevelEarnings earned)
    {
        ShowStarReward(earned.Stars);
        ShowKeyReward(earned.Keys);
        ShowJigsawPointsReward(earned.JigsawPoints);
        ShowVialSortPointsReward(earned.VialSortPoints);
        ShowPickReward(earned.Picks);
    }

    IEnumerator TryShowNoAdsPopupDelayed()
    {
        yield return Wait.Seconds(1.5);
        PopupQueue.Add(PopupTurn.Offer, NoAdsPopup.TryShowAfterInterstitial);
        yield return Wait.Seconds(0.5);
        yield return Wait.Until(() => IsCalm);
        TryShowCompleteRoomPopup();
    }

    // Null unless the player comes from a level. The stars are theirs at once; the counter waits for those that fly.
    LevelEarnings? CollectEarnings()
    {
        if (!StoryModeSceneLoader.IsReturningFromGame())
            return null;
        var earned = new LevelEarnings(0, 0, 0, 0, 0);
        SaveTransaction.Run(() =>
        {
            // Those of a level that an earlier version has won are still to be paid.
            var owed = StoryModeSceneLoader.CollectStarsEarned();
            StarManager.Instance.AddStars(owed);
            earned = new(
                owed + SceneDataKeys.Collect(SceneDataKeys.STARS_TO_SHOW_KEY),
                SceneDataKeys.CollectKeysEarned(),
                SceneDataKeys.CollectJigsawPointsEarned(),
                StoryModeSceneLoader.CollectVialSortPointsEarned(),
                StoryModeSceneLoader.CollectPicksEarned());
        });
        Log.Info($"[RoomUI] Returning from game with {earned.Stars} stars");
        topBar.Stars.Show(Math.Max(0, StarManager.Instance.Stars - earned.Stars));
        return earned;
    }

    // An unfinished level, or the very first one, may begin without the room and without a life.
    bool TrySkipRoom(bool isReturning)
    {
        var isQuickStart = !isReturning && StoryModeConfig.QuickStartFirstLevel && !TutorialProgress.HasPlayedFirstGame()
            && GetCurrentLevel() == 1 && !LevelProgressManager.Instance.IsLevelCompleted(1);
        if (GameServices.MidGameSave is { HasSavedGame: true } save)
        {
            Log.Info($"[RoomUI] Mid-game save detected for level {save.LevelNumber}, auto-resuming");
            QVPrefs.SetInt(ResumeGameKey, 1);
            LoadLevel(save.LevelNumber);
        }
        else if (isQuickStart)
        {
            Log.Info("[RoomUI] QuickStartFirstLevel — skipping home, loading Level 1 directly");
            TutorialProgress.MarkPlayedFirstGame();
            LoadLevel(1);
        }
        return isLeaving;
    }
}
