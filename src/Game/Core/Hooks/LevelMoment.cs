namespace Kestrane.Game.Core.Hooks;

/// <summary>What a <see cref="LevelReport"/> tells of.</summary>
public enum LevelMoment
{
    Started,
    Resumed,

    /// <summary>Coins or a booster were spent, or were lacking.</summary>
    Helped,
    Ended,
}
