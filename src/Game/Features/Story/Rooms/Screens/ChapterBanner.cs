using Kestrane.Game.Features.Story.Shell.Screens;

namespace Kestrane.Game.Features.Story.Rooms.Screens;

/// <summary>Names the chapter of a room that the player has just come to.</summary>
static class ChapterBanner
{
    const double FadeDuration = 0.5, Duration = 3;

    public static void Show(Node parent, RoomData room)
    {
        var banner = parent.Part("ChapterBanner", Top(200), (700, 260));
        var fade = banner.Add(new FadeGroup { Alpha = 0, BlocksTouches = false });
        var sign = banner.Plate(Plates.Toast, Top(110), (500, 130)).Node;
        sign.Heading(room.displayName, at => at.Fill(36, 30, 36, 10), 62, Palette.White);
        banner.Ribbon(StoryPopup.Theme.Ribbon, $"Chapter {Math.Max(1, room.chapter)}", Top(), 520, 140).Node.Parent!.PopIn();
        Sound.Play("Fanfare");
        banner.Sequence()
            .Append(fade.FadeTo(1, FadeDuration).Ease(Ease.OutQuad))
            .Pause(Duration)
            .Append(fade.FadeTo(0, FadeDuration).Ease(Ease.InQuad))
            .Then(banner.Destroy);
    }
}
