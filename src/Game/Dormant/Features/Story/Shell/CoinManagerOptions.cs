/*
 * Console commands that read and change the story's coin balance through one CoinManager per game.
 * The balance itself is in the preferences, so it outlasts that object, while listeners and labels
 * belong to the instance.
 */
using Kestrane.Game.Features.Story.Shell;

namespace Kestrane.Game.Dormant.Features.Story.Shell;

/// <summary>The story's own purse in the console.</summary>
static class CoinManagerOptions
{
    const string Category = "Story Purse";

    static readonly PerGame<CoinManager> purse = new(() => new());

    [DebugOption(Category)]
    static int Balance => purse.Value.Coins;

    [DebugOption(Category, "Add 100 Coins")]
    static void DebugAdd100Coins() => purse.Value.AddCoins(100);

    /// <summary>
    /// Discards the result, which is always false; the balance stays as it is, and a balance below
    /// 900 only adds a log line.
    /// </summary>
    [DebugOption(Category)]
    static void PurchaseExtraMoves() => purse.Value.PurchaseExtraMoves();

    [DebugOption(Category, "Reset Coins")]
    static void DebugResetCoins()
    {
        // The setter stores the value and raises OnCoinsChanged, but neither OnCoinsEarned nor
        // OnCoinsSpent.
        purse.Value.Coins = StoryModeConfig.StartingCoins;
        Log.Info($"[CoinManager] Reset to {Balance} coins");
    }

    [DebugOption(Category, "Set Zero Coins")]
    static void DebugSetZeroCoins()
    {
        purse.Value.Coins = 0;
        Log.Info("[CoinManager] Set to 0 coins");
    }

    [DebugOption(Category, "Log Storage Mode")]
    static void DebugLogStorageMode()
    {
        Log.Info("[CoinManager] The balance is stored in the local preferences");
        Log.Info($"[CoinManager] Current balance: {Balance}");
    }
}
