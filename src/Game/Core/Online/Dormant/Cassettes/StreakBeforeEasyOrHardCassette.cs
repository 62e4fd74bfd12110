namespace Kestrane.Game.Core.Online.Dormant.Cassettes;

/// <summary>The streak rules of all trophy brackets.</summary>
public sealed record StreakBeforeEasyOrHardCassette(BucketStreakInfo[] PVP_Streaks);
