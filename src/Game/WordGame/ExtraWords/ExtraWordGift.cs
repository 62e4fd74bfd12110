using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Economy;

namespace Kestrane.Game.WordGame.ExtraWords;

/// <summary>Extra words fill a gift of coins. Later gifts need more words and pay more.</summary>
static class ExtraWordGift
{
    public const string Picture = "UI/WordJar";

    const int HigherTarget = 10;
    const double CoinsForWord = 2.5;

    public static readonly Signal OnClaimed = new();

    public static int Words => Prefs.ExtraProgress;

    public static int Target => Prefs.ExtraTarget;

    public static bool IsFull => Words >= Target;

    /// <summary>What a claim pays.</summary>
    public static int Coins => (int)Math.Round(Target * CoinsForWord);

    /// <summary>The progress; words beyond the target count towards the next gift.</summary>
    public static string ProgressText => $"{Math.Min(Words, Target)}/{Target}";

    public static void Add()
    {
        Prefs.ExtraProgress++;
        Prefs.TotalExtraAdded++;
    }

    /// <summary>Pays one gift and carries the remaining words over.</summary>
    public static void Claim()
    {
        if (!IsFull)
            return;
        var coins = Coins;
        Prefs.ExtraProgress -= Target;
        if (Prefs.TotalExtraAdded > HigherTarget)
            Prefs.ExtraTarget = HigherTarget;
        CurrencyController.CreditBalance(coins, "extra_words");
        OnClaimed.Raise();
    }
}
