namespace Kestrane.Game.Dormant.WordGame.Menu;

/// <summary>Congratulates players who have completed all levels. Nothing of this game opens it.</summary>
[DialogSlot(DialogType.EndGame)]
sealed class EndGameDialog : Dialog
{
    public EndGameDialog() => (Title, Message) = ("You did it!", "You have won every level. New ones are on their way.");

    protected override void OnCreated()
    {
        MessageCard("Icons/Crown").Button(Skin.Gold, "OK", Bottom(60), Close, 380);
        WindowRect.Confetti();
        Sound.Play("Fanfare");
    }
}
