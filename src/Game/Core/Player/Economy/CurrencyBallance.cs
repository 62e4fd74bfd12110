namespace Kestrane.Game.Core.Player.Economy;

/// <summary>Lets a counter follow what the player has: coins that are won are counted, those that are spent are gone.</summary>
public sealed class CurrencyBallance(Counter counter) : Component
{
    /// <summary>Whether won coins are counted; if not, they are just there.</summary>
    public bool AnimateOnIncrease { get; init; } = true;

    public double CountDuration { get; init; } = 0.5;

    /// <summary>How far the coin jumps at it.</summary>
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
