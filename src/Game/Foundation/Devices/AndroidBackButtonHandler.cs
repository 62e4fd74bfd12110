namespace Kestrane.Game.Foundation.Devices;

/// <summary>
/// The back key closes the dialog that was opened last, and with none open puts the game away. Dialogs take part through
/// <see cref="QVDialogMono"/>, other code with a callback of its own.
/// </summary>
public sealed class AndroidBackButtonHandler : StrictSingleton<AndroidBackButtonHandler>
{
    /// <summary>Whether the back key closed something in this frame, so that others leave it alone.</summary>
    public static bool HandledThisFrame() => BackKey.IsUsed;

    /// <summary>Tells a component when the back key is pressed; until <see cref="UnregisterDialog"/>, or its end.</summary>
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

    /// <summary>Forgets everyone, for a fresh start of the screens.</summary>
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
