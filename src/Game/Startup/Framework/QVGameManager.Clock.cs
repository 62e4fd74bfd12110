using Kestrane.Game.Foundation;

namespace Kestrane.Game.Startup.Framework;

/// <content>The time that all features live by.</content>
public abstract partial class QVGameManager<T>
{
    protected const string AdvancedDaysKey = "AdvancedDays";

    static readonly PerGame<int> advancingDays = new(() => 0);

    /// <summary>Whole days that testers put the clock ahead.</summary>
    public static int AdvancingDays
    {
        get => advancingDays.Value;
        set => advancingDays.Value = value;
    }

    public static DateTime GetUtcNow(bool applyAdvanceDays = true) =>
        NetworkInfo.GetUtcTime().AddDays(applyAdvanceDays ? AdvancingDays : 0);

    /// <summary><see cref="GetUtcNow"/> in units of 100 ns.</summary>
    public static long GetUtcNowTicks(bool applyAdvanceDays = true) => GetUtcNow(applyAdvanceDays).Ticks;

    /// <summary><see cref="GetUtcNow"/> in whole seconds since 1970.</summary>
    public static long GetUtcNowUnixTimestamp(bool applyAdvanceDays = true) =>
        (long)(GetUtcNow(applyAdvanceDays) - DateTime.UnixEpoch).TotalSeconds;
}
