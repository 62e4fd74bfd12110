using Kestrane.Game.Core.Configuration;

namespace Kestrane.Game.Core.Profile;

/// <summary>Knows what the player is called wherever the game shows them.</summary>
public static class PlayerNameManager
{
    public const string DefaultPlayerName = "YOU";

    public static string Normalize(string? name) => name?.Trim() ?? "";

    public static bool IsUnsetOrDefault(string name) =>
        name.Length == 0 || name.Equals(DefaultPlayerName, StringComparison.OrdinalIgnoreCase);

    /// <summary>The name; the new interface always has one.</summary>
    public static string GetDisplayName()
    {
        var name = Normalize(UserInfo.Instance.PlayerName);
        return name.Length == 0 && ExperimentHelper.IsUpdate2026Enabled() ? UserInfo.Instance.PlayerName = DefaultPlayerName : name;
    }

    /// <summary>Sees that the player has a name from here on.</summary>
    public static void EnsureInitialized() => GetDisplayName();

    /// <summary>Takes what the player typed.</summary>
    public static void SaveFromSettings(string inputName) =>
        UserInfo.Instance.PlayerName = Normalize(inputName) is { Length: > 0 } name ? name : DefaultPlayerName;
}
