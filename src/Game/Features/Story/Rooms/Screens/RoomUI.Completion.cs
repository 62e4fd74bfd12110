using System.Collections;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Features.Story.Rooms.Popups;
using Kestrane.Game.Features.Story.Shell;

namespace Kestrane.Game.Features.Story.Rooms.Screens;

/// <content>Finishing a room: its last episode, its reward, and the way into the next one.</content>
sealed partial class RoomUI
{
    const string COMPLETED_ROOM_NO_NEXT_KEY = "completed_room_no_next";

    bool isCompleting;

    static string CompletedRoomWithNoNext
    {
        get => QVPrefs.GetString(COMPLETED_ROOM_NO_NEXT_KEY);
        set => QVPrefs.SetString(COMPLETED_ROOM_NO_NEXT_KEY, value);
    }

    public bool IsCurrentRoomCompletedWithNoNext() => CompletedRoomWithNoNext == CurrentRoomId && CurrentTask is null;

    /// <summary>Buys all that is left of the room and finishes it. False when the stars are short.</summary>
    public bool CompleteRoom() =>
        !IsBusy && CurrentRoom is { } room && Rooms.BulkCompleteRoom(room) && Begin(RenovateAndFinish(room));

    bool TriggerAutoAdvance() => CurrentRoom is { } room && !IsCurrentRoomCompletedWithNoNext() && Begin(FinishRoom(room));

    // At most one of the sequences below runs at a time.
    bool Begin(IEnumerator sequence)
    {
        if (isCompleting)
            return false;
        isCompleting = true;
        Cast?.HideTaskButtons();
        this.Run(Steps());
        return true;

        IEnumerator Steps()
        {
            yield return this.Run(sequence);
            isCompleting = false;
            Recover();
        }
    }

    IEnumerator RenovateAndFinish(RoomData room)
    {
        yield return PlayRenovation(room);
        yield return FinishRoom(room);
    }

    IEnumerator FinishRoom(RoomData room)
    {
        if (Story.ShouldTriggerOnTaskComplete(room.roomId, room.FinalTaskOrder, out var episode))
        {
            yield return Wait.Seconds(0.5);
            yield return PlayEpisodeAndWait(episode);
        }
        Story.ClearDarkOverlay();
        Story.MarkAllRoomEpisodesAsSeen(room.roomId);
        if (RoomManager.GetNextRoom(room.roomId) is { } next)
        {
            yield return AreaRewards.Show(room);
            RoomManager.SetRoomStateUnlocked(next);
            yield return TransitionToRoom(next);
            yield break;
        }
        CompletedRoomWithNoNext = room.roomId;
        yield return Celebrate(room, note: "More rooms coming soon...");
    }

    static IEnumerator Celebrate(RoomData room, string note = "")
    {
        if (AreaRewards.IsPaid(room))
            yield break;
        yield return new RoomCompleteOverlay(room, note).Open();
        yield return AreaRewards.Show(room);
    }

    IEnumerator TransitionToRoom(string roomId)
    {
        yield return LoadRoom(roomId);
        if (Rooms.GetRoomData(roomId) is not { } room)
        {
            ReportMissingRoom(roomId);
            yield break;
        }
        HideControls();
        yield return Wait.Seconds(0.3);
        if (room.LoadCurrentPicture() is { } next)
            yield return picture.SlideTo(next, onOutOfSight: () => Cast?.ClearAllCharacters());
        (CompletedRoomWithNoNext, owesChapterBanner) = ("", true);
        SetRoom(room);
    }

    // An episode that was not part of a completion, or a tester, has opened a room.
    void HandleRoomUnlocked(string roomId)
    {
        if (CurrentRoom is { } room && roomId != room.roomId)
            Begin(Leave(room));

        IEnumerator Leave(RoomData left)
        {
            Story.ClearDarkOverlay();
            if (Rooms.IsRoomComplete(left.roomId))
                yield return Celebrate(left);
            yield return TransitionToRoom(roomId);
        }
    }

    // Once after each entry: catches up with whatever the end of an earlier run, or a missing pack, has cut short.
    void CheckProgress()
    {
        if (CurrentRoom is not { } room || !TutorialProgress.HasPlayedFirstGame())
            return;
        var unpaid = RoomManager.GetRoomOrderByChapter().TakeWhile(id => id != room.roomId).Select(Rooms.GetRoomData)
            .FirstOrDefault(left => left is not null && Rooms.IsRoomComplete(left.roomId) && !AreaRewards.IsPaid(left));
        var expected = RoomManager.GetCurrentRoomFromProgress();
        if (unpaid is not null)
            Begin(AreaRewards.Show(unpaid));
        else if (expected != room.roomId && Rooms.GetRoomData(expected) is not null)
            Begin(TransitionToRoom(expected));
        else if (expected == room.roomId && CurrentTask is null)
            Begin(FinishRoom(room));
        else
            PopupQueue.Add(PopupTurn.Offer, () => TryOfferCompletion());
    }

    bool TryOfferCompletion(Action? onLater = null) =>
        CurrentRoom is { } room && TutorialProgress.HasPlayedFirstGame()
            && CompleteRoomPopup.TryShow(room, CompleteRoom, onLater);
}
