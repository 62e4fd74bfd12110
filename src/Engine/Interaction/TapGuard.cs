namespace Kestrane.Engine.Interaction;

/// <summary>
/// Keeps a button from presses that were meant for what was there before; <see cref="TapRun"/> asks it. All times are in seconds.
/// </summary>
/// <param name="Sight">How long it takes no press after it has appeared, or has begun to do something else.</param>
/// <param name="Pause">How long nothing must have been pressed at its place, unless it was this button itself.</param>
/// <param name="Patience">Who has gone on pressing there for so long means it all the same.</param>
public sealed record TapGuard(double Sight, double Pause, double Patience = double.PositiveInfinity)
{
    /// <summary>How long after a press the next one still belongs to it.</summary>
    public const double DoubleClick = 0.45;

    /// <summary>How long it takes until somebody who is pressing sees that something else is there now.</summary>
    public const double SecondsToSee = 1;

    /// <summary>How far a finger strays between two quick taps at one place. Small buttons stand further apart.</summary>
    public const float PlaceInches = 0.15f;

    const double QuickestAim = 0.6;

    /// <summary>For what leaves a screen or starts something. Whoever insists gets through.</summary>
    public static readonly TapGuard Leaving = new(QuickestAim, SecondsToSee, Patience: 3);

    /// <summary>For what spends or buys where the player has gone for that.</summary>
    public static readonly TapGuard Buying = new(QuickestAim, SecondsToSee);

    /// <summary>For what spends at one tap in the middle of the game. Nobody needs it sooner.</summary>
    public static readonly TapGuard Tool = new(Sight: 2, Pause: 1.7) { Inches = 0.4f };

    /// <summary>How far around a press its place reaches. A finger that hammers strays further than one that taps twice.</summary>
    public float Inches { get; private init; } = PlaceInches;
}
