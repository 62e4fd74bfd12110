namespace Kestrane.Game.Dormant.Foundation.Prefs;

/// <summary>Integer preferences that default to -1. The game uses <c>QVPrefs</c>.</summary>
public sealed class PlayerPrefsHandler
{
    public static PlayerPrefsHandler Instance { get; } = new();

    public int GetCustomSavedPlayerPrefValue(string key) => QVPrefs.GetInt(key, -1);

    public void SetCustomSavedPlayerPrefValue(string key, int value) => QVPrefs.SetInt(key, value);
}
