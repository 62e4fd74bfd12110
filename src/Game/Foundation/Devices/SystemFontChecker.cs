namespace Kestrane.Game.Foundation.Devices;

/// <summary>How large and how bold the player's system writes. Desktops leave that to each program: it is always the usual.</summary>
public static class SystemFontChecker
{
    public static bool IsSystemFontBold() => false;

    /// <summary>From 0, small, to 3, huge.</summary>
    public static int GetSystemFontSize() => 1;
}
