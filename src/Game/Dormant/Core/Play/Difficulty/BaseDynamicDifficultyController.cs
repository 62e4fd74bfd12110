using System.Collections;
using System.Globalization;
using Kestrane.Game.Core.Play.Difficulty;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Dormant.Core.Play.Difficulty.Onboarding;

namespace Kestrane.Game.Dormant.Core.Play.Difficulty;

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
        {
            Log.Info("[DDA] OnBundleLoaded: bundle data already loaded, skipping");
            return;
        }

        OnboardingPhaseManager.LoadConfig();
        Log.Info("[DDA] loading config");
        if ((BundleObstacle ?? TryLoadFromBundle()) is { } failure)
        {
            Log.Info($"[DDA] OnBundleLoaded: {failure}, using Resources");
            LoadDataFromResources();
            return;
        }

        eloLoadedFromBundle = true;
        Log.Info("[DDA] OnBundleLoaded: Remote load succeeded, bundle data locked in");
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
        Log.Info($"[DDA] onboarding games played: {QVPrefs.Increment("tutorialGamePlayed")}");
        return phase;
    }

    // The band is widened step by step until it holds enough games. Sorting them by the step that would reach them gives the
    // same games, and ends for any pool and any step.
    static List<EloGame<T>> Candidates<T>(IReadOnlyList<EloGame<T>> pool, WinChanceBand band)
    {
        var lower = ELOUtils.GetTargetedElo(PlayerElo, band.predictedWinRateMax);
        var upper = ELOUtils.GetTargetedElo(PlayerElo, band.predictedWinRateMin);
        List<EloGame<T>> candidates = [];
        foreach (var ring in pool.Distinct().GroupBy(StepsToReach).OrderBy(ring => ring.Key))
        {
            if (!float.IsFinite(ring.Key) || (ring.Key > 0 && candidates.Count > EloConfig.MinPoolSize))
                break;
            candidates.AddRange(ring);
        }
        return candidates;

        float StepsToReach(EloGame<T> game) => Math.Max(lower - game.Elo, game.Elo - upper) is var gap && gap <= 0
            ? 0
            : MathF.Ceiling(gap / Math.Max(0, ExpandSearchRange));
    }

    // Returns what went wrong; null on success.
    string? TryLoadFromBundle()
    {
        var (bundles, name) = (AssetManager.Instance, AssetManager.GetBundleName(BundleType.Data));
        if ((bundles.GetAssetBundle(name) ?? bundles.GetAssetBundle($"{name}_p1")) is not { } bundle)
            return "Data bundle is null";
        Log.Info("[DDA] OnBundleLoaded: Attempting LoadDataFromRemote...");
        return LoadDataFromRemote(bundle) ? null : "Remote load failed";
    }

    IEnumerator Register()
    {
        while (!AssetManager.Available)
            yield return null;
        AssetManager.Instance.OnAssetBundlesLoaded.Add(OnBundleLoaded, this);
        if (!AssetManager.AssetBundlesReady())
            yield break;
        Log.Info("[DDA] Bundles already loaded - calling OnBundleLoaded directly");
        OnBundleLoaded();
    }
}
