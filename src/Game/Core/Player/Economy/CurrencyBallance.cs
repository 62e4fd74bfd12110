namespace Kestrane.Game.Core.Player.Economy;

/// <summary>Keeps a counter at the player's balance. It counts up to a higher one, and shows a lower one at once.</summary>
public sealed class CurrencyBallance(Counter counter) : Component
{
    /// <summary>Whether it counts up; if not, it shows a higher balance at once too.</summary>
    public bool AnimateOnIncrease { get; init; } = true;

    public double CountDuration { get; init; } = 0.5;

    /// <summary>By how much the coin grows for a moment when the counting begins.</summary>
    public float PunchScale { get; init; } = 0.2f;

    protected override void OnCreated() => CurrencyController.OnBalanceChanged.Add(Follow, this);

    void Follow()
    {
        var balance = CurrencyController.GetBalance();
        if (AnimateOnIncrease && balance > counter.Value)
            counter.CountTo(balance, CountDuration, PunchScale);
        else if (balance != counter.Value)
            counter.Set(balance);
    }
}
