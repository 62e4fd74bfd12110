namespace Kestrane.Game.WordGame.Board;

/// <summary>Tells the player why a word does not count, and fades away. Who fails again meanwhile is not told anew.</summary>
public sealed class ErrorMessageToast : Component
{
    // Both together are how long it is there. It can be read for most of that time.
    const double SecondsToRead = 1.6;
    const double SecondsToFade = 0.4;

    Label textBox = null!;
    FadeGroup fade = null!;

    public bool IsShowingErrorMessage => fade.Alpha > 0;

    public void ShowErrorMessage(string text)
    {
        if (IsShowingErrorMessage)
            return;
        textBox.Text = text;
        fade.Alpha = 1;
        fade.FadeTo(0, SecondsToFade).Delay(SecondsToRead);
    }

    protected override void OnCreated()
    {
        fade = Node.Add(new FadeGroup { Alpha = 0, BlocksTouches = false });
        textBox = Node.Plate(Plates.Toast, Fill()).Node.Text("", Fill(14), 40, Palette.White, lines: 2);
    }
}
