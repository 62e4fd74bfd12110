namespace Kestrane.Game.Core.Manager.Framework;

/// <content>The time that all features live by.</content>
public abstract partial class QVGameManager<T>
{
    public const string AdvancedDaysKey = "AdvancedDays";

    /// <summary>Whole days that testers put the clock ahead.</summary>
    public static int AdvancingDays
    {
        get => GameTime.AdvancingDays;
        set => GameTime.AdvancingDays = value;
    }

    public static DateTime GetUtcNow(bool applyAdvanceDays = true) =>
        applyAdvanceDays ? GameTime.UtcNow : NetworkInfo.GetUtcTime();

    /// <summary><see cref="GetUtcNow"/> in units of 100 ns.</summary>
    public static long GetUtcNowTicks(bool applyAdvanceDays = true) => GetUtcNow(applyAdvanceDays).Ticks;

    /// <summary><see cref="GetUtcNow"/> in whole seconds since 1970.</summary>
    public static long GetUtcNowUnixTimestamp(bool applyAdvanceDays = true) =>
        (long)(GetUtcNow(applyAdvanceDays) - DateTime.UnixEpoch).TotalSeconds;
}
