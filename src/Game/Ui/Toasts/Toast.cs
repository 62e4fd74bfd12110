namespace Kestrane.Game.Ui.Toasts;

/// <summary>The word game's toasts. They share one queue with those of all other features.</summary>
public static class Toast
{
    /// <param name="message">The text.</param>
    /// <param name="time">Seconds that it stays.</param>
    public static void ShowMessage(string message, double time = 2.5) => ToastController.Send(message, time);
}
