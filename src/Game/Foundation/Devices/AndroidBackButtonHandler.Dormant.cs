namespace Kestrane.Game.Foundation.Devices;

/// <content>The game does not call these.</content>
public sealed partial class AndroidBackButtonHandler
{
    /// <summary>Whether the back key closed something in this frame, so that others leave it alone.</summary>
    public static bool HandledThisFrame() => BackKey.IsUsed;

    /// <summary>Removes all registrations.</summary>
    public static void ClearAll()
    {
        Log.Info(HasActiveDialogs() ? "Back button stack cleared." : "Back button stack is empty, nothing to clear.");
        BackKey.Clear();
    }

    public static bool HasActiveDialogs() => BackKey.HasTarget;
}
