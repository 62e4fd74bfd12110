namespace Kestrane.Game.Core.Player.Economy;

/// <summary>Builds counters of the player's coins.</summary>
public static class CoinCounters
{
    /// <summary>A counter that stays as it is until coins fly to it.</summary>
    /// <param name="parent">The parent node.</param>
    /// <param name="place">Where it stands.</param>
    /// <param name="toCome">Coins that are paid already, but are left out until they are seen to arrive.</param>
    public static Counter PrizeCounter(this Node parent, Place place, int toCome = 0) =>
        parent.Counter("Icons/Coin", place, Math.Max(0, CurrencyController.GetBalance() - toCome));

    /// <summary>A counter that always shows what the player has.</summary>
    public static Counter CoinCounter(this Node parent, Place place, Action? onPlus = null)
    {
        var counter = parent.Counter("Icons/Coin", place, CurrencyController.GetBalance(), onPlus);
        counter.Node.Add(new CurrencyBallance(counter));
        return counter;
    }
}
