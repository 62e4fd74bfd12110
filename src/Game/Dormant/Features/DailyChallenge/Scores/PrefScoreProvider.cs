/*
 * Loads three score tables from preferences into a ScoreCatalog, which does the ranking, and
 * writes them back after a change. PrefetchScores has to run before scores are submitted, or a
 * save would overwrite the stored tables with ones that were never loaded; ScoreTracker calls it
 * from Init.
 */
using System.Globalization;

namespace Kestrane.Game.Dormant.Features.DailyChallenge.Scores;

/// <summary>
/// Keeps the tables in preferences. Those of the day and the week are emptied at the first use in a run after their time.
/// </summary>
public sealed class PrefScoreProvider : IScoreProvider
{
    const string RecordKey = "RecordScore";

    /// <summary>
    /// Indexed by the numeric value of ScoreType, so the order must match the enum: the third
    /// weekly score is under LBW-2.
    /// </summary>
    static readonly string[] prefixes = ["LBD-", "LBW-", "LBA-"];

    readonly ScoreCatalog catalog = new();
    bool isLoaded;

    static IEnumerable<(ScoreType Type, int Place, string Key)> Entries =>
        from type in Enum.GetValues<ScoreType>()
        from place in Enumerable.Range(0, ScoreCatalog.MaxScores)
        select (type, place, prefixes[(int)type] + place);

    public void PrefetchScores()
    {
        if (isLoaded)
            return;

        isLoaded = true;
        foreach (var (type, place, key) in Entries)
            catalog[type][place] = QVPrefs.GetInt(key);
        var best = catalog[ScoreType.ALLTIME];
        // The separately kept record replaces the top score if it is higher.
        best[0] = Math.Max(best[0], QVPrefs.GetInt(RecordKey));
        // Counts whole days, so 6 days and 23 hours keep the table and 7 days empty it.
        EmptyIfOver(ScoreType.WEEKLY, (since, now) => Math.Abs((now - since).Days) > 6);
        EmptyIfOver(ScoreType.DAILY, (since, now) => since.DayOfYear != now.DayOfYear);
        SaveScores();
    }

    /// <summary>
    /// Hands out the live array, so a caller that writes to it changes the table.
    /// </summary>
    public int[] GetCurrentScores(ScoreType type) => catalog[type];

    public void SubmitNewScore(int score, Action<bool>? submissionCallback)
    {
        var isEntered = catalog.Enter(score);
        if (isEntered)
            SaveScores();
        submissionCallback?.Invoke(isEntered);
    }

    void EmptyIfOver(ScoreType type, Func<DateTime, DateTime, bool> isOver)
    {
        var key = prefixes[(int)type] + "Timestamp";
        // A missing or unreadable timestamp also empties the table and starts a new period now.
        if (DateTime.TryParse(QVPrefs.GetString(key), CultureInfo.InvariantCulture, out var since)
            && !isOver(since, GameTime.UtcNow))
            return;

        QVPrefs.SetDate(key, GameTime.UtcNow);
        Array.Clear(catalog[type]);
    }

    void SaveScores()
    {
        foreach (var (type, place, key) in Entries)
            QVPrefs.SetInt(key, catalog[type][place]);
        QVPrefs.SetInt(RecordKey, catalog[ScoreType.ALLTIME][0]);
    }
}
