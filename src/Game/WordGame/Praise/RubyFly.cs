using Kestrane.Game.Core.Player.Economy;

namespace Kestrane.Game.WordGame.Praise;

/// <summary>A coin that flies to the balance.</summary>
public sealed class RubyFly : CounterFly
{
    /// <summary>Whether it is credited on landing; if not, it is only visual.</summary>
    public bool CreditCoins { get; init; }

    /// <summary>The reason, as named in analytics.</summary>
    public string CoinsGrantReason { get; init; } = "";

    public override void OnMoveComplete()
    {
        base.OnMoveComplete();
        if (CreditCoins)
            CurrencyController.CreditBalance(1, CoinsGrantReason);
    }
}
