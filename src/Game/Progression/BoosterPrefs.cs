namespace Kestrane.Game.Progression;

/// <summary>How many of each helper the player has, has used in this level, and whether they know it.</summary>
public static class BoosterPrefs
{
    /// <summary>What a new player has of each.</summary>
    public const int StartingStock = 3;

    public static int GetBoosterInventory(BoosterType type) => Stock(UserInfo.Data, type);

    public static void AddBoosterInventory(BoosterType type, int count) => UserInfo.Change(data => Stock(data, type) += count);

    public static void IncrementLevelBoosterUsage(BoosterType type) => UserInfo.Change(data => Used(data, type)++);

    public static void ResetLevelBoosterUsage() =>
        UserInfo.Change(data => data.levelSpatulaUsed = data.levelHandUsed = data.levelWandUsed = 0);

    /// <summary>What was used in this level, as reports have it.</summary>
    public static string GetLevelBoosterUsageString()
    {
        var data = UserInfo.Data;
        return $"{data.levelSpatulaUsed}_{data.levelHandUsed}_{data.levelWandUsed}_0_0";
    }

    /// <summary>Whether the player was shown what it does.</summary>
    public static bool HasSeenBoosterFtue(BoosterType type) => Seen(UserInfo.Data, type);

    public static void SetBoosterFtueSeen(BoosterType type) => UserInfo.Change(data => Seen(data, type) = true);

    public static void ResetAllBoosterFtueSeen() =>
        UserInfo.Change(data => data.spatulaFtueSeen = data.handFtueSeen = data.wandFtueSeen = false);

    static ref int Stock(UserInfoData data, BoosterType type) =>
        ref Of(type, ref data.spatulaCount, ref data.handCount, ref data.wandCount);

    static ref int Used(UserInfoData data, BoosterType type) =>
        ref Of(type, ref data.levelSpatulaUsed, ref data.levelHandUsed, ref data.levelWandUsed);

    static ref bool Seen(UserInfoData data, BoosterType type) =>
        ref Of(type, ref data.spatulaFtueSeen, ref data.handFtueSeen, ref data.wandFtueSeen);

    static ref T Of<T>(BoosterType type, ref T spatula, ref T hand, ref T wand)
    {
        if (type == BoosterType.Spatula)
            return ref spatula;
        if (type == BoosterType.Hand)
            return ref hand;
        return ref wand;
    }
}
