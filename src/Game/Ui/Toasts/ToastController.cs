namespace Kestrane.Game.Ui.Toasts;

/// <summary>Shows toasts in the middle of the screen, above everything.</summary>
public static class ToastController
{
    static readonly PerGame<Toaster> toaster = new(() => Toaster.Create("Toasts", 0.5f, 0.5f));

    public static ToastState State => toaster.Value.State;

    /// <summary>Queues a message. Repeats of the same message are shown once.</summary>
    /// <param name="message">The text.</param>
    /// <param name="hangTime">Seconds that it stays; 4 unless given.</param>
    public static void Send(string message, double hangTime = -1)
    {
        if (toaster.Value.Shown != message)
            toaster.Value.Send(message, hangTime, mostEqual: 1);
    }

    /// <summary>Lets the current message leave, with the screen that it belongs to.</summary>
    public static void Leave() => toaster.Value.Leave();
}
