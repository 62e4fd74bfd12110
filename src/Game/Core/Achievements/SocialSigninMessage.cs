namespace Kestrane.Game.Core.Achievements;

/// <summary>Tells the player how to sign in for achievements.</summary>
sealed class SocialSigninMessage(string text) : QVWindow
{
    protected override void OnCreated()
    {
        var card = Card("Achievements", (900, 900));
        card.Emblem("Icons/Trophy", Top(130), 280);
        card.Text(text, Top(430), 46, lines: 4);
        card.Button(Skin.Gold, "OK", Bottom(60), CloseWindow, 380);
    }
}
