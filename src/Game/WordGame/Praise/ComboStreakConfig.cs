namespace Kestrane.Game.WordGame.Praise;

/// <summary>When combo streaks are introduced; by default never.</summary>
public sealed record ComboStreakConfig
{
    public int unlockLevel = int.MaxValue;

    public static ComboStreakConfig CreateDefault() => new();
}
