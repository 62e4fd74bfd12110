/*
 * Takes the player from a room's last task into the next room. A completion plays the final
 * episode, pays the area's reward, unlocks the next room and slides over to it; where there is no
 * next room, it stores that fact and celebrates instead. All these sequences start through Begin,
 * which lets one run at a time and brings the controls back afterwards. What an earlier run left
 * undone is found again from stored progress by HandleStuckInCompletedRoom.
 */
using System.Collections;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Features.Story.Rooms.Popups;
using Kestrane.Game.Features.Story.Shell.Tutorial;

namespace Kestrane.Game.Features.Story.Rooms.Screens;

/// <content>Finishing a room: its last episode, its reward, and the way into the next one.</content>
sealed partial class RoomUI
{
    const string COMPLETED_ROOM_NO_NEXT_KEY = "completed_room_no_next";
    const double SecondsToAdmire = 2;

    bool isCompleting;

    static string CompletedRoomWithNoNext
    {
        get => QVPrefs.GetString(COMPLETED_ROOM_NO_NEXT_KEY);
        set => QVPrefs.SetString(COMPLETED_ROOM_NO_NEXT_KEY, value);
    }

    /// <summary>
    /// The stored id is not enough by itself: if the room has an open task again, it no longer
    /// counts as completed.
    /// </summary>
    public bool IsCurrentRoomCompletedWithNoNext() => CompletedRoomWithNoNext == CurrentRoomId && CurrentTask is null;

    /// <summary>Buys all that is left of the room and finishes it. False when the stars are short.</summary>
    public bool OnCompleteRoomConfirmed()
    {
        if (IsBusy || CurrentRoom is not { } room)
            return false;
        Log.Info($"[RoomUI] Room completion confirmed for {room.roomId}");
        // Taken before the purchase, since the bought tasks are no longer open afterwards and the
        // renovation needs to know them.
        var tasks = RoomManager.GetOpenTasks(room);
        return Rooms.BulkCompleteRoom(room) && Begin(RenovateAndFinish(room, tasks));
    }

    bool TriggerAutoAdvance() =>
        CurrentRoom is { } room && !IsCurrentRoomCompletedWithNoNext() && Begin(RunRoomCompletionSequence(room));

    // At most one of the sequences below runs at a time.
    bool Begin(IEnumerator sequence)
    {
        // A refused sequence has no effect, because the body of an iterator does not run before
        // its first step.
        if (isCompleting)
            return false;
        isCompleting = true;
        Cast?.HideTaskButtons();
        this.Run(Steps());
        return true;

        IEnumerator Steps()
        {
            // The flag stays set until the whole sequence is through, and is cleared before
            // UpdateUI so that the refresh sees the room as no longer completing.
            yield return this.Run(sequence);
            isCompleting = false;
            UpdateUI();
            EnsureRoomControlsVisibleWhenStoryIdle();
        }
    }

    IEnumerator RenovateAndFinish(RoomData room, List<TaskData> tasks)
    {
        yield return PlayRenovationAnimationVisual(room, tasks);
        yield return AdmireRoom();
        yield return RunRoomCompletionSequence(room);
    }

    // The finished room gets a moment of its own before anything covers it.
    IEnumerator AdmireRoom()
    {
        Sound.Play("Fanfare");
        Node.Confetti();
        yield return Wait.Seconds(SecondsToAdmire);
    }

    IEnumerator RunRoomCompletionSequence(RoomData room)
    {
        Log.Info($"[RoomUI] RunRoomCompletionSequence started for {room.roomId}");
        if (Story.ShouldTriggerOnTaskComplete(room.roomId, room.FinalTaskOrder, out var episode))
        {
            Log.Info($"[RoomUI] Playing final episode '{episode}'");
            yield return PlayEpisodeAndWait(episode);
        }
        Story.ClearDarkOverlay();
        Story.MarkAllRoomEpisodesAsSeen(room.roomId);
        if (RoomManager.GetNextRoom(room.roomId) is { } next)
        {
            // The reward comes before the unlocking and the move, while the finished room is still
            // on show.
            yield return AreaRewards.ShowAreaRewards(room);
            RoomManager.SetRoomStateUnlocked(next);
            yield return TransitionToRoom(next);
        }
        else
        {
            yield return ShowMoreComingSoonAndRefresh(room);
        }
        Log.Info($"[RoomUI] RunRoomCompletionSequence completed for {room.roomId}");
    }

