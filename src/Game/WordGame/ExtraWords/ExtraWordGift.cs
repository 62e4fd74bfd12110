using Kestrane.Game.Economy;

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

    public static int Coins => (int)Math.Round(Target * CoinsForWord);

    public static void Add()
    {
        Prefs.ExtraProgress++;
        Prefs.TotalExtraAdded++;
    }

    /// <summary>Pays a full gift. Words that had no room in it are in the next one.</summary>
    public static void Claim()
    {
        if (!IsFull)
            return;
        CurrencyController.CreditBalance(Coins, "extra_words");
        Prefs.ExtraProgress -= Target;
        if (Prefs.TotalExtraAdded > HigherTarget)
            Prefs.ExtraTarget = HigherTarget;
        OnClaimed.Raise();
    }
}
