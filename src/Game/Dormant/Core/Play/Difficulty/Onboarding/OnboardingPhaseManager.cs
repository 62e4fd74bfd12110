/*
 * Picks the win chance band for the next game from progress kept in QVPrefs.
 * ProgressOnboardingPhase books the last result, moves to the next phase when a limit is reached,
 * and returns the phase to play, or null through Finish. BaseDynamicDifficultyController then asks
 * GetNextMainGameDeck, which forces, rolls or falls back to a main bucket. Both take their lists
 * from Config, which loads the settings on first use.
 */
using Kestrane.Game.Core.Play.Difficulty;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Dormant.Core.Play.Difficulty.Onboarding;

/// <summary>
/// Decides how hard the next rated game is: a new player goes through fixed phases; after them each game gets a bucket by
/// chance and by recent results.
/// </summary>
public static class OnboardingPhaseManager
{
    /// <summary>
    /// These names are storage keys; renaming one would lose the progress saved under it.
    /// </summary>
    const string PlayedKey = "GamesPlayedInCurrentPhase";
    const string WonKey = "GamesWinInCurrentPhase";
    const string PlayedTotalKey = "OnboardingGamesPlayedTotal";
    const string WonTotalKey = "OnboardingGamesWonTotal";

    /// <summary>
    /// Tells whether LoadConfig has run here, which is not the same as EloConfig.IsLoaded: a
    /// runtime factor alone makes that one true.
    /// </summary>
    static readonly PerGame<bool> isLoaded = new(() => false);

    /// <summary>The place in the list of phases. In the built-in list that is also the phase's number.</summary>
    public static int CurrentOnboardingPhase
    {
        get => QVPrefs.GetInt("CurrentOnboardingPhase");
        set => QVPrefs.SetInt("CurrentOnboardingPhase", value);
    }

    public static bool OnboardingDone
    {
        get => QVPrefs.GetBool("OnboardingDone");
        set => QVPrefs.SetBool("OnboardingDone", value);
    }

    public static int GamesPlayedInCurrentPhase => QVPrefs.GetInt(PlayedKey);

    public static int GamesWinInCurrentPhase => QVPrefs.GetInt(WonKey);

    public static int OnboardingGamesPlayedTotal => QVPrefs.GetInt(PlayedTotalKey);

    public static int OnboardingGamesWinTotal => QVPrefs.GetInt(WonTotalKey);

    /// <summary>Where the player is, as reports have it: "WARMUP_3".</summary>
    public static string OnboardingEvent => $"{(GamePhase)CurrentOnboardingPhase}_{GamesPlayedInCurrentPhase}";

    static EloConfigData Config
    {
        get
        {
            if (!isLoaded.Value)
                LoadConfig();
            return EloConfig.Config;
        }
    }

    public static void LoadConfig()
    {
        // Set before loading, so that a listener of OnConfigReloaded that gets back to Config does
        // not start another load.
        isLoaded.Value = true;
        // Without a game manager the empty text selects the built-in settings. They stay until
        // LoadConfig is called again, as OnBundleLoaded does.
        EloConfig.LoadFromJson(QVGameManager.Available ? QVGameManager.Instance.DDAGameConfig : "");
    }

    /// <summary>The phase of exactly this name; balanced for any other.</summary>
    public static GamePhase ParseGamePhase(string? category) =>
        Enum.GetNames<GamePhase>().Contains(category) ? Enum.Parse<GamePhase>(category!) : GamePhase.BALANCED;

    /// <summary>To be called once for each game that is handed out, with the result of the one before.</summary>
    /// <returns>The phase of that game; null once the onboarding is over.</returns>
    public static OnBoardingGameMode? ProgressOnboardingPhase(bool lastGameWon, bool isLastGameDailyChallenge)
    {
        var phases = Config.onboarding;
        if (phases.Count == 0)
            return Finish("no onboarding config");
        // After a daily challenge the same phase is returned with all counters untouched. An index
        // past the list gives null here without marking the onboarding as done.
        if (isLastGameDailyChallenge && !OnboardingDone)
        {
            var current = phases.ElementAtOrDefault(CurrentOnboardingPhase);
            Log.Info($"[DDA] Phase: ONBOARDING {current?.Phase} (DC game, not counting toward progress)");
            return current;
        }

        QVPrefs.Increment(PlayedTotalKey);
        QVPrefs.Increment(WonTotalKey, lastGameWon ? 1 : 0);
        // The win belongs to the phase that handed out the last game, so it is booked before any
        // advance.
        QVPrefs.Increment(WonKey, lastGameWon ? 1 : 0);
        if (phases.ElementAtOrDefault(CurrentOnboardingPhase) is not { } phase)
            return Finish("onboarding complete - index out of range");
        if (!phase.allowConsecutive && CurrentOnboardingPhase == (int)phase.Phase)
            return Finish($"onboarding {phase.Phase} not allowed consecutively");
        // Either limit ends the phase. In the built-in WARMUP (6 games, 2 wins), winning the first
        // two games makes the third call advance; without a win, the seventh call does.
        if (GamesPlayedInCurrentPhase >= phase.maxGames || GamesWinInCurrentPhase >= phase.maxWins)
            Advance(phase);
        if (phases.ElementAtOrDefault(CurrentOnboardingPhase) is not { } next)
            return Finish("onboarding complete - all phases done");

        // The increment sits inside the log text, so removing the log would stop the counting. It
        // follows the advance, so the first game of a new phase is counted as 1 there.
        if (!isLastGameDailyChallenge)
            Log.Info($"[DDA] onboarding GamesPlayedInCurrentPhase: {QVPrefs.Increment(PlayedKey)}");
        if (!next.allowAfterLoss && !lastGameWon)
            return Finish($"onboarding {next.Phase} not allowed after loss");
        Log.Info(
            $"[DDA] Phase: ONBOARDING {next.Phase} | Game {GamesPlayedInCurrentPhase}/{next.maxGames}, "
            + $"Wins {GamesWinInCurrentPhase}/{next.maxWins} | {next.Target}");
        return next;
    }

