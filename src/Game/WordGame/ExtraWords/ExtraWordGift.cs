using Kestrane.Game.Core.Economy;
using Kestrane.Game.Core.Progress;

namespace Kestrane.Game.WordGame.ExtraWords;

/// <summary>Extra words fill a gift of coins. Once a player has shown what they can, it takes more words and pays more.</summary>
static class ExtraWordGift
{
    const int HigherTarget = 10;
    const double CoinsForWord = 2.5;

    public static readonly Signal OnClaimed = new();

    public static int Words => Prefs.ExtraProgress;

    public static int Target => Prefs.ExtraTarget;

    public static bool IsFull => Words >= Target;

    /// <summary>What a claim pays: this gift, and each further one that the words fill.</summary>
    public static int Coins => Open().Coins;

    public static void Add()
    {
        Prefs.ExtraProgress++;
        Prefs.TotalExtraAdded++;
    }

    /// <summary>Pays all gifts that are full. The words that are left over are in the next one.</summary>
    public static void Claim()
    {
        if (!IsFull)
            return;
        (var coins, Prefs.ExtraProgress, Prefs.ExtraTarget) = Open();
        CurrencyController.CreditBalance(coins, "extra_words");
        OnClaimed.Raise();
    }

    static (int Coins, int Words, int Target) Open()
    {
        var (coins, words, target) = (0, Words, Target);
        do
        {
            coins += (int)Math.Round(target * CoinsForWord);
            words -= target;
            if (Prefs.TotalExtraAdded > HigherTarget)
                target = HigherTarget;
        }
        while (words >= target);
        return (coins, words, target);
    }
}
