namespace Kestrane.Game.Foundation.Devices;

/// <summary>The bar that phones show above a game. A window has none: nothing happens.</summary>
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
