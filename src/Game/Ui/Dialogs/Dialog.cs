using Kestrane.Game.Ui.Mascots;

namespace Kestrane.Game.Ui.Dialogs;

/// <summary>
/// A window opened by <see cref="DialogController"/>. Set its data before showing it; it is built when first shown.
/// </summary>
/// <example><code>
/// [DialogSlot(DialogType.PiggyBank2026)]
/// sealed class PiggyBankDialog2026 : Dialog
/// {
///     protected override void OnCreated() => Card("Piggy bank", (860, 900)).Button(Skin.Gold, "Break it", Bottom(60), Close);
/// }
///
/// DialogController.Instance.ShowDialog(DialogType.PiggyBank2026, DialogShow.REPLACE_CURRENT);
/// </code></example>
public abstract partial class Dialog : QVWindow
{
    protected Dialog() => OnClosing.Add(() => OnDialogClosed.Raise(this));

    /// <summary>The type that it was opened as; an undefined value if it was created directly.</summary>
    public DialogType DialogType { get; internal set; } = (DialogType)(-1);

    /// <summary>For dialogs whose texts are set by the caller.</summary>
    public string Title { get; set; } = "";

    /// <inheritdoc cref="Title"/>
    public string Message { get; set; } = "";

    /// <summary>Raised whenever it is shown, also when it is restored.</summary>
    public Listeners<Dialog> OnDialogOpened { get; } = new();

    /// <summary>Raised when it begins to close.</summary>
    public Listeners<Dialog> OnDialogClosed { get; } = new();

    public override void Show()
    {
        if (Node is null)
            Open();
        else
            base.Show();
        OnDialogOpened.Raise(this);
    }

    /// <summary>Closes it, unless it is hidden or already closing.</summary>
    public virtual void Close() => CloseWindow();

    public override void OnAndroidBackButtonPressed() => Close();

    /// <summary>A card with <see cref="Title"/> and <see cref="Message"/>, and room for buttons at its foot.</summary>
    /// <param name="picture">What stands above the message; without one, the mascot does.</param>
    protected Node MessageCard(string? picture = null)
    {
        var card = Card(Title, (900, 960));
        if (picture is null)
            Mascot.OnPanel(card, Mood.Curious, Top(130), (800, 350));
        else
            card.Part("Picture", Top(130), (800, 350)).Showcase(picture);
        card.Text(Message, Top(496), 52, width: 800, lines: 3).MinSize = 32;
        return card;
    }
}
