namespace Kestrane.Game.Foundation.Devices;

/// <summary>
/// The back key closes the most recently opened dialog, or minimises the game when none is open. Dialogs register through
/// <see cref="QVDialogMono"/>, other code with its own callback.
/// </summary>
public sealed class AndroidBackButtonHandler : StrictSingleton<AndroidBackButtonHandler>
{
    /// <summary>Whether the back key closed something in this frame, so that others leave it alone.</summary>
    public static bool HandledThisFrame() => BackKey.IsUsed;

    /// <summary>Registers a back key callback until <see cref="UnregisterDialog"/> is called or its owner is destroyed.</summary>
    public static void RegisterDialog(Component owner, Action close, BackLayer layer = BackLayer.Window)
    {
        if (BackKey.Has(owner))
        {
            Log.Info($"Callback already registered, skipping duplicate registration: {owner} : {close.Method.Name}");
            return;
        }

        BackKey.Add(owner, GoBack, layer);

        bool GoBack()
        {
            close();
            return true;
        }
    }

    public static void UnregisterDialog(Component owner) => BackKey.Remove(owner);

    /// <summary>Removes all registrations.</summary>
    public static void ClearAll()
    {
        Log.Info(HasActiveDialogs() ? "Back button stack cleared." : "Back button stack is empty, nothing to clear.");
        BackKey.Clear();
    }

    public static bool HasActiveDialogs() => BackKey.HasTarget;

    public void MinimizeGame() => Game.Host.Minimize();

    protected override void OnUpdate()
    {
        if (BackKey.WentDown && !BackKey.IsUsed)
            MinimizeGame();
    }
}
