using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Services.RemoteConfig;

namespace Kestrane.Game.Dormant.Core.Play.Difficulty;

/// <summary>
/// Counts how often a level is restarted and says when it should be made easier. No level of this game reports to it.
/// </summary>
public sealed class DifficultyReliefManager : AbstractSingleton<DifficultyReliefManager>
{
    const string RELIEF_ACTIVE_KEY_PREFIX = "DifficultyRelief_Active_";
    const string RETRY_COUNT_KEY_PREFIX = "DifficultyRelief_RetryCount_";
    const string ThresholdKey = "DifficultyReliefThreshold";

    string currentLevelKey = "";
    int retryCount;

    public static bool EnableDifficultyRelief =>
        DifficultyOptions.EnableDifficultyRelief
        || (QVGameManager.Available && QVGameManager.Instance.GetExperimentValue("EnableDifficultyRelief") != 0);

    /// <summary>Raised at the restart that reaches the threshold, and at each one after it.</summary>
    public Listeners OnThresholdReached { get; } = new();

    /// <summary>The restarts that bring relief; 0 for never.</summary>
    public int ReliefThreshold { get; set; }

    public bool IsReliefActive
    {
        get => QVPrefs.GetBool("isReliefActive");
        set => QVPrefs.SetBool("isReliefActive", value);
    }

    /// <summary>What a game that uses the relief adds to its remote config.</summary>
    public ConfigurationKey RemoteKey => new(ThresholdKey, ReliefThreshold);

    static string StoredLevelKey => QVPrefs.GetString("currentLevelKey");

    string LevelKey => currentLevelKey.Length > 0 ? currentLevelKey : StoredLevelKey;

    public void OnSetConfigVariables() =>
        ReliefThreshold = long.TryParse(ConfigurationService.GetValue(ThresholdKey), out var restarts) ? (int)restarts : 0;

    /// <summary>The restarts of the current level. They outlive the run only through <see cref="SaveRetryCount"/>.</summary>
    public int GetRetryCount() => retryCount;

    public void SetCurrentLevelKey(string levelKey) => currentLevelKey = levelKey;

    public void ResetRetryCount() => retryCount = 0;

    public bool IsThresholdReached() => EnableDifficultyRelief && ReliefThreshold > 0 && retryCount >= ReliefThreshold;

    public void OnNewGame(string levelKey = "") => Clear(currentLevelKey = levelKey);

    public void OnGameWin() => Clear(LevelKey);

    /// <returns>Whether the level should now be easier.</returns>
    public bool OnGameRestarted()
    {
        retryCount++;
        if (!IsThresholdReached())
            return false;
        IsReliefActive = true;
        SaveReliefState(currentLevelKey = LevelKey, isActive: true);
        OnThresholdReached.Raise();
        return true;
    }

    public bool IsReliefActiveForCurrentLevel()
    {
        if (!IsReliefActive && LoadReliefState(StoredLevelKey))
            (IsReliefActive, currentLevelKey) = (true, StoredLevelKey);
        return IsReliefActive;
    }

    public void SaveReliefState(string levelKey, bool isActive)
    {
        if (levelKey.Length > 0)
            QVPrefs.SetBool(RELIEF_ACTIVE_KEY_PREFIX + levelKey, isActive);
    }

    public bool LoadReliefState(string levelKey) => levelKey.Length > 0 && QVPrefs.GetBool(RELIEF_ACTIVE_KEY_PREFIX + levelKey);

    public void ClearReliefState(string levelKey) => QVPrefs.DeleteKey(RELIEF_ACTIVE_KEY_PREFIX + levelKey);

    public void SaveRetryCount(string levelKey)
    {
        if (levelKey.Length > 0)
            QVPrefs.SetInt(RETRY_COUNT_KEY_PREFIX + levelKey, retryCount);
    }

    public int LoadRetryCount(string levelKey) => levelKey.Length > 0 ? QVPrefs.GetInt(RETRY_COUNT_KEY_PREFIX + levelKey) : 0;

    public void ClearRetryCount(string levelKey) => QVPrefs.DeleteKey(RETRY_COUNT_KEY_PREFIX + levelKey);

    /// <summary>Goes on with a level as it was saved.</summary>
    public void RestoreRetryCount(string levelKey)
    {
        if (levelKey.Length > 0)
            (currentLevelKey, retryCount, IsReliefActive) = (levelKey, LoadRetryCount(levelKey), LoadReliefState(levelKey));
    }

    void Clear(string levelKey)
    {
        (retryCount, IsReliefActive) = (0, false);
        ClearReliefState(levelKey);
        ClearRetryCount(levelKey);
    }
}
