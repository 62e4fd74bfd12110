using System.Text.Json;

namespace Kestrane.Game.Core.Start.Configuration;

/// <summary>Holds the current <see cref="GameConfig"/>: the built-in one, or one that was sent to this device.</summary>
public static class ConfigController
{
    const string KeyPref = "game_config";

    static readonly PerGame<GameConfig> config = new(() =>
        Read() ?? Json.Read<GameConfig>(Resources.Text("GameConfig")) ?? new());

    public static GameConfig Config => config.Value;

    /// <summary>Replaces the config and stores it for later runs. Malformed JSON changes nothing.</summary>
    public static void ApplyConfig(string json)
    {
        CPlayerPrefs.UseRijndael(false);
        CPlayerPrefs.SetString(KeyPref, json);
        CPlayerPrefs.UseRijndael(true);
        config.Value = Read() ?? Config;
    }

    static GameConfig? Read()
    {
        CPlayerPrefs.UseRijndael(false);
        var json = CPlayerPrefs.GetString(KeyPref);
        CPlayerPrefs.UseRijndael(true);
        try
        {
            return Json.Read<GameConfig>(json);
        }
        catch (JsonException e)
        {
            Log.Warning($"[ConfigController] The stored configuration cannot be read. {e.Message}");
            return null;
        }
    }
}
