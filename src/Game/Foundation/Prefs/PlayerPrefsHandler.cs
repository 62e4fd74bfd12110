namespace Kestrane.Game.Foundation.Prefs;

/// <summary>Whole numbers in the preferences that are -1 until they are set.</summary>
public sealed class PlayerPrefsHandler
{
    public static PlayerPrefsHandler Instance { get; } = new();

    public int GetCustomSavedPlayerPrefValue(string key) => QVPrefs.GetInt(key, -1);

    public void SetCustomSavedPlayerPrefValue(string key, int value) => QVPrefs.SetInt(key, value);
}
