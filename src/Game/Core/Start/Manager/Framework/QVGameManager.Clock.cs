namespace Kestrane.Game.Core.Start.Manager.Framework;

/// <content>The manager's names for <see cref="GameTime"/>, which the game itself asks.</content>
public abstract partial class QVGameManager<T>
{
    public const string AdvancedDaysKey = "AdvancedDays";

    /// <summary>The days by which a tester has advanced the clock.</summary>
    public static int AdvancingDays
    {
        get => GameTime.AdvancingDays;
        set => GameTime.AdvancingDays = value;
    }

    public static DateTime GetUtcNow(bool applyAdvanceDays = true) =>
        applyAdvanceDays ? GameTime.UtcNow : NetworkInfo.GetUtcTime();

    /// <summary><see cref="GetUtcNow"/> in units of 100 ns.</summary>
    public static long GetUtcNowTicks(bool applyAdvanceDays = true) => GetUtcNow(applyAdvanceDays).Ticks;
}
