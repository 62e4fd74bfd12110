namespace Kestrane.Game.Features.Story.Playback.Dialogue;

/// <summary>Asks before an episode is skipped.</summary>
sealed class SkipConfirmWindow(Action skip) : QVWindow
{
    protected override void OnCreated()
    {
        var card = Card("Skip this episode?", (900, 560));
        card.Text("You will miss what happens next.", Top(150), 46, lines: 2);
        card.Button(Skin.Violet, "Yes", Bottom(60, right: -210), Confirm, 380);
        card.Button(Skin.Gold, "No", Bottom(60, right: 210), CloseWindow, 380);
    }

    void Confirm()
    {
        CloseWindow();
        skip();
    }
}
