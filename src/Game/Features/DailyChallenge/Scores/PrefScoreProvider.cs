/*
 * Holds three tables of three best scores each in memory and mirrors them in preferences.
 * PrefetchScores has to come first: until then the catalog is empty, so GetCurrentScores would
 * fail on its index and SubmitNewScore would enter nothing. A submitted score is tried against
 * each table, and the tables are written back when at least one took it.
 */
using System.Globalization;

namespace Kestrane.Game.Features.DailyChallenge.Scores;

/// <summary>
/// Keeps the tables in preferences. Those of the day and the week are emptied at the first use in a run after their time.
/// </summary>
public sealed class PrefScoreProvider : IScoreProvider
{
    const int MaxScores = 3;
    const string RecordKey = "RecordScore";

    /// <summary>
    /// The numeric value of ScoreType picks the entry here and in the catalog, so this order has to
    /// follow that enum.
    /// </summary>
    static readonly string[] prefixes = ["LBD-", "LBW-", "LBA-"];

    int[][] catalog = [];

    public void PrefetchScores()
    {
        if (catalog.Length > 0)
            return;

        catalog = [.. prefixes.Select(prefix =>
            Enumerable.Range(0, MaxScores).Select(place => QVPrefs.GetInt(prefix + place)).ToArray())];
        var best = catalog[(int)ScoreType.ALLTIME];
        // The separate record can raise the first place but not lower it: 40 in the table and a
        // record of 55 give 55.
        best[0] = Math.Max(best[0], QVPrefs.GetInt(RecordKey));
        EmptyIfOver(ScoreType.WEEKLY, (since, now) => (now - since).Days > 6);
        EmptyIfOver(ScoreType.DAILY, (since, now) => since.DayOfYear != now.DayOfYear);
        SaveScores();
    }

    public int[] GetCurrentScores(ScoreType type) => catalog[(int)type];

    public void SubmitNewScore(int score, Action<bool>? submissionCallback)
    {
        var isEntered = catalog.Count(table => Insert(table, score)) > 0;
        if (isEntered)
            SaveScores();
        submissionCallback?.Invoke(isEntered);
    }

    static bool Insert(int[] table, int score)
    {
        // Only a strictly lower score gives way, so 30 entered into 50, 30, 10 takes the third
        // place and 10 drops out.
        var place = Array.FindIndex(table, other => other < score);
        if (place < 0)
            return false;

        Array.Copy(table, place, table, place + 1, MaxScores - place - 1);
        table[place] = score;
        return true;
    }

    void EmptyIfOver(ScoreType type, Func<DateTime, DateTime, bool> isOver)
    {
        // A missing or unreadable timestamp counts as over. The table is cleared in memory only;
        // the SaveScores at the end of PrefetchScores stores it.
        var key = prefixes[(int)type] + "Timestamp";
        if (DateTime.TryParse(QVPrefs.GetString(key), CultureInfo.InvariantCulture, out var since)
            && !isOver(since, GameTime.UtcNow))
            return;

        QVPrefs.SetDate(key, GameTime.UtcNow);
        Array.Clear(catalog[(int)type]);
    }

    void SaveScores()
    {
        foreach (var (prefix, table) in prefixes.Zip(catalog))
        {
            for (var place = 0; place < MaxScores; place++)
                QVPrefs.SetInt(prefix + place, table[place]);
        }

        QVPrefs.SetInt(RecordKey, catalog[(int)ScoreType.ALLTIME][0]);
    }
}
