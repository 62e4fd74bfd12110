using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.Story;
using Kestrane.Game.Features.Story.Playback;
using Kestrane.Game.Features.Story.Rooms;
using Kestrane.Game.Features.Story.Rooms.Scenery;
using Kestrane.Game.Features.Story.Rooms.Screens;
using Kestrane.Game.Features.Story.Shell.Tutorial;

namespace Kestrane.Game.Testing;

/// <summary>The game with the player in the story's room.</summary>
public static class StoryStage
{
    /// <summary>Whether the room shows its controls and nothing goes on in it.</summary>
    public static bool IsRoomAtRest => RoomUI.Instance is { IsShowing: true, IsBusy: false };

    /// <summary>A player at home who knows the story's ways, has finished some tasks and has seen all episodes so far.</summary>
    /// <param name="stars">What they have.</param>
    /// <param name="tasksDone">Counted through all rooms, five a room.</param>
    /// <param name="level">Their next word level, counted from 1.</param>
    /// <param name="popups">Those that may open by themselves.</param>
    public static Stage AtHome(int stars = 0, int tasksDone = 0, int level = 4, PopupTurn[]? popups = null)
    {
        var stage = WordStage.Start(level - 1, popups: popups, atHome: true).Until(AssetManager.AssetBundlesReady);
        TutorialProgress.SkipTutorial();
        StarManager.Instance.SetStars(stars);
        foreach (var (place, id) in RoomManager.GetRoomOrderByChapter().Take(tasksDone / 5 + 1).Index())
        {
            if (place >= 2)
                stage.FetchPack(place / 2);
            Renovate(RoomManager.Instance.GetRoomData(id)!, tasksDone - place * 5);
        }
        return stage;
    }

    public static Stage Start(int stars = 0, int tasksDone = 0, int level = 4, PopupTurn[]? popups = null) =>
        AtHome(stars, tasksDone, level, popups).EnterStory().SkipEpisodes();

    public static Stage EnterStory(this Stage stage) => stage.UntilSeen("Story").Seconds(0.5).Tap("Story")
        .UntilScene(StoryScene.Name)
            .Until(() => Find.First<RoomPicture>()!.Shown is not null || RoomUI.Instance!.GetCurrentRoom() is null);

    /// <summary>Plays until a scene has come and its curtain is gone.</summary>
    public static Stage UntilScene(this Stage stage, string name) =>
        stage.Until(() => Scenes.Active.Name == name && Find.First<Fader>() is null).Frames();

    /// <summary>Skips whatever is told, until the room's controls have come to rest.</summary>
    public static Stage SkipEpisodes(this Stage stage) => stage.SkipEpisodesUntil(() => IsRoomAtRest).Seconds(1);

    public static Stage SkipEpisodesUntil(this Stage stage, Func<bool> condition) =>
        stage.Until(() =>
        {
            if (StoryManager.Instance.IsEpisodePlaying)
                StoryManager.Instance.SkipCurrentEpisode();
            return condition();
        });

    /// <summary>Goes from the room to the board.</summary>
    public static Stage StartLevel(this Stage stage) =>
        stage.Tap("Play").Seconds(0.5).Tap("StartLevel").UntilScene(SceneNames.Game);

    static void Renovate(RoomData room, int tasks)
    {
        RoomManager.SetRoomStateUnlocked(room.roomId);
        foreach (var task in room.tasks.Take(tasks))
        {
            RoomManager.Instance.MarkTaskCompleted(room.roomId, task.taskId);
            if (StoryManager.Instance.ShouldTriggerOnTaskComplete(room.roomId, task.order, out var episode))
                StoryManager.Instance.MarkEpisodeSeen(episode);
        }
        QVPrefs.SetBool($"room_reward_paid_{room.roomId}", tasks >= room.tasks.Count);
    }
}
