using System.Collections;
using Kestrane.Game.Core.Providers;
using Kestrane.Game.Features.Story.Playback.Packs;

namespace Kestrane.Game.Features.Story.Rooms.Screens;

/// <content>Showing a room, and waiting for one whose pack is not there.</content>
sealed partial class RoomUI
{
    const double SecondsToPoll = 30;

    bool isWaitingForRoom;
    bool owesChapterBanner;

    /// <summary>Shows a room with its controls, or plays the episode that opens it.</summary>
    public void ShowRoom(string roomId)
    {
        if (Rooms.GetRoomData(roomId) is not { } room)
        {
            if (!isWaitingForRoom)
                this.Run(WaitForRoomBundleAndShow(roomId));
            return;
        }
        SetRoom(room);
        if (Story.ShouldTriggerOnRoomEnter(roomId, out var episode))
            Story.PlayEpisode(episode);

        // An episode that cannot start counts as ended.
        if (!Story.IsEpisodePlaying)
            ShowControls();
    }

    public void ShowRoomBackgroundOnly(string roomId)
    {
        HideControls();
        if (Rooms.GetRoomData(roomId) is { } room)
            SetRoom(room);
    }

    void SetRoom(RoomData room)
    {
        if (room.roomId != CurrentRoomId)
            GameServices.OnDemandPacks?.OnStoryRoomEntered(room.roomId);
        CurrentRoom = room;
        if (room.LoadCurrentPicture() is { } current)
            picture.Show(current, next: room.LoadPicture(CurrentTask?.roomSprite));
        else
            Log.Error($"[RoomUI] Background sprite NOT FOUND: {room.GetCurrentSprite(RoomManager.IsTaskCompleted)}");
        UpdateUI();
    }

    void UpdateUI()
    {
        if (CurrentRoom is { } room)
            bottomBar.Refresh(room, CurrentLevel);
        Cast?.RefreshTaskButton();
    }

    void ShowControls()
    {
        if (IsShowing)
            return;
        IsShowing = controls.BlocksTouches = true;
        controls.FadeTo(1, FadeInDuration).Named("controls");
        topBar.Show(FadeInDuration);
        bottomBar.Enter(delay: FadeInDuration);
        Cast?.LoadPersistedCharacters();
        ShowTaskButton();
        if (owesChapterBanner)
            ChapterBanner.Show(controls.Node, CurrentRoom!);
        owesChapterBanner = false;
    }

    void HideControls()
    {
        IsShowing = controls.BlocksTouches = false;
        controls.FadeTo(0, 0.2).Named("controls");
        topBar.Hide(0.3);
        Cast?.HideTaskButtons();
    }

    void ShowTaskButton()
    {
        Cast?.UseRoomContainer();
        Cast?.RefreshPlayButtons();
        Cast?.RefreshRoomSafePositions();
        if (!isRenovating)
            Cast?.ShowTaskButtons();
    }

    // One attempt, one room to fall back on, and then the player decides.
    IEnumerator WaitForRoomBundleAndShow(string roomId)
    {
        isWaitingForRoom = true;
        HideControls();
        yield return LoadRoom(roomId);
        string?[] candidates =
            [roomId, RoomManager.GetCurrentRoomFromProgress(), LastRoomBefore(roomId), RoomManager.DefaultRoom];
        var found = candidates.OfType<string>().FirstOrDefault(id => Rooms.GetRoomData(id) is not null);
        if (found is null)
        {
            Log.Error($"[RoomUI] Neither '{roomId}' nor another room can be loaded");
            NativeDialog.OpenDialog(
                "Failed to download data", "Please ensure you're connected to the internet", "Retry", "Home",
                () => isWaitingForRoom = false, GoHome);
            yield break;
        }
        if (found != roomId)
            ReportMissingRoom(roomId);
        isWaitingForRoom = false;
        ShowRoom(found);
    }

    static string? LastRoomBefore(string roomId) =>
        RoomManager.GetRoomOrderByChapter().TakeWhile(id => id != roomId).LastOrDefault(id => Rooms.GetRoomData(id) is not null);

    static void ReportMissingRoom(string roomId)
    {
        Log.Warning($"[RoomUI] Content pack for '{roomId}' unavailable");
        ToastController.Send("The next room is not ready yet. Please try again later.", 3);
    }

    // Ends when the room can be read, or there is no hope of it.
    static IEnumerator LoadRoom(string roomId)
    {
        if (Rooms.GetRoomData(roomId) is not null)
            yield break;
        StoryLoadingSpinner.Show();
        if (GameServices.OnDemandPacks is { } packs)
        {
            var hasAnswered = false;
            packs.EnsureRoomPackLoaded(roomId, _ => hasAnswered = true);
            yield return Wait.Until(() => hasAnswered);
        }
        else
        {
            for (var waited = 0.0; waited < SecondsToPoll && Rooms.GetRoomData(roomId) is null; waited += 0.5)
                yield return Wait.Seconds(0.5);
        }
        StoryLoadingSpinner.Hide();
    }
}
