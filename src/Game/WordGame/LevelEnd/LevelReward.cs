using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.WordGame.LevelEnd;

/// <summary>
/// The coins of a won level: mostly the least, now and then some more. They are owed from the moment that they are shown, and
/// paid when the player goes on, or at the next start.
/// </summary>
public static class LevelReward
{
    const double Spread = 5;
    const double Most = 15;
    const string OwedKey = "level_end_coins_owed";

    // In the 2026 interface the level-end event has reported the coins already.
    static string Reason => ExperimentHelper.IsUpdate2026Enabled() ? "" : "level_end_coins";

    public static int Draw()
    {
        var game = QVGameManager.Instance;
        return From(game.LevelRewardMean, game.MinCoinRewardOnCompletion, Rng.Shared.Unit(), Rng.Shared.Unit());
    }

    public static void Owe(int coins) => QVPrefs.SetInt(OwedKey, coins);

    public static void Pay(int coins) => PayInstead(coins, Reason);

    /// <summary>Pays other coins in place of the level's own.</summary>
    public static void PayInstead(int coins, string reason = "") =>
        SaveTransaction.Run(() =>
        {
            Owe(0);
            CurrencyController.CreditBalance(coins, reason);
        });

    /// <summary>For a player whose game ended on the level-complete screen.</summary>
    public static void PayWhatIsOwed()
    {
        if (QVPrefs.GetInt(OwedKey) is > 0 and var coins)
            PlayMark.Ignore(() => Pay(coins));
    }

    /// <param name="mean">What it would be on average if there were no bounds.</param>
    /// <param name="least">The lower bound; the upper one counts for more.</param>
    /// <param name="distance">A random number from 0 to 1: how far it is from the mean.</param>
    /// <param name="side">Another one: to which side.</param>
    public static int From(double mean, int least, double distance, double side)
    {
        var normal = Math.Sqrt(-2 * Math.Log(1 - distance)) * Math.Sin(2 * Math.PI * (1 - side));
        return (int)Math.Round(Math.Min(Math.Max(mean + Spread * normal, least), Most));
    }
}
