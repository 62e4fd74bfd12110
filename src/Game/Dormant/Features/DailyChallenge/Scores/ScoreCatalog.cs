namespace Kestrane.Game.Dormant.Features.DailyChallenge.Scores;

/// <summary>The tables of best scores, one for each period. They stand best first, with 0 where there is none.</summary>
sealed class ScoreCatalog
{
    public const int MaxScores = 3;

    readonly Dictionary<ScoreType, int[]> tables =
        Enum.GetValues<ScoreType>().ToDictionary(type => type, _ => new int[MaxScores]);

    public int[] this[ScoreType type] => tables[type];

    /// <summary>Enters a score into every table where it beats another; false if there is none.</summary>
    public bool Enter(int score) => tables.Values.Count(table => Insert(table, score)) > 0;

    static bool Insert(int[] table, int score)
    {
        var place = Array.FindIndex(table, other => other < score);
        if (place < 0)
            return false;

        Array.Copy(table, place, table, place + 1, MaxScores - place - 1);
        table[place] = score;
        return true;
    }
}
