namespace Kestrane.Game.Ui.Toasts;

/// <summary>The phase of the current toast.</summary>
public enum ToastState
{
    Hidden,
    Showing,
    Displayed,
    Hiding,
}
