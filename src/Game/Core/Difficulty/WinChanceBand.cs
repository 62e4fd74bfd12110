using System.Text.Json.Serialization;

namespace Kestrane.Game.Core.Difficulty;

/// <summary>How hard a game is meant to be. The numbers are stored.</summary>
public enum GamePhase
{
    WARMUP,
    ENGAGEMENT,
    CHALLENGING,
    VERYHARD,
    BALANCED,
    EASY,
    VERYEASY,
}

/// <summary>The chances of winning that the next game should give the player.</summary>
public abstract record WinChanceBand(
    string category, float predictedWinRateMin, float predictedWinRateMax, bool allowConsecutive, bool allowAfterLoss)
{
    [JsonIgnore]
    public GamePhase Phase => OnboardingPhaseManager.ParseGamePhase(category);

    internal string Target => $"WinRate target: {predictedWinRateMin * 100:F0}-{predictedWinRateMax * 100:F0}%";
}

/// <summary>A phase that a new player stays in for some games or wins.</summary>
public sealed record OnBoardingGameMode(
    string category = "", float predictedWinRateMin = 0, float predictedWinRateMax = 0, int maxGames = 0, int maxWins = 0,
    bool allowConsecutive = false, bool allowAfterLoss = false)
    : WinChanceBand(category, predictedWinRateMin, predictedWinRateMax, allowConsecutive, allowAfterLoss);

/// <summary>A bucket that later games are drawn from by chance.</summary>
public sealed record MainGameMode(
    string category = "", float predictedWinRateMin = 0, float predictedWinRateMax = 0, float chancePercentage = 0,
    bool allowConsecutive = false, bool allowAfterLoss = false, bool fallback = false)
    : WinChanceBand(category, predictedWinRateMin, predictedWinRateMax, allowConsecutive, allowAfterLoss);
