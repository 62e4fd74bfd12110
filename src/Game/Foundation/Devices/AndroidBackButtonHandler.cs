namespace Kestrane.Game.Foundation.Devices;

/// <summary>
/// The back key closes the most recently opened dialog, or minimises the game when none is open. Dialogs register through
/// <see cref="QVDialogMono"/>, other code with its own callback.
/// </summary>
public sealed partial class AndroidBackButtonHandler : StrictSingleton<AndroidBackButtonHandler>
{
    double usedAt = double.NegativeInfinity;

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

    public void MinimizeGame() => Game.Host.Minimize();

    // Who closes several windows in a row does not mean the game's own.
    protected override void OnUpdate()
    {
        if (BackKey.IsUsed)
            usedAt = Time.UnscaledNow;
        else if (BackKey.WentDown && Time.UnscaledNow - usedAt >= TapGuard.SecondsToSee)
            MinimizeGame();
    }
}
