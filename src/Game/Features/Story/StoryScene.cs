using Kestrane.Game.Core.Commerce.Ads.Placement;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.Story.Playback;
using Kestrane.Game.Features.Story.Rooms.Scenery;
using Kestrane.Game.Features.Story.Rooms.Screens;
using Kestrane.Game.Features.Story.Shell;
using Kestrane.Game.Features.Story.Shell.Screens;

namespace Kestrane.Game.Features.Story;

/// <summary>The scene with the room, its cast and the episodes that play there.</summary>
static class StoryScene
{
    public const string Name = "StoryMode";

    public static void Build(Node root)
    {
        // Opened first, it has neither saves nor packs: the game starts instead.
        if (!SaveFileManager.IsLoaded)
        {
            Scenes.Open(SceneNames.Preload);
            return;
        }
        StorySettings.FollowGame();
        StoryCurtain.Shorten();
        Music.Play(Music.Type.Story);

        var story = new Node("Story", root);
        story.Add(new DialogController { IsRebranded = QVGameManager.Instance.IsRebrandingUI });
        story.Add<HideBannerWhenEnable>();
        story.Add(new ToastHeight(0.75f)); // In the middle hangs the next task.
        var picture = RoomPicture.Build(root.Canvas("RoomCanvas"));
        var room = root.Canvas("RoomControls", order: 1, turns: true).Add(new RoomUI(picture));
        StoryPlayback.Build(root, picture.Stage, room);
    }
}
