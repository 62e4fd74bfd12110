namespace Kestrane.Game.WordGame.Tutorial;

/// <summary>Shows a newcomer what to do, in a picture that moves rather than in words.</summary>
[DialogSlot(DialogType.HowtoPlay)]
[DialogSlot(DialogType.HowtoPlay2026)]
sealed class HowToPlayDialog : Dialog
{
    protected override void OnCreated()
    {
        var card = Card("How to play", (900, 1260));
        var view = card.Part("View", Top(130), (800, 860));
        view.Add(new Mask { Radius = 40 });
        view.Landscape();
        view.Part("Trace", at => at.Fill(top: 50, bottom: 50)).Add<TracedWord>();
        card.Button(Skin.Gold, "Got it!", Bottom(56), CloseWindow);
    }
}
