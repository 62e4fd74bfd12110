namespace Kestrane.Game.Dormant.Foundation.Devices;

/// <summary>
/// The system's font size and bold text settings. Desktops leave those to each program, so they are always the defaults.
/// </summary>
public static class SystemFontChecker
{
    public static bool IsSystemFontBold() => false;

    /// <summary>From 0, small, to 3, huge.</summary>
    public static int GetSystemFontSize() => 1;
}
