namespace Kestrane.Game.Ui.Toasts;

/// <summary>Tells the player something in passing, in the middle of the screen and above everything.</summary>
public static class ToastController
{
    static readonly PerGame<Toaster> toaster = new(() => Toaster.Create("Toasts", 0.5f, 0.5f));

    public static ToastState State => toaster.Value.State;

    /// <summary>Shows a message when those before it have left. Whoever asks for it again and again is told once.</summary>
    /// <param name="message">What to say.</param>
    /// <param name="hangTime">Seconds that it stays; 4 unless given.</param>
    public static void Send(string message, double hangTime = -1)
    {
        if (toaster.Value.Shown != message)
            toaster.Value.Send(message, hangTime, mostEqual: 1);
    }
}
