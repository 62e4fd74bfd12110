namespace Kestrane.Game.Dormant.Features.DailyChallenge.Scores;

/// <summary>Where the tables of best scores are kept.</summary>
public interface IScoreProvider
{
    void PrefetchScores();

    /// <summary>Three scores, the best first; 0 where there is none.</summary>
    int[] GetCurrentScores(ScoreType type);

    /// <summary>The callback is told whether any table has changed.</summary>
    void SubmitNewScore(int score, Action<bool>? submissionCallback);
}
