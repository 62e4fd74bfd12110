using Kestrane.Game.Core.Manager;

namespace Kestrane.Game.WordGame.LevelEnd;

/// <summary>Decides how many coins a won level pays: mostly the least, now and then some more.</summary>
public static class LevelReward
{
    const double Spread = 5;
    const double Most = 15;

    public static int Draw()
    {
        var game = QVGameManager.Instance;
        return From(game.LevelRewardMean, game.MinCoinRewardOnCompletion, Rng.Shared.Unit(), Rng.Shared.Unit());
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
