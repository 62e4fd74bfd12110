using System.Text.Json;

namespace Kestrane.Game.Core.Configuration;

/// <summary>Keeps the <see cref="GameConfig"/> that holds: the one in the content, or one that was sent to this device.</summary>
public static class ConfigController
{
    const string KeyPref = "game_config";

    static readonly PerGame<GameConfig> config = new(() =>
        Read() ?? Json.Read<GameConfig>(Resources.Text("GameConfig")) ?? new());

    public static GameConfig Config => config.Value;

    /// <summary>Takes another one, from here on and in later runs. One that makes no sense changes nothing.</summary>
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
