namespace Kestrane.Game.Ui.Dialogs;

/// <content>The game does not call these.</content>
public abstract partial class Dialog
{
    /// <summary>Raised when the closing animation has ended.</summary>
    public Listeners OnDialogCompleteClosed => OnClosed;

    /// <summary>Whether it is open and not animating.</summary>
    public bool IsIdle => FinishedOpen;

    /// <summary>Plays the click sound, for controls that do not play it themselves.</summary>
    protected static void PlayButton() => Sound.PlayButton();
}
