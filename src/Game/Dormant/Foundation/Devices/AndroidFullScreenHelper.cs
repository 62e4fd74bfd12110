namespace Kestrane.Game.Dormant.Foundation.Devices;

/// <summary>Shows or hides the system's bars. On a desktop these are the window's frame and the task bar.</summary>
public static class AndroidFullScreenHelper
{
    public static void ShowStatusBar(bool fullScreen) => GameInstance.Current.Host.IsFullScreen = fullScreen;
}
