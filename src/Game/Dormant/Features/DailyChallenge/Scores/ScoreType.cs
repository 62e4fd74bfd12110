namespace Kestrane.Game.Dormant.Features.DailyChallenge.Scores;

/// <summary>The periods that have a table of best scores.</summary>
public enum ScoreType
{
    DAILY,
    WEEKLY,
    ALLTIME,
}
