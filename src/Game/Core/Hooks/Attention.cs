using System.Collections;

namespace Kestrane.Game.Core.Hooks;

/// <summary>Whether the player is busy. What opens or acts by itself asks here first, and waits until they are free.</summary>
public static class Attention
{
    static readonly PerGame<Holds> holds = new(() => new());

    public static bool IsTaken => TakenBy.Any();

    /// <summary>
    /// All that the player is busy with: fingers, windows with ads and the store among them, a moving curtain, and who has said
    /// so with <see cref="HoldWhile"/>.
    /// </summary>
    public static IEnumerable<object> TakenBy =>
        Pointer.Touches.Concat<object>(BackKey.Covers).Concat(holds.Value.Busy).Concat(Find.All<Fader>());

    /// <summary>Keeps the player's attention while something goes on that is no window, such as an episode or a celebration.</summary>
    public static void HoldWhile(Component owner, Func<bool> isBusy) => holds.Value.Add(owner, isBusy);

    /// <summary>Does something as soon as the player is free, at once if they are, unless its owner is gone by then.</summary>
    public static void WhenFree(Component owner, Action then)
    {
        owner.Run(Steps());

        IEnumerator Steps()
        {
            while (IsTaken)
                yield return null;
            then();
        }
    }
}
