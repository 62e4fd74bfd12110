using Kestrane.Game.Features.Story.Rooms.Scenery;
using Kestrane.Game.Features.Story.Shell.Screens;

namespace Kestrane.Game.Features.Story.Rooms.Popups;

/// <summary>Shows a finished room in a golden frame, under confetti, until the player taps or a moment has passed.</summary>
sealed class RoomCompleteOverlay(RoomData room, string note) : QVWindow
{
    const double DisplayDuration = 3;

    protected override float EndBGTransparency => 0.85f;

    protected override double WinSeqOpenLength => 0.5;

    protected override double WinSeqCloseLength => 0.4;

    protected override void OnCreated()
    {
        var card = WindowRect.Part("Card", Middle(), (960, 1500));
        Node.Get<Canvas>()!.TurnsWithWindow = true;
        WindowRect.Add(new CardFit(card, card.Size));
        card.Sunburst(Middle(up: 40), 1500, 0xFFFF9A7A);
        var goldFrame = card.RoomSnapshot(room.LoadCurrentPicture(), Middle(up: 40), (880, 880), rim: 22);
        goldFrame.Icon(room.LoadBadge(), BottomRight(-40, -40), 220);
        card.Ribbon(StoryPopup.Theme.Ribbon, $"{room.displayName} Complete!", Top(90), 860, 160);
        card.Outlined(note, Bottom(170), 64, Palette.Ink);
        card.Text("Tap to Continue", Bottom(40), 48, Palette.White.Fade(0.8f));
        card.Add(new Button { HasNavigation = false }).OnClick.Add(CloseWindow);
        OnFinishOpen.Add(() =>
        {
            Sound.Play("Fanfare");
            Node.Confetti();
            goldFrame.PunchScale(0.1f, 0.5, vibrato: 2, elasticity: 0.5f);
            this.Schedule(DisplayDuration, CloseWindow);
        });
    }
}
