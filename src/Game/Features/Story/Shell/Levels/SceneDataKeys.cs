namespace Kestrane.Game.Features.Story.Shell.Levels;

/// <summary>
/// What a word level hands over to the story. It lies in the device's own preferences, so that it survives the change of
/// scenes and a restart whatever the state of the saves.
/// </summary>
public static class SceneDataKeys
{
    public const string LEVEL_NUMBER_KEY = "levelNumber";
    public const string RETURN_FROM_GAME_KEY = "returnFromGame";
    public const string STARS_EARNED_KEY = "starsEarned";
    public const string STARS_TO_SHOW_KEY = "starsToShow";
    public const string KEYS_EARNED_KEY = "keysEarned";
    public const string JIGSAW_POINTS_EARNED_KEY = "jigsawPointsEarned";

    public static void SetKeysEarned(int keys) => Set(KEYS_EARNED_KEY, keys);

    public static void SetJigsawPointsEarned(int points) => Set(JIGSAW_POINTS_EARNED_KEY, points);

    public static int CollectKeysEarned() => Collect(KEYS_EARNED_KEY);

    public static int CollectJigsawPointsEarned() => Collect(JIGSAW_POINTS_EARNED_KEY);

    public static int Get(string key) => QVPrefs.GetInt(key, forcePlayerPrefs: true);

    public static void Set(string key, int value) => QVPrefs.SetInt(key, value, forcePlayerPrefs: true);

    /// <summary>Hands a value over once: afterwards it reads 0.</summary>
    public static int Collect(string key)
    {
        var value = Get(key);
        Set(key, 0);
        return value;
    }
}
