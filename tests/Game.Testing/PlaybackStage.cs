/*
 * Runs story playback in a scene of its own, with a simple room in place of the game's.
 * EnterPlayback waits for the game to load, registers Build under a scene name and opens that
 * scene; Build makes the BareRoom and hands it to StoryPlayback. Tests then set the room's cost,
 * means and obstacles through Room, and go through the dialogue with Read and TapScene.
 */
using System.Numerics;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.Story.Playback;
using Kestrane.Game.Features.Story.Playback.Dialogue;
using Kestrane.Game.Features.Story.Playback.Packs;
using SkiaSharp;

namespace Kestrane.Game.Testing;

/// <summary>The game with a scene that has nothing but a room's picture, the cast and the dialogue box.</summary>
public static class PlaybackStage
{
    const string SceneName = "Playback";

    /// <summary>
    /// Looked up at each use, so it follows the scene that is open; it counts on the playback scene
    /// having been entered.
    /// </summary>
    public static DialogUI Box => Find.First<DialogUI>()!;

    public static BareRoom Room => Find.First<BareRoom>()!;

    public static Stage Start() => WordStage.Start(level: 3).EnterPlayback();

    public static Stage EnterPlayback(this Stage stage)
    {
        // The save, the game scene and the bundles must all be there before the scene is
        // exchanged, as playback draws on what they load.
        stage.Until(() => SaveFileManager.IsLoaded && Scenes.Active.Name == SceneNames.Game && AssetManager.AssetBundlesReady());
        Scenes.Register(SceneName, Build);
        Scenes.Open(SceneName);
        // The new scene need not be active at once, so its name is awaited, and further frames let
        // its components begin.
        return stage.Until(() => Scenes.Active.Name == SceneName).Frames();
    }

    public static Stage FetchPack(this Stage stage, int number)
    {
        // The callback is left empty because the next line asks the story's own provider whether
        // the pack has arrived.
        AssetManager.Instance.TryLoadOnDemandBundle($"{StoryPackNames.STORY_PACK_PREFIX}{number}", _ => { });
        return stage.Until(() => StoryAssetProvider.IsBundleLoaded($"{StoryPackNames.STORY_PACK_PREFIX}{number}")).Frames();
    }

    /// <summary>Lets lines be typed to their end, and taps each away.</summary>
    public static Stage Read(this Stage stage, int lines = 1)
    {
        // Each round waits for one line and taps once, so 2 gets past two lines, and zero or less
        // does nothing.
        for (; lines > 0; lines--)
            stage.Until(() => !Box.IsTyping).TapScene();
        return stage;
    }

    public static Stage TapScene(this Stage stage) => stage.Tap(new Vector2(Screen.Width, Screen.Height) / 2);

    static void Build(Node root)
    {
        var canvas = root.Canvas("RoomCanvas");
        var frame = canvas.Part("Room", Middle(), (2560, 1920));
        // The picture sits on the room's own node and the cast on a child of it, so the figures
        // appear in front.
        var room = frame.Add(new BareRoom(frame.Add<Image>()));
        StoryPlayback.Build(root, frame.Part("Cast", Fill()), room);
    }

    public sealed class BareRoom(Image picture) : Component, IRoomScreen
    {
        public string? CurrentRoomId { get; set; }
        public List<SKRect> Obstacles { get; } = [];
        /// <summary>
        /// A negative cost stands for a room with no task left.
        /// </summary>
        public string? NextTaskDescription => Cost < 0 ? null : "Mend the floor";
        public int Cost { get; set; } = 3;
        public bool CanPay { get; set; }
        public int Taps { get; private set; }

        /// <summary>
        /// The picture is named after the room with "_3" behind it, so a room "attic" would show
        /// "attic_3".
        /// </summary>
        public void ShowRoomBackgroundOnly(string roomId) =>
            (CurrentRoomId, picture.Picture) = (roomId, StoryAssetProvider.LoadBackgroundSprite($"{roomId}_3"));

        public bool IsCurrentRoomCompletedWithNoNext() => false;

        public IReadOnlyList<SKRect> GetActiveHomeEventObstacleRects(Node container) => Obstacles;

        public int GetNextTaskStarCost() => Cost;

        public bool CanAffordNextTask() => CanPay;

        public bool RenovateNextTask()
        {
            // Attempts that cannot be paid count too. Nothing is spent and the cost stays, so a
            // test decides each outcome through CanPay.
            Taps++;
            return CanPay;
        }
    }
}
