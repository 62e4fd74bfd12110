using Kestrane.Game.Core.Play.Difficulty;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Dormant.Core.Play.Difficulty.Onboarding;
using Kestrane.Game.Dormant.Core.Play.Difficulty.Ranks;

namespace Kestrane.Game.Dormant.Core.Play.Difficulty;

/// <content>The player's rating and results, which are the same for every controller.</content>
public abstract partial class BaseDynamicDifficultyController
{
    const string ResultsKey = "Last20GamesOneCard";
    const int Window = 20;

    public static readonly Signal<float> OnPlayerEloUpdate = new();

    static readonly PerGame<bool?> cachedEloVisuals = new(() => null);

    public static float PlayerElo
    {
        get => QVPrefs.GetFloat("PlayerElo", EloConfig.DefaultPlayerElo);
        set
        {
            QVPrefs.SetFloat("PlayerElo", value);
            OnPlayerEloUpdate.Raise(value);
        }
    }

    /// <summary>The rating of the game that was handed out last; 0 or less when it had none.</summary>
    public static float LastPlayedGameElo
    {
        get => QVPrefs.GetFloat("lastPlayedGameElo");
        set => QVPrefs.SetFloat("lastPlayedGameElo", value);
    }

    /// <summary>The oldest first: 1 for a win, 0 for a loss, -1 for no game.</summary>
    public static int[] Last20Games => QVPrefs.GetIntArr(ResultsKey, Window, -1);

    public static int EloGamesPlayed => QVPrefs.GetInt("EloGamesPlayed");

    public static int EloGamesWins => QVPrefs.GetInt("EloGamesPlayedOneCardWins");

    /// <summary>To be set after a win, before the next game is asked for, which clears it.</summary>
    public static bool LastGameWon
    {
        get => QVPrefs.GetBool("LastGameWon");
        set
        {
            QVPrefs.SetBool("LastGameWon", value);
            Log.Info($"[StockExhaustion] last game state, won? {value}");
        }
    }

    public static bool IsLastGameDailyChallenge
    {
        get => QVPrefs.GetBool("isLastGameDCForEvent");
        set
        {
            QVPrefs.SetBool("isLastGameDCForEvent", value);
            Log.Info($"[StockExhaustion] last dc game is {value}");
        }
    }

    public static GamePhase LastDealCategory
    {
        get => (GamePhase)QVPrefs.GetInt("LastDealCategory");
        set => QVPrefs.SetInt("LastDealCategory", (int)value);
    }

    public static bool EnableDDA =>
        DifficultyOptions.OverrideEnablelingDDA ? DifficultyOptions.EnableDDA : IsOn("EnableDDA");

    public static bool ShowEloBar =>
        DifficultyOptions.OverrideEnableEloVisual ? DifficultyOptions.EnableEloVisual : IsOn("ShowEloBar");

    public static bool EnableEloVisualsNoEloLossPopup => DifficultyOptions.OverrideEnableEloVisualNoLossPopup
        ? DifficultyOptions.EnableEloVisualNoLossPopup
        : IsOn("EnableEloVisualsNoEloLossPopup");

    /// <summary>Whether the player sees their rating. It is settled once the bundles are there.</summary>
    public static bool EnableELOVisuals
    {
        get
        {
            if (cachedEloVisuals.Value is { } cached)
                Log.Info($"[DDA] EnableELOVisuals returning cached value: {cached}");
            else if (BundleObstacle is { } obstacle)
                Log.Info($"[DDA] EnableELOVisuals = false: {obstacle}");
            else
                cachedEloVisuals.Value = CheckEloVisuals();
            return cachedEloVisuals.Value ?? false;
        }
    }

    /// <summary>By how many points the band of ratings is widened at a time.</summary>
    public static int ExpandSearchRange => EloConfig.ExpandRangeStep;

    // Why the bundles cannot be asked yet; null when they can.
    static string? BundleObstacle =>
        !QVGameManager.Available ? "QVGameManager not available"
        : !AssetManager.Available ? "AssetManager not available"
        : !AssetManager.AssetBundlesReady() ? "AssetBundles not ready"
        : null;

    public static void RefreshEloVisualsCache() => cachedEloVisuals.Value = null;

    public static float GetPlayerWinRate() => ELOUtils.CheckWinRate(Last20Games);

    /// <summary>The rating that the player would have after this result of the game that was handed out last.</summary>
    public static float GetModifiedElo(bool won, float scale) =>
        ELOUtils.NewElo(PlayerElo, LastPlayedGameElo, EloConfig.KFactor, won, scale);

    public static void UpdatePlayerElo(bool won, float scale)
    {
        if (LastPlayedGameElo <= 0)
        {
            Log.Info("[DDA] last played game doesn't have elo data, skip updating user's elo");
            return;
        }
        var updated = GetModifiedElo(won, scale);
        Log.Info($"[DDA] current elo: {PlayerElo} player updated ELO {updated}");
        PlayerElo = updated;
    }

    public static void UpdateGameResult(bool won)
    {
        int[] results = [.. Last20Games, won ? 1 : 0];
        QVPrefs.SetIntArr(ResultsKey, results.Length >= Window ? results[1..] : results);
        QVPrefs.Increment("EloGamesPlayedOneCardWins", won ? 1 : 0);
        Log.Info($"[DDA] EloGamesPlayed {QVPrefs.Increment("EloGamesPlayed")}");
    }

    static bool CheckEloVisuals()
    {
        var divisions = EloRankings.Instance.EloDivisions.Count;
        Log.Info($"[DDA] EnableELOVisuals checks - EnableDDA: {EnableDDA}, ShowEloBar: {ShowEloBar}, "
            + $"EnableEloVisualsNoPopup: {EnableEloVisualsNoEloLossPopup}, DivisionsCount: {divisions}");
        var isShown = EnableDDA && (ShowEloBar || EnableEloVisualsNoEloLossPopup) && divisions > 0;
        Log.Info($"[DDA] EnableELOVisuals final result: {isShown}");
        return isShown;
    }

    static bool IsOn(string experiment) => QVGameManager.Available && QVGameManager.Instance.GetExperimentValue(experiment) == 1;
}
