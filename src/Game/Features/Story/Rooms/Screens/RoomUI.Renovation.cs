using System.Collections;
using Kestrane.Game.Core.Analytics.Story;
using Kestrane.Game.Features.Story.Playback.Cast;
using Kestrane.Game.Features.Story.Rooms.Popups;

namespace Kestrane.Game.Features.Story.Rooms.Screens;

/// <content>Paying for a task, and watching it being done.</content>
sealed partial class RoomUI
{
    const double RenovationDuration = 1.5;

    bool isRenovating;

    public bool RenovateNextTask()
    {
        if (IsBusy || CurrentRoom is not { } room)
            return false;
        if (CurrentTask is not { } task)
            return TriggerAutoAdvance();
        if (Rooms.BuyTask(room, task))
            return true;
        GameAnalyticsHelper.SendRenovatePinch(task.starCost);
        new NotEnoughStarsPopup(onContinue: () =>
        {
            Find.First<AreaProgressPopup>()?.CloseWindow();
            LoadCurrentLevel();
        }).Open();
        return false;
    }

    // Ends at once if the episode cannot start.
    static IEnumerator PlayEpisodeAndWait(string episodeId)
    {
        Story.PlayEpisode(episodeId);
        yield return Wait.Until(() => !Story.IsEpisodePlaying);
    }

    void HandleTaskMarkedComplete(string roomId, string taskId)
    {
        if (!isRenovating && roomId == CurrentRoomId && Rooms.GetTaskData(roomId, taskId) is { } task)
            this.Run(Renovate(CurrentRoom!, task));
    }

    IEnumerator Renovate(RoomData room, TaskData task)
    {
        isRenovating = true;
        Cast?.HideTaskButtons();
        yield return PlayRenovation(room);
        if (Rooms.IsRoomComplete(room.roomId))
        {
            TriggerAutoAdvance();
        }
        else if (Story.ShouldTriggerOnTaskComplete(room.roomId, task.order, out var episode))
        {
            yield return Wait.Seconds(0.5);
            yield return PlayEpisodeAndWait(episode);
        }
        isRenovating = false;
    }

    IEnumerator PlayRenovation(RoomData room)
    {
        Cast?.PlayAnimation(CharacterSpriteController.Heroine, "clapping");
        bottomBar.AnimateProgress(room, RenovationDuration);
        if (room.LoadCurrentPicture() is { } renovated)
            yield return picture.CrossFade(renovated, RenovationDuration);
        SetRoom(room);
    }
}
