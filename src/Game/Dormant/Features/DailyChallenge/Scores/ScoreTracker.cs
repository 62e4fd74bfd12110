namespace Kestrane.Game.Dormant.Features.DailyChallenge.Scores;

/// <summary>The player's three best scores of today, of this week and of all time, best first; 0 where there is none.</summary>
public sealed class ScoreTracker : AbstractSingleton<ScoreTracker>
{
    readonly IScoreProvider scores = new PrefScoreProvider();

    public int[] GetScores(ScoreType type) => scores.GetCurrentScores(type);

    public int[] GetDailyScores() => GetScores(ScoreType.DAILY);

    public int[] GetWeeklyScores() => GetScores(ScoreType.WEEKLY);

    public int[] GetAllTimeScores() => GetScores(ScoreType.ALLTIME);

    public void AddScore(int score, Action<bool>? scoreUpdatedCallback = null) =>
        scores.SubmitNewScore(score, scoreUpdatedCallback);

    protected override void Init() => scores.PrefetchScores();
}
