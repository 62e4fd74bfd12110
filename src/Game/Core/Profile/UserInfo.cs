/*
 * Reads and writes the player's record under one key of the save file. Change fetches the record,
 * lets the caller alter it and stores it whole, and the PlayerName setter takes the same path.
 */
using Kestrane.Game.Core.Boosters;

namespace Kestrane.Game.Core.Profile;

/// <summary>What the game keeps about the player in one record.</summary>
static class UserInfo
{
    const string File = "UserInfo";
    const string Key = "userinfo_data";

    /// <summary>
    /// With no record stored this gives a new one with the default values but does not save it.
    /// Alter fields through Change, which ends with the write.
    /// </summary>
    public static UserInfoData Data => SaveFileManager.Get<UserInfoData>(Key, file: File) ?? new();

    public static string PlayerName { get => Data.playerName; set => Change(data => data.playerName = value); }

    public static void Change(Action<UserInfoData> change)
    {
        var data = Data;
        change(data);
        SaveFileManager.Set(Key, data, File);
    }
}

sealed class UserInfoData
{
    public string playerName = "";
    /// <summary>
    /// Starting counts apply to a record made new; spending one has to go through Change to last.
    /// </summary>
    public int spatulaCount = BoosterManager.DEFAULT_STARTING_BOOSTER_COUNT;
    public int handCount = BoosterManager.DEFAULT_STARTING_BOOSTER_COUNT;
    public int wandCount = BoosterManager.DEFAULT_STARTING_BOOSTER_COUNT;
    public int handFreePicksRemaining;
    public bool handReceivedFreePicks;
    public int rewardedAdCount;
    public string rewardedAdDate = "";
    public int levelSpatulaUsed;
    public int levelHandUsed;
    public int levelWandUsed;
    public bool boosterConfirmationEnabled = true;
    public bool wandConfirmationEnabled = true;
    public bool spatulaFtueSeen;
    public bool handFtueSeen;
    public bool wandFtueSeen;
}
