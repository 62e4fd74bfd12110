namespace Kestrane.Game.Foundation.Clock;

/// <summary>The date and time that all features live by: the network's where it is known, and as testers have shifted it.</summary>
public static class GameTime
{
    static readonly PerGame<int> advancingDays = new(() => 0);

    /// <summary>Whole days that testers put the clock ahead.</summary>
    public static int AdvancingDays { get => advancingDays.Value; set => advancingDays.Value = value; }

    public static DateTime UtcNow => NetworkInfo.GetUtcTime().AddDays(AdvancingDays);
}
