using Kestrane.Game.Core.Player.Rewards.Packs;

namespace Kestrane.Game.Core.Player.Profile;

/// <summary>The player's nickname and avatar. They are stored in the card collection's save file.</summary>
public static class PlayerProfile
{
    public const int NicknameLimit = 16;

    const string NicknameKey = "stamp_nickname";
    const string AvatarKey = "stamp_selectedAvatarId";

    /// <summary>Raised whenever an avatar is stored, also the same one again.</summary>
    public static readonly Signal OnAvatarChanged = new();

    public static readonly Signal OnNicknameChanged = new();

    /// <summary>A player who has none gets a random one at the first reading.</summary>
    public static string Nickname
    {
        get
        {
            if (SaveFileManager.Get(NicknameKey, "", PackInventory.SaveFile) is { Length: > 0 } stored)
                return stored;
            var invented = NicknameGenerator.GenerateRandomName();
            SaveFileManager.Set(NicknameKey, invented, PackInventory.SaveFile);
            return invented;
        }
        set
        {
            SaveFileManager.Set(NicknameKey, value, PackInventory.SaveFile);
            OnNicknameChanged.Raise();
        }
    }

    /// <summary>Empty until the player has opened the choice.</summary>
    public static string SelectedAvatarId
    {
        get => SaveFileManager.Get(AvatarKey, "", PackInventory.SaveFile) ?? "";
        set
        {
            SaveFileManager.Set(AvatarKey, value, PackInventory.SaveFile);
            OnAvatarChanged.Raise();
        }
    }
}
