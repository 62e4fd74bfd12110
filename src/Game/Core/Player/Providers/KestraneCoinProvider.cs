/*
 * Forwards the coin interface to CurrencyController and keeps no balance of its own.
 */
using Kestrane.Game.Core.Player.Economy;

namespace Kestrane.Game.Core.Player.Providers;

/// <summary>Offers the word game's coins to the story and to the rewards.</summary>
public sealed class KestraneCoinProvider : ICoinProvider
{
    const string AdventureGrantSource = "adventure_grant";

    /// <summary>
    /// OnCoinsChanged already exists here, since property initializers run before the constructor's
    /// body. Each instance adds its own subscription.
    /// </summary>
    public KestraneCoinProvider() => CurrencyController.OnBallanceIncreased.Add(OnCoinsChanged.Raise);

    public int Coins => CurrencyController.GetBalance();

    public Listeners<int> OnCoinsChanged { get; } = new();

    public void AddCoins(int amount)
    {
        if (amount > 0)
            CurrencyController.CreditBalance(amount, AdventureGrantSource);
    }

    /// <summary>
    /// An amount of 0 or less succeeds without reaching the controller.
    /// </summary>
    public bool SpendCoins(int amount) => amount <= 0 || CurrencyController.DebitBalance(amount);

    public bool HasEnoughCoins(int amount) => Coins >= amount;
}
