namespace Kestrane.Game.Foundation.Clock;

/// <summary>The date and time that all features use: network time if it is enabled, plus a tester's offset.</summary>
public static class GameTime
{
    static readonly PerGame<int> advancingDays = new(() => 0);

    /// <summary>The days by which a tester has advanced the clock.</summary>
    public static int AdvancingDays { get => advancingDays.Value; set => advancingDays.Value = value; }

    public static DateTime UtcNow => NetworkInfo.GetUtcTime().AddDays(AdvancingDays);

    /// <summary>The time until the player's next day begins, which is at midnight in their own time zone.</summary>
    public static TimeSpan UntilTomorrow => Time.ToUtc(Time.ToLocal(UtcNow).Date.AddDays(1)) - UtcNow;
}
