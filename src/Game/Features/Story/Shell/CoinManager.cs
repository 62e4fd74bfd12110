using Kestrane.Game.Core.Providers;

namespace Kestrane.Game.Features.Story.Shell;

/// <summary>
/// A purse of the story's own, for a host that has no coins. This game has one balance everywhere, so no scene carries it
/// and <see cref="GameServices"/> refuses it.
/// </summary>
public sealed class CoinManager : ICoinProvider
{
    const string KEY_COINS = "PQ_Coins";
    const string KEY_HAS_SPENT_COINS = "PQ_HasSpentCoins";
    const string KEY_FIRST_RUN = "PQ_FirstRun";
    const int EXTRA_MOVES_COST = 900;
    const int LEVEL_COMPLETE_REWARD_BASE = 50;
    const int COINS_PER_STAR = 25;

    public static bool HasSpentCoins => QVPrefs.GetInt(KEY_HAS_SPENT_COINS) == 1;

    public static bool IsFirstRun => QVPrefs.GetInt(KEY_FIRST_RUN, 1) == 1;

    public Listeners<int> OnCoinsChanged { get; } = new();

    /// <summary>Tells the amount and the new balance.</summary>
    public Listeners<int, int> OnCoinsSpent { get; } = new();

    /// <inheritdoc cref="OnCoinsSpent"/>
    public Listeners<int, int> OnCoinsEarned { get; } = new();

    public int Coins
    {
        get => QVPrefs.GetInt(KEY_COINS, StoryModeConfig.StartingCoins);
        set
        {
            QVPrefs.SetInt(KEY_COINS, Math.Max(value, 0));
            OnCoinsChanged.Raise(Coins);
        }
    }

    public bool CanAffordExtraMoves => HasEnoughCoins(EXTRA_MOVES_COST);

    public static void MarkFirstRunComplete() => QVPrefs.SetInt(KEY_FIRST_RUN, 0);

    public bool HasEnoughCoins(int amount) => Coins >= amount;

    public void AddCoins(int amount)
    {
        if (amount < 1)
            return;
        Coins += amount;
        OnCoinsEarned.Raise(amount, Coins);
    }

    public bool SpendCoins(int amount)
    {
        if (amount <= 0)
            return true;
        if (!HasEnoughCoins(amount))
            return false;
        Coins -= amount;
        QVPrefs.SetInt(KEY_HAS_SPENT_COINS, 1);
        OnCoinsSpent.Raise(amount, Coins);
        return true;
    }

    public void AwardLevelCompleteBonus(int stars) =>
        AddCoins(LEVEL_COMPLETE_REWARD_BASE + COINS_PER_STAR * Math.Clamp(stars, 1, 3));
}
