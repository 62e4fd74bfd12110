namespace Kestrane.Game.Dormant.Features.DailyChallenge.Scores;

/// <summary>Writes the player's best scores on a board, each list of texts from the best one down.</summary>
public sealed class LbController : Component
{
    public required IReadOnlyList<Label> DailyComponents { get; init; }

    public required IReadOnlyList<Label> WeeklyComponents { get; init; }

    public required IReadOnlyList<Label> AllTimeComponents { get; init; }

    public void UpdateDisplay()
    {
        var scores = ScoreTracker.Instance;
        Write(DailyComponents, scores.GetDailyScores());
        Write(WeeklyComponents, scores.GetWeeklyScores());
        Write(AllTimeComponents, scores.GetAllTimeScores());
    }

    static void Write(IReadOnlyList<Label> texts, int[] scores)
    {
        for (var rank = 0; rank < texts.Count; rank++)
            texts[rank].Text = $"{scores[rank]}";
    }
}
