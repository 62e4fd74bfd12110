/*
 * Keeps the counter in step with StreakController through its signal, so a reset shows without a
 * direct call.
 */
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.WordGame.Praise;

/// <summary>Shows the streak, and ends it at a wrong word.</summary>
sealed class StreakBalance(Counter counter) : Component
{
    protected override void OnCreated()
    {
        StreakController.OnStreakChanged.Add(() => counter.CountTo(StreakController.GetBalance(), 0.2), this);
        WordRegion.OnWrongWord.Add(_ => End(), this);
    }

    static void End()
    {
        // Asked before the reset, which would leave 0; without a streak nothing shakes.
        if (StreakController.GetBalance() > 0)
            MainController.Instance.Shake();
        StreakController.ResetStreak();
    }
}
