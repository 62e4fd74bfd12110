/*
 * Shows one message at a time, with the fade group's alpha as the only state: a message sets it to
 * 1, a delayed fade returns it to 0, and calls in between return early, for about 1.6 + 0.4 = 2
 * seconds.
 */
using Kestrane.Game.Ui.Mascots;

namespace Kestrane.Game.WordGame.Board;

/// <summary>Tells the player why a word does not count, and fades away. A message that comes meanwhile is dropped.</summary>
public sealed class ErrorMessageToast : Component
{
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
        textBox.Node.Parent!.PopIn();
        fade.FadeTo(0, SecondsToFade).Delay(SecondsToRead);
    }

    protected override void OnCreated()
    {
        // Alpha 0 also means idle, so the first message is accepted.
        fade = Node.Add(new FadeGroup { Alpha = 0, BlocksTouches = false });
        var plate = Node.Plate(Plates.Toast, Fill()).Node;
        plate.Picture($"Mascot/{Mood.Curious}", Left(22), 120);
        textBox = plate.Text("", at => at.Fill(136, 10, 40, 10), 42, Palette.White, lines: 2);
    }
}
