using Kestrane.Game.Core.Player.Rewards.Screens;
using Kestrane.Game.Features.Story.Rooms;
using Kestrane.Game.Ui.Movers;

namespace Kestrane.Game.Features.Story.Shell.Screens;

/// <summary>
/// The way into the story. The first entry of a run fades slowly and shows the story's title; from then on the player goes
/// between room and levels all the time, and the fade is brief.
/// </summary>
static class StoryCurtain
{
    const float BriefSpeed = 6;

    public static void Register() => SceneParameters.OnTransition.Add(static (cover, scene) =>
    {
        if (scene != StoryScene.Name)
            return;
        // Decoded while the curtain closes, the room stands there when it opens.
        RoomManager.Instance.GetRoomData(RoomManager.GetCurrentRoomFromProgress())?.LoadCurrentPicture()?.Prepare();
        if (Scenes.TransitionSpeed < BriefSpeed)
            BuildTitle(cover);
    });

    public static void Shorten() => (Scenes.TransitionSpeed, Scenes.TransitionColor) = (BriefSpeed, Palette.DeepNight);

    static void BuildTitle(Node cover)
    {
        cover.Part("Night", Fill()).Add(new Image { Painting = FestiveBackdrop.Violet, CatchesTouches = false });
        var logo = cover.Part("StoryLogo", Middle(), (1000, 1100));
        logo.Add(new Orientation_LocalScale(new(1, 1.4f)));
        logo.Glow(Middle(up: 150), 1400, Palette.Sunlight);
        var inn = logo.Picture("Story/Inn", Middle(up: 150), 800).Node;
        var (first, second) = (logo.Title("Quillmere", Middle(up: -260), 170), logo.Title("Inn", Middle(up: -450), 150));
        (first.IsVerbatim, second.IsVerbatim, second.Color) = (true, true, Skin.Gold.Top);
        logo.Add(new LogoIntroAnimator(inn, first.Node, second.Node));
        logo.After(0.7, logo.Glitter).Unscaled();
        logo.After(1.4, logo.Glitter).Unscaled();
        Sound.Play("Chime");
    }
}
