namespace Kestrane.Game.WordGame.Board;

/// <summary>Tells the player why a word does not count, and fades away. Who fails again meanwhile is not told anew.</summary>
public sealed class ErrorMessageToast : Component
{
    Label label = null!;
    FadeGroup group = null!;

    public void ShowErrorMessage(string text)
    {
        if (group.Alpha > 0)
            return;
        label.Text = text;
        group.Alpha = 1;
        group.FadeTo(0, 0.4).Delay(1.6);
    }

    protected override void OnCreated()
    {
        group = Node.Add(new FadeGroup { Alpha = 0, BlocksTouches = false });
        label = Node.Plate(Plates.Toast, Fill()).Node.Text("", Fill(14), 40, Palette.White, lines: 2);
    }
}