    static IEnumerator ShowMoreComingSoonAndRefresh(RoomData room)
    {
        // Stored before the celebration, so that it holds even if the game is closed while the
        // overlay is open.
        CompletedRoomWithNoNext = room.roomId;
        Log.Info($"[RoomUI] Marked room '{room.roomId}' as completed with no next room (persisted)");
        yield return Celebrate(room, note: "More rooms coming soon...");
    }

    static IEnumerator Celebrate(RoomData room, string note = "")
    {
        // A paid reward marks the room as celebrated, so a sequence that runs again for the same
        // room shows no second overlay.
        if (AreaRewards.IsPaid(room))
            yield break;
        yield return new RoomCompleteOverlay(room, note).Open();
        yield return AreaRewards.ShowAreaRewards(room);
    }

    IEnumerator TransitionToRoom(string roomId)
    {
        Log.Info($"[RoomUI] Transitioning from {CurrentRoomId} to {roomId}");
        yield return LoadRoom(roomId);
        // Checked before Hide, so that without its pack the player stays in the old room with
        // nothing taken away.
        if (Rooms.GetRoomData(roomId) is not { } room)
        {
            ReportMissingRoom($"[RoomUI] Content pack for '{roomId}' unavailable; staying on '{CurrentRoomId}'");
            yield break;
        }
        Hide();
        yield return Wait.Seconds(0.3);
        // The old cast slides out with its picture and is cleared once out of sight. Without a
        // picture the slide is skipped, and SetRoom below does the switch.
        if (room.LoadCurrentPicture() is { } next)
            yield return picture.SlideTo(next, onOutOfSight: () => Cast?.ClearAllCharacters(instant: true));
        else
            Log.Warning("[RoomUI] Cannot animate transition, falling back to instant switch");
        (CompletedRoomWithNoNext, owesChapterBanner) = ("", true);
        SetRoom(room);
    }

    // An episode that was not part of a completion, or a tester, has opened a room.
    void HandleRoomUnlocked(string roomId)
    {
        // News of the room already on show is ignored. During a running sequence Begin refuses, so
        // no second transition starts.
        if (CurrentRoom is { } room && roomId != room.roomId && !Begin(ShowRoomCompleteAndTransition(room, roomId)))
            Log.Info($"[RoomUI] HandleRoomUnlocked({roomId}) ignored — completion sequence in progress");
    }

    IEnumerator ShowRoomCompleteAndTransition(RoomData left, string newRoomId)
    {
        Story.ClearDarkOverlay();
        if (Rooms.IsRoomComplete(left.roomId))
            yield return Celebrate(left);
        yield return TransitionToRoom(newRoomId);
    }

    // Once after each entry.
    void TryShowCompleteRoomPopup()
    {
        if (CurrentRoom is { } room && TutorialProgress.HasPlayedFirstGame() && !HandleStuckInCompletedRoom(room))
            PopupQueue.Add(PopupTurn.Offer, () => TryOfferCompletion());
    }

    // Catches up with whatever the end of an earlier run, or a missing pack, has cut short. False when nothing was.
    bool HandleStuckInCompletedRoom(RoomData room)
    {
        // Looks through the rooms before this one, in order, for the first that is complete but
        // unpaid. With a, b, c and the player in c, it checks a and b; rooms without data are
        // passed over.
        var unpaid = RoomManager.GetRoomOrderByChapter().TakeWhile(id => id != room.roomId).Select(Rooms.GetRoomData)
            .FirstOrDefault(left => left is not null && Rooms.IsRoomComplete(left.roomId) && !AreaRewards.IsPaid(left));
        if (unpaid is not null)
            return Begin(AreaRewards.ShowAreaRewards(unpaid));
        var expected = RoomManager.GetCurrentRoomFromProgress();
        // In the right room there is something to catch up with just when no task is left.
        // Otherwise the result is false, and the caller goes on to queue the offer.
        if (expected == room.roomId)
            return CurrentTask is null && Begin(RunRoomCompletionSequence(room));
        Log.Info($"[RoomUI] FAILSAFE: Player is in '{room.roomId}' but should be in '{expected}'. Redirecting.");
        // Without data for the expected room the player stays here, and false lets the offer be
        // queued.
        return Rooms.GetRoomData(expected) is not null && Begin(TransitionToRoom(expected));
    }

    bool TryOfferCompletion(Action? onLater = null) =>
        CurrentRoom is { } room && TutorialProgress.HasPlayedFirstGame()
            && CompleteRoomPopup.TryShow(room, OnCompleteRoomConfirmed, onLater);
}
