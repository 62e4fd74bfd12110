namespace Kestrane.Game.Dormant.Core.Online.Cassettes;

/// <summary>The streak rules of all trophy brackets.</summary>
public sealed record StreakBeforeEasyOrHardCassette(BucketStreakInfo[] PVP_Streaks);
