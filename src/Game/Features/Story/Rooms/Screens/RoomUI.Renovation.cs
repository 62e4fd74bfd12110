/*
 * Pays for the open task of the current room and plays its completion. RenovateNextTask and
 * OnLevelComplete only ask the room manager to finish the task; the playback hangs on
 * OnTaskMarkedComplete, which leads to HandleTaskMarkedComplete and its coroutine. That coroutine
 * animates the change, then moves on from a finished room or plays the episode bound to the task.
 * It holds isRenovating throughout, which makes IsBusy true and so turns away further purchases.
 */
using System.Collections;
using Kestrane.Game.Core.Records.Analytics.Story;
using Kestrane.Game.Features.Story.Playback.Cast;
using Kestrane.Game.Features.Story.Rooms.Popups;
using Kestrane.Game.Features.Story.Rooms.Scenery;

namespace Kestrane.Game.Features.Story.Rooms.Screens;

/// <content>Paying for a task, and watching it being done.</content>
sealed partial class RoomUI
{
    const double RenovationDuration = 1.5;

    /// <summary>
    /// Besides blocking new purchases, it holds back the task buttons and makes GoHome refuse,
    /// unless the loading spinner is up.
    /// </summary>
    bool isRenovating;

    /// <summary>
    /// True when the task was bought. With no open task left the answer is that of
    /// TriggerAutoAdvance; it is false when busy, without a room or short of stars.
    /// </summary>
    public bool RenovateNextTask()
    {
        if (IsBusy || CurrentRoom is not { } room)
            return false;
        if (CurrentTask is not { } task)
            return TriggerAutoAdvance();
        if (Rooms.BuyTask(room, task))
            return true;
        Log.Info($"[RoomUI] Cannot afford task: {task.description} (cost: {task.starCost}, have: {StarManager.Instance.Stars})");
        GameAnalyticsHelper.SendRenovatePinch(task.starCost);
        // Continuing leads to the next level, where stars are earned; the progress popup may lie
        // open beneath and has to go first.
        new NotEnoughStarsPopup(onContinue: () =>
        {
            Find.First<AreaProgressPopup>()?.CloseWindow();
            LoadCurrentLevel();
        }).Open();
        return false;
    }

    /// <summary>Finishes the next task without spending, if the stars of a single level cover it.</summary>
    public void OnLevelComplete(int starsEarned)
    {
        // Measured against the stars of this level, not the balance: a task costing 3 is finished
        // by 3 earned stars but not by 2, however many the player has saved.
        if (!IsBusy && CurrentTask is { } task && task.starCost <= starsEarned)
            Rooms.CompleteTask(task.taskId, starsEarned);
    }

    // Ends at once if the episode cannot start.
    static IEnumerator PlayEpisodeAndWait(string episodeId)
    {
        Story.PlayEpisode(episodeId);
        yield return Wait.Until(() => !Story.IsEpisodePlaying);
    }

    /// <summary>
    /// A task of another room has nothing to animate here and is ignored. One that arrives during a
    /// running renovation gets no flow of its own.
    /// </summary>
    void HandleTaskMarkedComplete(string roomId, string taskId)
    {
        Log.Info($"[RoomUI] HandleTaskMarkedComplete: {roomId}/{taskId}");
        if (isRenovating)
            Log.Warning($"[RoomUI] Already renovating, skipping completion flow for {roomId}/{taskId}");
        else if (roomId == CurrentRoomId && Rooms.GetTaskData(roomId, taskId) is { } task)
            this.Run(HandleTaskCompletionFlow(CurrentRoom!, task));
    }

    /// <summary>
    /// The finished room is checked first, so the last task leads to the next room and its mid-room
    /// episode is not asked for.
    /// </summary>
    IEnumerator HandleTaskCompletionFlow(RoomData room, TaskData task)
    {
        isRenovating = true;
        Cast?.HideTaskButtons();
        yield return PlayRenovationAnimationVisual(room, [task]);
        if (Rooms.IsRoomComplete(room.roomId))
        {
            yield return AdmireRoom();
            TriggerAutoAdvance();
        }
        else if (Story.ShouldTriggerOnTaskComplete(room.roomId, task.order, out var episode))
        {
            Log.Info($"[RoomUI] Triggering mid-room episode '{episode}' after task completion");
            yield return Wait.Seconds(0.5);
            yield return PlayEpisodeAndWait(episode);
        }
        // Only now can EnsureRoomControlsVisibleWhenStoryIdle bring back the task buttons hidden
        // at the start.
        isRenovating = false;
    }

    /// <summary>
    /// The task is already marked complete, so the room's current picture is the renovated one
    /// while the screen still shows the old. The list must not be empty, as the warning reads its
    /// last entry.
    /// </summary>
    IEnumerator PlayRenovationAnimationVisual(RoomData room, List<TaskData> tasks)
    {
        Cast?.PlayAnimation(CharacterSpriteController.Heroine, "clapping");
        bottomBar.AnimateAreaProgress(room, RenovationDuration);
        if (room.LoadCurrentPicture() is { } renovated)
        {
            RenovationEffect.Play(picture.Effects, tasks, paidFrom: topBar.Stars.Icon.Node, RenovationDuration);
            yield return picture.CrossFade(renovated, RenovationDuration);
        }
        else
        {
            Log.Warning($"[RoomUI] Renovation sprite not found: {tasks[^1].roomSprite}");
        }
        // Runs with or without a picture to fade to, since the bar and the task button must move
        // on to the next open task.
        SetRoom(room);
    }
}
