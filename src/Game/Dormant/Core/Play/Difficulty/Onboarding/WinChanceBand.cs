/*
 * Describes one band of win chance by its category and bounds, and works out the game phase and a
 * readable target from them each time they are read.
 */
using System.Text.Json.Serialization;

namespace Kestrane.Game.Dormant.Core.Play.Difficulty.Onboarding;

/// <summary>The chances of winning that the next game should give the player.</summary>
public abstract record WinChanceBand(
    [property: JsonPropertyOrder(-1)] string category,
    [property: JsonPropertyOrder(-1)] float predictedWinRateMin,
    [property: JsonPropertyOrder(-1)] float predictedWinRateMax,
    bool allowConsecutive,
    bool allowAfterLoss)
{
    [JsonIgnore]
    public GamePhase Phase => OnboardingPhaseManager.ParseGamePhase(category);

    /// <summary>
    /// The bounds are fractions, so 0.45 and 0.6 read as 45-60%.
    /// </summary>
    internal string Target => $"WinRate target: {predictedWinRateMin * 100:F0}-{predictedWinRateMax * 100:F0}%";
}
