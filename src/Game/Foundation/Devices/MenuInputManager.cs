namespace Kestrane.Game.Foundation.Devices;

/// <summary>Back key queries for menus.</summary>
public static class MenuInputManager
{
    /// <summary>Whether the key was pressed in this frame.</summary>
    public static bool BackPress() => BackKey.WentDown;

    public static void QuitGame() => GameInstance.Current.Quit();

    /// <summary>Quits without confirmation: no progress is lost by leaving.</summary>
    public static void QuitGamePopup()
    {
    }
}
