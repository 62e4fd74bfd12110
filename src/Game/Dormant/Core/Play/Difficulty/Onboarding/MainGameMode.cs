using System.Text.Json.Serialization;

namespace Kestrane.Game.Dormant.Core.Play.Difficulty.Onboarding;

/// <summary>A bucket that later games are drawn from by chance.</summary>
public sealed record MainGameMode(
    string category = "", float predictedWinRateMin = 0, float predictedWinRateMax = 0, float chancePercentage = 0,
    bool allowConsecutive = false, bool allowAfterLoss = false, [property: JsonPropertyOrder(1)] bool fallback = false)
    : WinChanceBand(category, predictedWinRateMin, predictedWinRateMax, allowConsecutive, allowAfterLoss);
