namespace Kestrane.Game.Core.Economy;

/// <summary>Builds counters of the player's coins.</summary>
public static class CoinCounters
{
    /// <summary>One that stays as it is until coins fly to it.</summary>
    public static Counter PrizeCounter(this Node parent, Place place, Action? onPlus = null) =>
        parent.Counter("Icons/Coin", place, CurrencyController.GetBalance(), onPlus);

    /// <summary>One that always shows what the player has.</summary>
    public static Counter CoinCounter(this Node parent, Place place, Action? onPlus = null)
    {
        var counter = parent.PrizeCounter(place, onPlus);
        counter.Node.Add(new CurrencyBallance(counter));
        return counter;
    }
}
