using System.Collections;
using Kestrane.Game.Core.Player.Providers;
using Kestrane.Game.Features.Story.Playback.Packs;

namespace Kestrane.Game.Features.Story.Rooms.Screens;

/// <content>Showing a room, and waiting for one whose pack is not there.</content>
sealed partial class RoomUI
{
    const double SecondsToPoll = 30;
    const double FadeOutDuration = 0.3;

    bool isWaitingForRoom;
    bool owesChapterBanner;

    /// <summary>Shows a room with its controls, or plays the episode that opens it.</summary>
    public void ShowRoom(string roomId)
    {
        if (Rooms.GetRoomData(roomId) is not { } room)
        {
            ShowAnotherRoom(roomId);
            return;
        }
        var episode = Story.GetNextTriggeredEpisode(RoomManager.IsTaskCompleted);
        if (episode is not null || Story.ShouldTriggerOnRoomEnter(roomId, out episode))
        {
            Log.Info($"[RoomUI] Triggering episode '{episode}' on showing room '{roomId}'");
            Story.PlayEpisode(episode);
        }

        // An episode that cannot start counts as ended.
        if (Story.IsEpisodePlaying)
        {
            // It may begin elsewhere. The room must not flash up before that, but be ready after it.
            if (picture.Shown is null)
                Node.After(FadeInDuration, () => SetRoom(room));
            return;
        }
        SetRoom(room);
        Show();
    }

    // The player stays in their own room, wherever an episode plays.
    public void ShowRoomBackgroundOnly(string roomId)
    {
        Hide();
        if (Rooms.GetRoomData(roomId) is { } room)
            LoadRoomBackground(room);
    }

    void SetRoom(RoomData room)
    {
        if (room.roomId != CurrentRoomId)
            Rooms.ShowRoom(room.roomId);
        CurrentRoom = room;
        LoadRoomBackground(room);
        UpdateUI();
    }

    void LoadRoomBackground(RoomData room)
    {
        picture.Ambience.Show(room);
        if (room.LoadCurrentPicture() is { } current)
            picture.Show(current, next: room.LoadPicture(CurrentTask?.roomSprite));
        else
            Log.Error($"[RoomUI] Background sprite NOT FOUND: {room.GetCurrentSprite(RoomManager.IsTaskCompleted)}");
    }

    void UpdateUI()
    {
        if (CurrentRoom is { } room)
            bottomBar.Refresh(room, GetCurrentLevel());
        Cast?.RefreshTaskButton();
    }

    /// <summary>Brings in the controls and the cast.</summary>
    void Show()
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
            ChapterBanner.ShowChapterBanner(controls.Node, CurrentRoom!);
        owesChapterBanner = false;
    }

    /// <summary>Leaves the picture alone on the screen.</summary>
    void Hide()
    {
        IsShowing = controls.BlocksTouches = false;
        controls.FadeTo(0, FadeOutDuration).Named("controls");
        topBar.Hide(FadeOutDuration);
        Cast?.HideTaskButtons();
    }

    void ShowTaskButton()
    {
        Cast?.UseRoomContainer();
        Cast?.RefreshRoomSafePositions();
        if (!isRenovating)
            Cast?.ShowTaskButtons();
    }

    // For a room whose pack did not come. Without any other the player decides.
    void ShowAnotherRoom(string roomId)
    {
        if (RoomManager.GetReachedRooms().FindLast(id => Rooms.GetRoomData(id) is not null) is { } found)
        {
            ReportMissingRoom($"[RoomUI] Falling back to '{found}' after failing to load '{roomId}'");
            ShowRoom(found);
            return;
        }
        Log.Error($"[RoomUI] Neither '{roomId}' nor another room can be loaded");
        isWaitingForRoom = true;
        NativeDialog.OpenDialog(
            "Failed to download data", "Please ensure you're connected to the internet", "Retry", "Home",
            () => this.Run(TryAgain()), GoHome);
    }

    IEnumerator TryAgain()
    {
        yield return LoadReachedRooms();
        isWaitingForRoom = false;
    }

    // What is looked for in earlier rooms must be there too: episodes, unpaid rewards, badges.
    static IEnumerator LoadReachedRooms()
    {
        foreach (var roomId in RoomManager.GetReachedRooms().DistinctBy(StoryAssetProvider.GetPackIndexForRoom))
            yield return LoadRoom(roomId);
    }

    static void ReportMissingRoom(string warning)
    {
        Log.Warning(warning);
        ToastController.Send("The next room is not ready yet. Please try again later.", 3);
    }

    // Ends when the room can be read, or its pack has failed to load.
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
