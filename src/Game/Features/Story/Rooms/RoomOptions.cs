/*
 * Exposes static members to the debug console through their DebugOption attributes. They hold no
 * state and pass each request to the managers for stars, rooms and levels or to the open screen.
 * Options that need a screen or service do nothing while it is absent.
 */
using Kestrane.Game.Core.Player.Providers;
using Kestrane.Game.Features.Story.Rooms.Screens;
using Kestrane.Game.Features.Story.Shell;
using Kestrane.Game.Features.Story.Shell.Levels;
using Kestrane.Game.Features.Story.Shell.Screens.Bar;

namespace Kestrane.Game.Features.Story.Rooms;

/// <summary>What the console can do to the story's rooms.</summary>
static class RoomOptions
{
    const string Category = "Story";

    [DebugOption(Category, Step = 5, Min = 0)]
    static int Stars { get => StarManager.Instance.Stars; set => StarManager.Instance.SetStars(value); }

    [DebugOption(Category)]
    static string CurrentRoom => RoomManager.GetCurrentRoomFromProgress();

    [DebugOption(Category)]
    static string Levels =>
        $"{Progress.GamesWon} of {Progress.GamesPlayed} won ({Progress.WinRate:F1}%), {Progress.TotalStars} stars";

    static LevelProgressManager Progress => LevelProgressManager.Instance;

    [DebugOption(Category)]
    static void EnterStory() => GameServices.SceneLoader?.LoadStoryScene();

    /// <summary>
    /// Picks the first locked room in story order and raises the unlock event for it. With no
    /// locked room left nothing happens.
    /// </summary>
    [DebugOption(Category)]
    static void UnlockNextRoom()
    {
        var rooms = RoomManager.GetRoomOrderByChapter();
        if (rooms.FirstOrDefault(id => RoomManager.GetRoomState(id) == RoomState.Locked) is { } next)
            RoomManager.Instance.UnlockRoom(next);
    }

    /// <summary>
    /// Reports a finished level with the largest possible number of stars to the room screen, so it
    /// works only while that screen exists.
    /// </summary>
    [DebugOption(Category, "Finish Next Task for Free")]
    internal static void FinishNextTask() => RoomUI.Instance?.OnLevelComplete(starsEarned: int.MaxValue);

    [DebugOption(Category)]
    static void ResetStars() => StarManager.Instance.ResetStars();

    [DebugOption(Category)]
    static void RefreshCounters()
    {
        StarManager.Instance.ForceRefresh();
        TopBarUI.Instance?.RefreshDisplays();
    }

    /// <summary>
    /// Progress is deleted first, so that the scene, loaded again only if a room screen is open, is
    /// built from the cleared state.
    /// </summary>
    [DebugOption(Category)]
    static void ResetRooms()
    {
        RoomManager.Instance.ResetAllProgress();
        if (RoomUI.Instance is not null)
            EnterStory();
    }

    [DebugOption(Category, "Reload Story Config")]
    static void ReloadConfig() => StoryModeConfig.Reload();
}
