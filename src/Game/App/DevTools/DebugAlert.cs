namespace Kestrane.Game.App.DevTools;

/// <summary>Alerts for the studio of other games, who have a channel for them. Here nothing happens.</summary>
public static class DebugAlert
{
    public static void ShowPopup(string title, string message)
    {
    }

    public static void SlackAlert(string message, bool withStack = false, int stackLineLimit = 0, int stackSkipLines = 0)
    {
    }
}
