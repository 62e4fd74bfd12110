namespace Kestrane.Game.Economy;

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
        CurrencyController.OnBalanceChanged.Add(Follow, counter);
        return counter;

        // Coins that are won are counted, those that are spent are gone.
        void Follow()
        {
            var balance = CurrencyController.GetBalance();
            if (balance > counter.Value)
                counter.CountTo(balance, 0.5);
            else
                counter.Set(balance);
        }
    }
}
