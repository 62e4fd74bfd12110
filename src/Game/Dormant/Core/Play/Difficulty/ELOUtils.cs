using System.Globalization;
using Kestrane.Game.Core.Play.Difficulty;

namespace Kestrane.Game.Dormant.Core.Play.Difficulty;

/// <summary>The formulas of the rating.</summary>
public static class ELOUtils
{
    public static float PredictedWinRate(float playerElo, float deckElo) =>
        1 / (MathF.Pow(10, (deckElo - playerElo) / EloConfig.ScaleDivisor) + 1);

    /// <param name="playerElo">The player's rating before.</param>
    /// <param name="deckElo">The game's rating.</param>
    /// <param name="K">The most that one result changes.</param>
    /// <param name="won">The result.</param>
    /// <param name="scale">How much this game counts; 1 for a whole one.</param>
    public static float NewElo(float playerElo, float deckElo, float K, bool won, float scale) =>
        playerElo + ((won ? 1 : 0) - PredictedWinRate(playerElo, deckElo)) * K * scale;

    /// <summary>The rating of a game that the player wins with a given chance.</summary>
    public static float GetTargetedElo(float playerElo, float winrate)
    {
        var chance = Math.Clamp(winrate, 0.01f, 0.99f);
        return playerElo + EloConfig.ScaleDivisor * MathF.Log10((1 - chance) / chance);
    }

    /// <param name="lastNGames">1 for a win, 0 for a loss, -1 for no game.</param>
    /// <param name="minGamePlayed">With fewer games the configured default is answered; below 0 for the configured
    /// number.</param>
    public static float CheckWinRate(IEnumerable<int>? lastNGames, int minGamePlayed = -1)
    {
        var games = (lastNGames ?? []).Where(result => result >= 0).ToList();
        var needed = minGamePlayed < 0 ? EloConfig.MinGamesForWinRate : minGamePlayed;
        return games.Count >= Math.Max(1, needed)
            ? Math.Min(1, games.Sum() / (float)games.Count)
            : EloConfig.DefaultWinRateIfNoData;
    }

    /// <summary>Turns "3:14:0" into the Base64 of these bytes.</summary>
    /// <exception cref="FormatException">A part is no number from 0 to 255.</exception>
    public static string CompressDeck(string deckStr) => Convert.ToBase64String([.. deckStr.Split(':').Select(part =>
        byte.TryParse(
            part, CultureInfo.InvariantCulture, out var card) ? card : throw new FormatException($"'{part}' is no card."))]);

    public static string DecompressDeck(string compressedStr) => string.Join(':', Convert.FromBase64String(compressedStr));
}
