namespace Kestrane.Game.Dormant.Core.Online.Cassettes;

/// <summary>After how many wins or losses in a row players of a trophy bracket meet a harder or an easier cassette.</summary>
public sealed record BucketStreakInfo(
    int trophyBracketMin, int trophyBracketMax, int loseStreakBeforeEasyCassette, int winStreakBeforeHardCassette,
    bool useWavesForDifficulty, int sameDeckBeforePinchCassette)
{
    public string GetBucket() => $"bucket_{trophyBracketMin}-{trophyBracketMax}";

    public override string ToString() =>
        $"{GetBucket()}; useWavesForDifficulty: {useWavesForDifficulty}; "
        + $"loseStreakBeforeEasyCassette: {loseStreakBeforeEasyCassette}; "
        + $"winStreakBeforeHardCassette: {winStreakBeforeHardCassette}";
}
