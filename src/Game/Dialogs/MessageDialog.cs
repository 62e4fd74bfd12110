namespace Kestrane.Game.Dialogs;

/// <summary>Says something and takes one answer or one of two. Whoever goes back has said no.</summary>
sealed class MessageDialog(string title, string message, (string Text, Action? Action) yes, (string Text, Action? Action)? no = null)
    : Dialog
{
    public override void OnAndroidBackButtonPressed() => Answer(no?.Action);

    protected override void OnCreated()
    {
        var card = Card(title, (900, 680));
        card.Text(message, Top(140), 46, lines: 5);
        var aside = no is null ? 0 : 210;
        card.Button(Skin.Gold, yes.Text, Bottom(60, right: aside), () => Answer(yes.Action), 380);
        if (no is { } other)
            card.Button(Skin.Violet, other.Text, Bottom(60, right: -aside), () => Answer(other.Action), 380);
    }

    // Whatever the answer opens finds the question gone.
    void Answer(Action? action)
    {
        CloseWindow();
        action?.Invoke();
    }
}
