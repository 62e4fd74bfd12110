using System.Collections;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Providers;
using Kestrane.Game.Features.Story.Shell;
using Kestrane.Game.Features.Story.Shell.Levels;
using Kestrane.Game.Features.Story.Shell.Screens;

namespace Kestrane.Game.Features.Story.Rooms.Screens;

/// <content>Coming into the story, and collecting what a word level has earned.</content>
sealed partial class RoomUI
{
    IEnumerator Enter()
    {
        var earned = CollectEarnings();
        if (Rooms.GetRoomData(RoomManager.GetCurrentRoomFromProgress()) is { } room)
            SetRoom(room);
        yield return Wait.Seconds(0.3);
        if (TrySkipRoom(isReturning: earned is not null))
            yield break;

        hasEntered = true;
        if (earned is null && Story.GetNextTriggeredEpisode(RoomManager.IsTaskCompleted) is { } episode)
            Story.PlayEpisode(episode);
        Recover();
        Feature.TellAll(feature => feature.OnRoomShown());
        if (earned is not null)
            events.Deliver(earned, topBar.Stars, isReady: () => IsCalm && PopupQueue.IsEmpty);
        if (earned?.Stars >= StoryLevel.StarsFor(helpUses: 0))
            confetti.PlayWinEffect();

        yield return Wait.Seconds(1.5);
        PopupQueue.Add(PopupTurn.Offer, NoAdsPopup.TryShowAfterInterstitial);
        yield return Wait.Seconds(0.5);
        yield return Wait.Until(() => IsCalm);
        CheckProgress();
    }

    // Null unless the player comes from a level. The stars are theirs at once; the counter waits for those that fly.
    LevelEarnings? CollectEarnings()
    {
        if (!StoryModeSceneLoader.IsReturningFromGame())
            return null;
        var (before, earned) = (StarManager.Instance.Stars, new LevelEarnings(0, []));
        SaveTransaction.Run(() =>
        {
            earned = new(
                StoryModeSceneLoader.CollectStarsEarned(),
                SceneDataKeys.Earnings.ToDictionary(earning => earning.Key, earning => SceneDataKeys.Collect(earning.Value)));
            StarManager.Instance.AddStars(earned.Stars);
        });
        topBar.Stars.Show(before);
        return earned;
    }

    // An unfinished level, or the very first one, may begin without the room and without a life.
    bool TrySkipRoom(bool isReturning)
    {
        var isQuickStart = !isReturning && StoryModeConfig.QuickStartFirstLevel && !TutorialProgress.HasPlayedFirstGame()
            && CurrentLevel == 1 && !LevelProgressManager.Instance.IsLevelCompleted(1);
        if (GameServices.MidGameSave is { HasSavedGame: true } save)
        {
            LoadLevel(save.LevelNumber);
        }
        else if (isQuickStart)
        {
            TutorialProgress.MarkPlayedFirstGame();
            LoadLevel(1);
        }
        return isLeaving;
    }
}
