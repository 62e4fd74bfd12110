namespace Kestrane.Game.Kit;

/// <summary>Tells the player what they achieved, further up and with a trophy.</summary>
public static class AchievementToastController
{
    /// <summary>Tells the message that the player touched.</summary>
    public static readonly Signal<string> OnClick = new();

    static readonly PerGame<Toaster> toaster = new(() => Toaster.Create("Achievements", 1 / 1.225f, "Icons/Trophy", OnClick));

    /// <inheritdoc cref="ToastController.Send"/>
    /// <remarks>Three equal messages can wait; further ones are dropped.</remarks>
    public static void Send(string message, double hangTime = -1) => toaster.Value.Send(message, hangTime, mostEqual: 3);
}