    /// <returns>The bucket of the next game; null when there are none.</returns>
    public static MainGameMode? GetNextMainGameDeck(GamePhase lastGamePhase, bool lastGameWon, float winRate)
    {
        var buckets = Config.main;
        if (buckets.Count == 0)
        {
            Log.Error("[DDA] No main game config available!");
            return null;
        }
        // The check on the last phase keeps the forced VERYHARD from coming twice in a row. The
        // forced bucket is returned without looking at its allow flags.
        var isWinning = lastGameWon && winRate >= EloConfig.ForceVeryHardWinRate && lastGamePhase != GamePhase.VERYHARD;
        if (isWinning && buckets.Find(bucket => bucket.Phase == GamePhase.VERYHARD) is { } hardest)
            return Chosen(hardest, $"forced (winRate {winRate * 100:F0}% >= {EloConfig.ForceVeryHardWinRate * 100:F0}% and won)");

        // Unlike the forced VERYHARD, a forced VERYEASY must still pass the checks below. With the
        // built-in buckets, losing a VERYEASY game at a win rate of 0.25 forces VERYEASY again,
        // which is refused as consecutive, and BALANCED is chosen.
        var isLosing = !lastGameWon && winRate <= EloConfig.ForceVeryEasyWinRate;
        var (pick, reason) = !isLosing ? Roll(buckets)
            : (buckets.Find(bucket => bucket.Phase == GamePhase.VERYEASY),
                $"forced (winRate {winRate * 100:F0}% <= {EloConfig.ForceVeryEasyWinRate * 100:F0}% and lost)");
        var refusal = pick switch
        {
            null => "no match",
            { allowConsecutive: false } when pick.Phase == lastGamePhase => $"{pick.Phase} not allowed consecutively",
            { allowAfterLoss: false } when !lastGameWon => $"{pick.Phase} not allowed after loss",
            _ => null,
        };
        // True sorts above false, so a marked fallback beats any chance, and the likeliest bucket
        // serves when none is marked. The fallback itself is not checked against the allow flags.
        return refusal is null
            ? Chosen(pick!, reason)
            : Chosen(buckets.MaxBy(bucket => (bucket.fallback, bucket.chancePercentage))!, $"fallback ({refusal})");
    }

    static (MainGameMode? Pick, string Reason) Roll(List<MainGameMode> buckets)
    {
        var (roll, sum) = (Rng.Shared.Unit() * 101, 0f);
        // The predicate adds up the chances as it goes, so list order sets the ranges. The
        // built-in bounds are 5, 25, 60, 87.5 and 100: a roll of 30 gives BALANCED, and one of
        // 100.5 gives null, which leads to the fallback.
        var pick = buckets.Find(bucket => roll <= (sum += bucket.chancePercentage));
        return (pick, $"roll {roll:F1} <= {sum:F1}");
    }

    static MainGameMode Chosen(MainGameMode bucket, string reason)
    {
        Log.Info($"[DDA] Phase: MAIN {bucket.Phase} | {reason} | {bucket.Target}");
        return bucket;
    }

    static void Advance(OnBoardingGameMode from)
    {
        // Logged before the counters are reset, so that it shows what ended the phase.
        Log.Info(
            $"[DDA] Advancing from {from.Phase}: played {GamesPlayedInCurrentPhase}/{from.maxGames}, "
            + $"won {GamesWinInCurrentPhase}/{from.maxWins}");
        CurrentOnboardingPhase++;
        QVPrefs.SetInt(PlayedKey, 0);
        QVPrefs.SetInt(WonKey, 0);
    }

    /// <summary>
    /// Returns null so that callers can end with it in one statement. The flag is stored, while the
    /// phase index and counters stay as they are.
    /// </summary>
    static OnBoardingGameMode? Finish(string reason)
    {
        Log.Info($"[DDA] Phase: MAIN ({reason})");
        OnboardingDone = true;
        return null;
    }
}
