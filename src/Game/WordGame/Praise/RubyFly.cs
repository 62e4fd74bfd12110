using Kestrane.Game.Core.Economy;

namespace Kestrane.Game.WordGame.Praise;

/// <summary>A coin on its way to the player's others.</summary>
public sealed class RubyFly : CounterFly
{
    /// <summary>Whether it is paid when it lands; if not, it only shows what was paid.</summary>
    public bool CreditCoins { get; init; }

    /// <summary>What for, as reports name it.</summary>
    public string CoinsGrantReason { get; init; } = "";

    public override void OnMoveComplete()
    {
        base.OnMoveComplete();
        if (CreditCoins)
            CurrencyController.CreditBalance(1, CoinsGrantReason);
    }
}
