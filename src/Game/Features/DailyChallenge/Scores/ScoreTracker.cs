namespace Kestrane.Game.Features.DailyChallenge.Scores;

/// <summary>The player's three best scores of today, of this week and of all time, best first; 0 where there is none.</summary>
public sealed class ScoreTracker : Singleton<ScoreTracker>
{
    public int[] GetDailyScores() => Read("LBD-");

    public int[] GetWeeklyScores() => Read("LBW-");

    public int[] GetAllTimeScores() => Read("LBA-");

    static int[] Read(string table) => [.. Enumerable.Range(0, 3).Select(place => QVPrefs.GetInt(table + place))];
}
