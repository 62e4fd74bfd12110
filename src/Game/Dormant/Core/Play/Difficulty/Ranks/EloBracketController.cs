using Kestrane.Game.Core.Start.Bundles;

namespace Kestrane.Game.Dormant.Core.Play.Difficulty.Ranks;

/// <summary>
/// Follows the player's rating, knows their division, and queues the moves that a rating bar has yet to show. No level of this
/// game is rated.
/// </summary>
public sealed class EloBracketController : StrictSingleton<EloBracketController>
{
    public static readonly Signal<EloDivision> OnBracketChange = new();

    /// <summary>Raised with the division, and the rating before and after.</summary>
    public static readonly Signal<EloDivision?, (int From, int To)> OnBracketProgressChange = new();

    public EloDivision? CurrentBracket { get; private set; }

    /// <summary>The last rating seen; -1 before the first.</summary>
    public float CurrentElo { get; private set; } = -1;

    public Queue<(EloDivision? Division, float From, float To)> UnprocessedEloChanges { get; } = [];

    /// <summary>What the rating bar shows.</summary>
    public (EloDivision? Division, int Elo) LastVisualState { get; private set; }

    static IReadOnlyList<EloDivision> Divisions => EloRankings.Instance.EloDivisions;

    public void OnEloUpdate(float newElo)
    {
        if (AssetManager.Available && !AssetManager.AssetBundlesReady())
        {
            Log.Info("[EloBracketController] OnEloUpdate called but AssetBundles not ready yet - deferring");
            return;
        }
        var oldElo = CurrentElo = CurrentElo < 0 ? newElo : CurrentElo;
        if (Divisions.Count == 0)
            return;
        var containing = Divisions.FirstOrDefault(division => division.eloMin <= (int)newElo && (int)newElo < division.eloMax);
        CurrentBracket ??= containing;
        UnprocessedEloChanges.Enqueue((CurrentBracket, oldElo, newElo));
        if ((containing ?? Outermost((int)newElo)) is { } reached && reached != CurrentBracket)
        {
            CurrentBracket = reached;
            if (newElo > oldElo)
                UnprocessedEloChanges.Enqueue((reached, reached.eloMin, newElo));
            OnBracketChange.Raise(reached);
        }
        CurrentElo = newElo;
        OnBracketProgressChange.Raise(CurrentBracket, ((int)oldElo, (int)newElo));
    }

    /// <summary>The division above; the player's own when there is none.</summary>
    public EloDivision? GetNextElo(EloDivision? division = null) =>
        Divisions.FirstOrDefault(next => next.eloMin == (division ?? CurrentBracket)?.eloMax) ?? CurrentBracket;

    /// <summary>The division below; the player's own when there is none.</summary>
    public EloDivision? GetPreviousElo(EloDivision? division = null) =>
        Divisions.FirstOrDefault(previous => previous.eloMax == (division ?? CurrentBracket)?.eloMin) ?? CurrentBracket;

    public void UpdateLastVisualState(EloDivision? division, int elo) => LastVisualState = (division, elo);

    public int PredictEloLoss() => (int)CurrentElo - (int)BaseDynamicDifficultyController.GetModifiedElo(won: false, scale: 1);

    protected override void OnCreated()
    {
        base.OnCreated();
        BaseDynamicDifficultyController.OnPlayerEloUpdate.Add(OnEloUpdate, this);
        OnEloUpdate(BaseDynamicDifficultyController.PlayerElo);
        UpdateLastVisualState(CurrentBracket, (int)CurrentElo);
    }

    // Null for a rating in a gap between two divisions, which changes nothing.
    static EloDivision? Outermost(int elo) =>
        Divisions.MinBy(division => division.eloMin) is { } lowest && elo < lowest.eloMin ? lowest
        : Divisions.MaxBy(division => division.eloMax) is { } highest && elo > highest.eloMax ? highest
        : null;
}
