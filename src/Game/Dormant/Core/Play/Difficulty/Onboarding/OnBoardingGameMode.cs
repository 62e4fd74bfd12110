namespace Kestrane.Game.Dormant.Core.Play.Difficulty.Onboarding;

/// <summary>A phase that a new player stays in for some games or wins.</summary>
public sealed record OnBoardingGameMode(
    string category = "", float predictedWinRateMin = 0, float predictedWinRateMax = 0, int maxGames = 0, int maxWins = 0,
    bool allowConsecutive = false, bool allowAfterLoss = false)
    : WinChanceBand(category, predictedWinRateMin, predictedWinRateMax, allowConsecutive, allowAfterLoss);
