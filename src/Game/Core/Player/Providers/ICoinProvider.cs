namespace Kestrane.Game.Core.Player.Providers;

/// <summary>A coin balance.</summary>
public interface ICoinProvider
{
    int Coins { get; }

    /// <summary>Raised with the new balance.</summary>
    Listeners<int> OnCoinsChanged { get; }

    /// <summary>Amounts below 1 change nothing.</summary>
    void AddCoins(int amount);

    /// <summary>False, and nothing changes, when the balance is short. Amounts below 1 are free.</summary>
    bool SpendCoins(int amount);

    bool HasEnoughCoins(int amount);
}
