/*
 * Opens a debug window that charts trial scores from the stat manager. Notice only stores the
 * latest list, and OnUpdate later turns it into panel content, so several notifications between
 * two updates cause one redraw.
 */
using Kestrane.Game.Core.Records.Statistics;

namespace Kestrane.Game.Dormant.Core.Records.Statistics;

/// <summary>Lets testers record made-up scores and see them charted. The game itself keeps no statistics yet.</summary>
sealed class StatisticsWindow : QVWindow
{
    const int MostPoints = 40;

    StatPanel panel = null!;
    /// <summary>
    /// Null means nothing new to draw; an empty list still asks for a redraw.
    /// </summary>
    IReadOnlyList<GameStat>? changed;

    [DebugOption("Statistics")]
    static void ShowStatistics() => new StatisticsWindow().Open();

    [DebugOption("Statistics")]
    static void RecordTenScores()
    {
        for (var i = 0; i < 10; i++)
            StatManager.Instance.RecordStat(new TrialScore { Score = Rng.Effects.Range(20, 100) });
    }

    protected override void OnCreated()
    {
        var card = Card("Statistics", (940, 1260), (940, 1000));
        panel = StatPanel.Build(card, at => at.Fill(50, 120, 50, 230));
        card.Button(Skin.Green, "+10", Bottom(50), RecordTenScores, 420, 150);
        // Makes the first update draw a panel of zeros. It comes before the subscription and the
        // fetch, so it can't overwrite a list that they deliver.
        changed = [];
        StatManager.OnStatListUpdated += Notice;
        StatManager.FetchStats<TrialScore>();
    }

    protected override void OnUpdate()
    {
        if (changed is null)
            return;
        // The cast relies on Notice letting through only lists reported for TrialScore.
        int[] scores = [.. changed.Cast<TrialScore>().Select(stat => stat.Score)];
        changed = null;
        // Puts a single 0 in place of an empty list, because Average and Max throw on an empty
        // sequence of ints.
        var known = scores.DefaultIfEmpty().ToList();
        panel.Init(
            Resources.Picture("Icons/Chart"),
            "Trial scores",
            [("Entries", $"{scores.Length}"), ("Average", $"{known.Average():F0}"), ("Highest", $"{known.Max()}")],
            scores.TakeLast(MostPoints).ToArray());
    }

    void Notice(Type type, IReadOnlyList<GameStat> stats) => changed = type == typeof(TrialScore) ? stats : changed;

    sealed class TrialScore : GameStat
    {
        public int Score { get; set; }
    }
}
