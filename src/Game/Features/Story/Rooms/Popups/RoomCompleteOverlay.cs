/*
 * Lays out a card with the room's picture, a ribbon and a note, and lets the old picture fade into
 * the new one as the window finishes opening. The sound, the confetti and the closing timer wait
 * for the end of the opening. Task progress must be stored before this opens, because the finished
 * picture is chosen from it.
 */
using Kestrane.Game.Core.Player.Rewards.Screens;
using Kestrane.Game.Features.Story.Rooms.Scenery;
using Kestrane.Game.Features.Story.Shell.Screens;

namespace Kestrane.Game.Features.Story.Rooms.Popups;

/// <summary>Shows a finished room in a golden frame, under confetti, until the player taps or a moment has passed.</summary>
sealed class RoomCompleteOverlay(RoomData room, string note) : QVWindow
{
    const double DisplayDuration = 3;

    protected override float EndBGTransparency => 0;

    protected override double WinSeqOpenLength => 0.5;

    protected override double WinSeqCloseLength => 0.4;

    protected override void OnCreated()
    {
        var size = Screen.IsLandscape ? (Width: 1240f, Height: 700f) : (Width: 880f, Height: 880f);
        // The extra 80 by 420 leaves space around the frame for the ribbon above and the two lines
        // below: 1320 by 1120 in landscape.
        var card = WindowRect.Part("Card", Middle(), (size.Width + 80, size.Height + 420));
        TurnWithWindow();
        WindowRect.Add(new CardFit(card, card.Size));
        FestiveBackdrop.Violet.ShowBehind(this);
        card.Shine(Middle(up: 40));
        var goldFrame = BuildSnapshots(card, size);
        card.Ribbon(StoryPopup.Theme.Ribbon, $"{room.displayName} Complete!", Top(20), 860, 160);
        card.Outlined(note, Bottom(100), 64, Palette.Ink);
        card.Text("Tap to Continue", Bottom(20), 48, Palette.White.Fade(0.8f));
        // The whole card acts as the button, so a tap can close the window before the timer does.
        card.Add(new Button { HasNavigation = false }).OnClick.Add(CloseWindow);
        Node.IgnoreStrayTaps();
        OnFinishOpen.Add(() =>
        {
            Sound.Play("Fanfare");
            Node.Confetti();
            goldFrame.PunchScale(0.1f, 0.5, vibrato: 2, elasticity: 0.5f);
            this.Schedule(DisplayDuration, CloseWindow);
        });
    }

    // The room as the player found it fades into the finished one.
    Node BuildSnapshots(Node card, (float, float) size)
    {
        var goldFrame = card.RoomSnapshot(room.LoadCurrentPicture(), Middle(up: 40), size, rim: 22);
        // Lies inside the golden frame at the same size and covers the finished picture. Its fade
        // starts after 0.5 seconds, takes 0.7, and then removes it.
        var before = goldFrame.RoomSnapshot(room.LoadPicture(room.initialSprite), Middle(), size, rim: 22);
        before.Add<FadeGroup>().FadeTo(0, 0.7).Ease(Ease.OutQuad).Delay(WinSeqOpenLength).Then(before.Destroy);
        goldFrame.Icon(room.LoadBadge(), BottomRight(-40, -30), 220);
        return goldFrame;
    }
}
