using Kestrane.Game.Core.Player.Providers;
using Kestrane.Game.Features.Story.Shell;

namespace Kestrane.Game.Dormant.Features.Story.Shell;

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

    readonly List<Label> coinDisplayTexts = [];

    public static bool HasSpentCoins => QVPrefs.GetInt(KEY_HAS_SPENT_COINS) == 1;

    public Listeners<int> OnCoinsChanged { get; } = new();

    /// <summary>Raised with the amount and the new balance.</summary>
    public Listeners<int, int> OnCoinsSpent { get; } = new();

    /// <inheritdoc cref="OnCoinsSpent"/>
    public Listeners<int, int> OnCoinsEarned { get; } = new();

    public int Coins
    {
        get => QVPrefs.GetInt(KEY_COINS, StoryModeConfig.StartingCoins);
        set
        {
            QVPrefs.SetInt(KEY_COINS, Math.Max(value, 0));
            RefreshCoinDisplay();
            OnCoinsChanged.Raise(Coins);
        }
    }

    public bool CanAffordExtraMoves => HasEnoughCoins(EXTRA_MOVES_COST);

    public static bool IsFirstRunForPellamor() => QVPrefs.GetInt(KEY_FIRST_RUN, 1) == 1;

    public static void MarkFirstRunComplete() => QVPrefs.SetInt(KEY_FIRST_RUN, 0);

    public bool HasEnoughCoins(int amount) => Coins >= amount;

    public void AddCoins(int amount)
    {
        if (amount < 1)
            return;
        Coins += amount;
        OnCoinsEarned.Raise(amount, Coins);
        Log.Info($"[CoinManager] Added {amount} coins. New balance: {Coins}");
    }

    public bool SpendCoins(int amount)
    {
        if (amount <= 0)
            return true;
        if (!HasEnoughCoins(amount))
        {
            Log.Info($"[CoinManager] Cannot spend {amount} coins. Balance: {Coins}");
            return false;
        }

        Coins -= amount;
        if (!HasSpentCoins)
            Log.Info("[CoinManager] First coin spend - marked as potential payer (1.5x ad cooldown, level 30 threshold)");
        QVPrefs.SetInt(KEY_HAS_SPENT_COINS, 1);
        OnCoinsSpent.Raise(amount, Coins);
        Log.Info($"[CoinManager] Spent {amount} coins. New balance: {Coins}");
        return true;
    }

    /// <summary>Always false: word levels have no limit on moves, so there are none to sell.</summary>
    public bool PurchaseExtraMoves()
    {
        if (!CanAffordExtraMoves)
            Log.Info($"[CoinManager] Cannot afford extra moves. Cost: {EXTRA_MOVES_COST}, Balance: {Coins}");
        return false;
    }

    public void AwardLevelCompleteBonus(int stars)
    {
        stars = Math.Clamp(stars, 1, 3);
        var reward = LEVEL_COMPLETE_REWARD_BASE + COINS_PER_STAR * stars;
        AddCoins(reward);
        Log.Info($"[CoinManager] Level complete reward: {reward} coins ({stars} stars)");
    }

    /// <summary>Keeps a label at the balance for as long as it lives.</summary>
    public void RegisterCoinDisplay(Label text)
    {
        if (!coinDisplayTexts.Contains(text))
            coinDisplayTexts.Add(text);
        RefreshCoinDisplay();
    }

    public void RefreshCoinDisplay()
    {
        coinDisplayTexts.RemoveAll(text => text.IsDestroyed);
        coinDisplayTexts.ForEach(text => text.Text = $"{Coins:N0}");
    }
}
