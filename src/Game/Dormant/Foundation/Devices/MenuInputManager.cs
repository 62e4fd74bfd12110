namespace Kestrane.Game.Dormant.Foundation.Devices;

/// <summary>Back key queries for menus. The game uses <c>BackKey</c>.</summary>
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
