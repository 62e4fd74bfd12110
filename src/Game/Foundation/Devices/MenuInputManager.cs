namespace Kestrane.Game.Foundation.Devices;

/// <summary>What menus ask of the back key.</summary>
public static class MenuInputManager
{
    /// <summary>Whether it went down in this frame.</summary>
    public static bool BackPress() => BackKey.WentDown;

    public static void QuitGame() => GameInstance.Current.Quit();

    /// <summary>Nobody is asked: nothing that a player has is lost by leaving.</summary>
    public static void QuitGamePopup()
    {
    }
}
