/*
 * Builds a banner at the top of the room, behind its siblings, and runs it without further help:
 * it fades in for 0.5 seconds, stays for 3, fades out for 0.5 and then destroys itself. The caller
 * has nothing to keep or to clean up.
 */
using Kestrane.Game.Features.Story.Shell.Screens;

namespace Kestrane.Game.Features.Story.Rooms.Screens;

/// <summary>Names the chapter of a room that the player has just come to.</summary>
static class ChapterBanner
{
    const double FadeDuration = 0.5, Duration = 3;

    public static void ShowChapterBanner(Node parent, RoomData room)
    {
        var banner = parent.Part("ChapterBanner", Top(), (700, 500)).Turns(tall: Top(230), wide: Top(24));
        banner.SendToBack();
        banner.Add(new Orientation_LocalScale(new(1, 0.75f)));
        // Starts unseen, and lets touches through so that the room stays usable under the banner.
        var fade = banner.Add(new FadeGroup { Alpha = 0, BlocksTouches = false });
        banner.Sunburst(Top(-190), 640, Skin.Gold.Top);
        banner.Icon(room.LoadBadge(), Top(), 260).Node.PopIn(0.15);
        var sign = banner.Plate(Plates.Toast, Top(330), (560, 140)).Node;
        sign.Heading(room.displayName, at => at.Fill(40, 36, 40, 10), 62, Palette.White);
        // A chapter below 1 is shown as 1, so a room whose chapter is 0 reads "Chapter 1".
        banner.Ribbon(StoryPopup.Theme.Ribbon, $"Chapter {Math.Max(1, room.chapter)}", Top(226), 520, 140).Node.Parent!.PopIn();
        banner.After(FadeDuration / 2, banner.Glitter);
        Sound.Play("Fanfare");
        banner.Sequence()
            .Append(fade.FadeTo(1, FadeDuration).Ease(Ease.OutQuad))
            .Pause(Duration)
            .Append(fade.FadeTo(0, FadeDuration).Ease(Ease.InQuad))
            .Then(banner.Destroy);
    }
}
