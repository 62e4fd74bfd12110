namespace Kestrane.Game.Economy;

/// <summary>Builds counters that always show what the player has.</summary>
public static class CoinCounters
{
    public static Counter CoinCounter(this Node parent, Place place, Action? onPlus = null)
    {
        var counter = parent.Counter("Icons/Coin", place, CurrencyController.GetBalance(), onPlus);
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
