/*
 * Gives the debug console access to the score tables. Scores are read and added through
 * ScoreTracker, while the two Show options open a fresh calendar and turn it to its ranking side.
 */
using Kestrane.Game.Dormant.Features.DailyChallenge.Scores;
using Kestrane.Game.Dormant.Features.DailyChallenge.Screens.Calendar;
using Kestrane.Game.Features.DailyChallenge.Screens.Calendar;

namespace Kestrane.Game.Dormant.Features.DailyChallenge;

/// <summary>The score tables in the console.</summary>
static class RankingOptions
{
    const string Category = "Daily Challenge";

    /// <summary>
    /// The label's order relies on ScoreType's declaration order: day, week, then all time.
    /// </summary>
    [DebugOption(Category, "Best Scores (day / week / ever)")]
    static string Scores =>
        string.Join(" / ", Enum.GetValues<ScoreType>().Select(type => string.Join(' ', ScoreTracker.Instance.GetScores(type))));

    [DebugOption(Category, "Show Month Ranking")]
    internal static void ShowMonthRanking() => OpenCalendar().OnRanking(isMonth: true);

    [DebugOption(Category, "Show Best Scores")]
    internal static void ShowBestScores() => OpenCalendar().OnRanking(isMonth: false);

    /// <summary>
    /// May change nothing, since a score enters a table only by beating one of its three.
    /// </summary>
    [DebugOption(Category, "Submit Random Score")]
    static void SubmitScore() => ScoreTracker.Instance.AddScore(Rng.Effects.Range(1, 1000));

    static CalendarScreen OpenCalendar() => (CalendarScreen)new CalendarScreen().Open();
}
