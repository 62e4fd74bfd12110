namespace Kestrane.Game.Startup;

/// <summary>The game manager.</summary>
public static class QVGameManager
{
    public static DateTime GetUtcNow(bool applyAdvanceDays = true) => Time.UtcNow;

    public static long GetUtcNowTicks(bool applyAdvanceDays = true) => GetUtcNow(applyAdvanceDays).Ticks;
}
