namespace Kestrane.Game.Dormant.Ui.Toasts;

/// <summary>Achievement toasts, shown higher up and with a trophy.</summary>
public static class AchievementToastController
{
    /// <summary>Raised with the message that the player tapped.</summary>
    public static readonly Signal<string> OnClickListeners = new();

    static readonly PerGame<Toaster> achievementToaster =
        new(() => Toaster.Create("Achievements", 1 / 1.225f, 1 / 1.15f, "Icons/Trophy", OnClick));

    /// <inheritdoc cref="ToastController.State"/>
    public static ToastState State => achievementToaster.Value.State;

    /// <inheritdoc cref="ToastController.Send"/>
    /// <remarks>Three equal messages can wait; further ones are dropped.</remarks>
    public static void Send(string message, double hangTime = -1) =>
        achievementToaster.Value.Send(message, hangTime, mostEqual: 3);

    static void OnClick(string message)
    {
        Log.Info("Achievement toast clicked");
        OnClickListeners.Raise(message);
    }
}
