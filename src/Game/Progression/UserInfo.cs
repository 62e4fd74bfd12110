/*
 * Reads and writes the player's record under one key of SaveFileManager, where a change has to go
 * through Change to be kept, since Data makes a new record whenever none is saved.
 */
using Kestrane.Game.Foundation.Saves;

namespace Kestrane.Game.Progression;

/// <summary>What the game keeps about the player in one record.</summary>
static class UserInfo
{
    const string File = "UserInfo";
    const string Key = "userinfo_data";

    public static UserInfoData Data => SaveFileManager.Get<UserInfoData>(Key, file: File) ?? new();

    public static void Change(Action<UserInfoData> change)
    {
        var data = Data;
        change(data);
        SaveFileManager.Set(Key, data, File);
    }
}

/// <summary>
/// BoosterPrefs hands these out by reference, which works with fields but not with properties.
/// </summary>
sealed class UserInfoData
{
    public int spatulaCount = BoosterPrefs.StartingStock;
    public int handCount = BoosterPrefs.StartingStock;
    public int wandCount = BoosterPrefs.StartingStock;
    public int levelSpatulaUsed;
    public int levelHandUsed;
    public int levelWandUsed;
    public bool spatulaFtueSeen;
    public bool handFtueSeen;
    public bool wandFtueSeen;
}
