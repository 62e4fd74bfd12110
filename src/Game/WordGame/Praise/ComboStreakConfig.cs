namespace Kestrane.Game.WordGame.Praise;

/// <summary>When players get to know combo streaks: never, unless it is said otherwise.</summary>
public sealed record ComboStreakConfig
{
    public int unlockLevel = int.MaxValue;

    public static ComboStreakConfig CreateDefault() => new();
}
