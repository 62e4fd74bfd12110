namespace Kestrane.Game.WordGame.Praise;

/// <summary>A flame on its way to the streak.</summary>
public sealed class StreakFly : CounterFly
{
    public override void OnMoveComplete()
    {
        base.OnMoveComplete();
        StreakController.CreditStreak(1);
    }
}
