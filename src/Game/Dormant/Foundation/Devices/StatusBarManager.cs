namespace Kestrane.Game.Dormant.Foundation.Devices;

/// <summary>The status bar of a phone. A window has none, so the calls have no effect.</summary>
public static class StatusBarManager
{
    public static void Show(bool isShow)
    {
    }

    public static void BarStyle(int style)
    {
    }

    public static void BarAnim(int anim)
    {
    }
}
