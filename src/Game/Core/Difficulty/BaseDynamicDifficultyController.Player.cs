using Kestrane.Game.Core.Bundles;
using Kestrane.Game.Core.Manager;

namespace Kestrane.Game.Core.Difficulty;

/// <content>The player's rating and results, which are the same for every controller.</content>
public abstract partial class BaseDynamicDifficultyController
{
    const string ResultsKey = "Last20GamesOneCard";
    const int Window = 20;

    public static readonly Signal<float> OnPlayerEloUpdate = new();

    static readonly PerGame<bool?> cachedEloVisuals = new(() => null);

    public static float PlayerElo
    {
        get => QVPrefs.GetFloat(nameof(PlayerElo), EloConfig.Config.eloSettings.defaultPlayerElo);
        set
        {
            QVPrefs.SetFloat(nameof(PlayerElo), value);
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

    public static int EloGamesPlayed => QVPrefs.GetInt(nameof(EloGamesPlayed));

    public static int EloGamesWins => QVPrefs.GetInt("EloGamesPlayedOneCardWins");

    /// <summary>To be set after a win, before the next game is asked for, which clears it.</summary>
    public static bool LastGameWon
    {
        get => QVPrefs.GetBool(nameof(LastGameWon));
        set => QVPrefs.SetBool(nameof(LastGameWon), value);
    }

    public static bool IsLastGameDailyChallenge
    {
        get => QVPrefs.GetBool("isLastGameDCForEvent");
        set => QVPrefs.SetBool("isLastGameDCForEvent", value);
    }

    public static GamePhase LastDealCategory
    {
        get => (GamePhase)QVPrefs.GetInt(nameof(LastDealCategory));
        set => QVPrefs.SetInt(nameof(LastDealCategory), (int)value);
    }

    public static bool EnableDDA => DifficultyOptions.OverrideEnablelingDDA ? DifficultyOptions.EnableDDA : IsOn(nameof(EnableDDA));

    public static bool ShowEloBar =>
        DifficultyOptions.OverrideEnableEloVisual ? DifficultyOptions.EnableEloVisual : IsOn(nameof(ShowEloBar));

    public static bool EnableEloVisualsNoEloLossPopup => DifficultyOptions.OverrideEnableEloVisualNoLossPopup
        ? DifficultyOptions.EnableEloVisualNoLossPopup
        : IsOn(nameof(EnableEloVisualsNoEloLossPopup));

    /// <summary>Whether the player sees their rating. It is settled once the bundles are there.</summary>
    public static bool EnableELOVisuals => cachedEloVisuals.Value ?? (AreBundlesReady && (cachedEloVisuals.Value =
        EnableDDA && (ShowEloBar || EnableEloVisualsNoEloLossPopup) && EloRankings.Instance.EloDivisions.Count > 0).Value);

    static bool AreBundlesReady => QVGameManager.Available && AssetManager.Available && AssetManager.AssetBundlesReady();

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
        Log.Info($"[DDA] EloGamesPlayed {QVPrefs.Increment(nameof(EloGamesPlayed))}");
    }

    static bool IsOn(string experiment) => QVGameManager.Available && QVGameManager.Instance.GetExperimentValue(experiment) == 1;
}
