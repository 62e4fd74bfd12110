namespace Kestrane.Game.App.DevTools;

/// <summary>Where developer alerts would be raised. This game has no channel for them, so they are dropped.</summary>
public static class DebugAlert
{
    public static void ShowPopup(string title, string message)
    {
    }

    public static void SlackAlert(string message, bool withStack = false, int stackLineLimit = 0, int stackSkipLines = 0)
    {
    }
}
