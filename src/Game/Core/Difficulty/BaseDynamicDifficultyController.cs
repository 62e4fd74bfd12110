using System.Collections;
using System.Globalization;
using Kestrane.Game.Core.Bundles;

namespace Kestrane.Game.Core.Difficulty;

/// <summary>
/// Chooses the next game from a pool of rated games, so that the player's chance of winning lies in the band that is due. A
/// game derives a controller that loads its pool; this game has one for the console only.
/// </summary>
public abstract partial class BaseDynamicDifficultyController : Component
{
    const string RecentDecksKey = "SavedShuffled20Games";

    bool eloLoadedFromBundle;

    /// <summary>Advances the onboarding and chooses; null when the pool is empty or no band is configured.</summary>
    public EloGame<T>? GetEloGame<T>(IReadOnlyList<EloGame<T>> deckPool) =>
        GetEloGameWithoutProgress(
            deckPool, OnboardingPhaseManager.ProgressOnboardingPhase(LastGameWon, IsLastGameDailyChallenge));

    public EloGame<T>? GetEloGameWithoutProgress<T>(
        IReadOnlyList<EloGame<T>> deckPool, OnBoardingGameMode? currentOnboardingPhase)
    {
        if (ChooseBand(currentOnboardingPhase) is not { } band)
            return null;
        (LastDealCategory, LastGameWon) = (band.Phase, false);
        if (Candidates(deckPool, band) is not [_, ..] candidates)
            return null;

        List<string> recent = [];
        Log.Guard("[DDA]", () => recent = Json.Read<List<string>>(QVPrefs.GetString(RecentDecksKey)) ?? []);
        Rng.Shared.Shuffle(candidates);
        var pick = candidates.Find(game => !recent.Contains(TextOf(game))) ?? candidates[^1];
        QVPrefs.SetString(RecentDecksKey, Json.Write(recent.Append(TextOf(pick)).TakeLast(Window)));
        LastPlayedGameElo = pick.Elo;
        return pick;
    }

    /// <summary>
    /// Loads from the data bundle, or else from the resources; again at every call until the bundle has served.
    /// </summary>
    public void OnBundleLoaded()
    {
        if (eloLoadedFromBundle)
            return;
        OnboardingPhaseManager.LoadConfig();
        var name = AssetManager.GetBundleName(BundleType.Data);
        var bundle = AreBundlesReady ? AssetManager.Instance.GetAssetBundle(name)
            ?? AssetManager.Instance.GetAssetBundle($"{name}_p1") : null;
        eloLoadedFromBundle = bundle is not null && LoadDataFromRemote(bundle);
        var outcome = eloLoadedFromBundle ? "Remote load succeeded, bundle data locked in" : "using Resources";
        Log.Info($"[DDA] OnBundleLoaded: {outcome}");
        if (!eloLoadedFromBundle)
            LoadDataFromResources();
    }

    protected abstract void LoadDataFromResources();

    /// <returns>Whether the data was taken from the bundle.</returns>
    protected abstract bool LoadDataFromRemote(Bundle dataBundle);

    protected override void OnCreated()
    {
        Node.Persist();
        this.Run(Register());
    }

    protected override void OnStart() => OnPlayerEloUpdate.Raise(PlayerElo);

    static string TextOf<T>(EloGame<T> game) => Convert.ToString(game.Deck, CultureInfo.InvariantCulture) ?? "";

    static WinChanceBand? ChooseBand(OnBoardingGameMode? phase)
    {
        if (phase is null || OnboardingPhaseManager.OnboardingDone)
            return OnboardingPhaseManager.GetNextMainGameDeck(LastDealCategory, LastGameWon, GetPlayerWinRate());
        Log.Info($"[DDA] current onboarding phase: {OnboardingPhaseManager.OnboardingEvent}__{(LastGameWon ? "W" : "L")}");
        QVPrefs.Increment("tutorialGamePlayed");
        return phase;
    }

    // The band is widened step by step until it holds enough games. Sorting them by the step that would reach them gives the
    // same games, and ends for any pool and any step.
    static List<EloGame<T>> Candidates<T>(IReadOnlyList<EloGame<T>> pool, WinChanceBand band)
    {
        var limits = EloConfig.Config.matchmaking;
        var lower = ELOUtils.GetTargetedElo(PlayerElo, band.predictedWinRateMax);
        var upper = ELOUtils.GetTargetedElo(PlayerElo, band.predictedWinRateMin);
        List<EloGame<T>> candidates = [];
        foreach (var ring in pool.Distinct().GroupBy(StepsToReach).OrderBy(ring => ring.Key))
        {
            if (!float.IsFinite(ring.Key) || (ring.Key > 0 && candidates.Count > limits.minPoolSize))
                break;
            candidates.AddRange(ring);
        }
        return candidates;

        float StepsToReach(EloGame<T> game) => Math.Max(lower - game.Elo, game.Elo - upper) is var gap && gap <= 0
            ? 0
            : MathF.Ceiling(gap / Math.Max(0, limits.expandRangeStep));
    }

    IEnumerator Register()
    {
        while (!AssetManager.Available)
            yield return null;
        AssetManager.Instance.OnAssetBundlesLoaded.Add(OnBundleLoaded, this);
        if (AssetManager.AssetBundlesReady())
            OnBundleLoaded();
    }
}
