namespace Kestrane.Game.WordGame.Tutorial;

/// <summary>Shows a newcomer what to do, in a picture that moves rather than in words.</summary>
[DialogSlot(DialogType.HowtoPlay)]
[DialogSlot(DialogType.HowtoPlay2026)]
sealed class HowToPlayDialog : Dialog
{
    protected override void OnCreated()
    {
        var card = Card("How to play", (900, 1260));
        card.Part("Trace", Top(140), (800, 830)).Add<TracedWord>();
        card.Button(Skin.Gold, "Got it!", Bottom(70), CloseWindow);
    }
}
