/*
 * Builds its window once, in OnCreated: a mascot presenting a trophy, the text given to the
 * constructor, and one button. That button only closes the window; no sign-in starts here.
 */
using Kestrane.Game.Ui.Mascots;

namespace Kestrane.Game.Dormant.Core.Online.Achievements;

/// <summary>Tells the player how to sign in for achievements.</summary>
sealed class SocialSigninMessage(string text) : QVWindow
{
    protected override void OnCreated()
    {
        var card = Card("Achievements", (900, 1000));
        Mascot.OnPanel(card, Mood.Hello, Top(130), (800, 350)).Present(Resources.Picture("Icons/Trophy"));
        card.Text(text, Top(506), 46, lines: 4);
        card.Button(Skin.Gold, "OK", Bottom(60), CloseWindow, 380);
    }
}
