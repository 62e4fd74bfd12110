using System.Globalization;
using System.Text;
using Kestrane.Game.Core.Start.Configuration;

namespace Kestrane.Game.Core.Player.Profile;

/// <summary>The name that the player is shown by. In the 2026 interface it is kept equal to the profile's nickname.</summary>
public static class PlayerNameManager
{
    public const string DefaultPlayerName = "YOU";

    /// <summary>A name is one line, also where an older version has stored a break in it.</summary>
    public static string Normalize(string? name) => name?.ReplaceLineEndings(" ").Trim() ?? "";

    public static bool IsUnsetOrDefault(string? name) =>
        string.IsNullOrEmpty(name) || name.Equals(DefaultPlayerName, StringComparison.OrdinalIgnoreCase);

    /// <summary>Whether a character may be typed into a name. Hindi writes most vowels as marks.</summary>
    public static bool ValidateNameCharacter(Rune typed) =>
        Rune.IsLetterOrDigit(typed) || typed.Value is ' ' or '\'' or '-'
            || Rune.GetUnicodeCategory(typed) is UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark;

    /// <summary>In the classic interface it may be empty.</summary>
    public static string GetDisplayName()
    {
        var name = Normalize(UserInfo.Instance.PlayerName);
        return ExperimentHelper.IsUpdate2026Enabled() ? ResolveVariantName(name) : name;
    }

    public static string GetRushModeDisplayName() => OrDefault(GetDisplayName());

    /// <summary>Sees that the player has a name from here on, which follows what the profile's popups store.</summary>
    public static void EnsureInitialized()
    {
        PlayerProfile.OnNicknameChanged.Remove(FollowNickname);
        PlayerProfile.OnNicknameChanged.Add(FollowNickname);
        GetDisplayName();
    }

    /// <summary>Takes what the player typed. In the 2026 interface nothing, or "you", keeps the nickname.</summary>
    public static void SaveFromSettings(string? inputName)
    {
        if (ExperimentHelper.IsUpdate2026Enabled())
            ResolveVariantName(Normalize(inputName));
        else
            UserInfo.Instance.PlayerName = OrDefault(Normalize(inputName));
    }

    static string ResolveVariantName(string candidate)
    {
        var name = OrDefault(IsUnsetOrDefault(candidate) ? Normalize(PlayerProfile.Nickname) : candidate);
        if (UserInfo.Instance.PlayerName != name)
            UserInfo.Instance.PlayerName = name;
        if (PlayerProfile.Nickname != name)
            PlayerProfile.Nickname = name;
        return name;
    }

    static void FollowNickname() => UserInfo.Instance.PlayerName = Normalize(PlayerProfile.Nickname);

    static string OrDefault(string name) => name.Length > 0 ? name : DefaultPlayerName;
}
