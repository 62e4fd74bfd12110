namespace Kestrane.Game.Core.Play.Levels;

/// <summary>Stores whether this installation ever had the extended levels.</summary>
public static class LevelDownloadPrefs
{
    const string KEY_EXTENDED_LEVELS_LOADED = "extended_levels_loaded";

    public static bool IsDownloadComplete
    {
        get => QVPrefs.GetInt(KEY_EXTENDED_LEVELS_LOADED) == 1;
        set => QVPrefs.SetInt(KEY_EXTENDED_LEVELS_LOADED, value ? 1 : 0);
    }

    public static void Reset() => IsDownloadComplete = false;
}
