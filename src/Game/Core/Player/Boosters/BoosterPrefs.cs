/*
 * Reads and writes the booster fields of the user's profile data. Writes go through
 * UserInfo.Change, and the ref helpers Stock, Used and Seen pick the field for a booster type, so
 * that one helper serves both reading and assignment. The ad count is kept with its date and
 * counts only on that UTC day, whereas the usage counts of a level grow until
 * ResetLevelBoosterUsage is called.
 */
using System.Globalization;
using Kestrane.Game.Core.Player.Profile;

namespace Kestrane.Game.Core.Player.Boosters;

/// <summary>
/// What is stored of the boosters: how many the player has, has used in this level, and whether they know them.
/// </summary>
public static partial class BoosterPrefs
{
    static string Today => GameTime.UtcNow.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    public static int GetBoosterInventory(BoosterType type) => Stock(UserInfo.Instance.Data, type);

    public static void SetBoosterInventory(BoosterType type, int count)
    {
        UserInfo.Instance.Change(data => Stock(data, type) = count);
        PlayMark.Note();
    }

    /// <summary>
    /// Adds as long and clamps to 0..int.MaxValue, so a stock of 2 with a count of -5 becomes 0,
    /// and a very large grant stops at int.MaxValue instead of wrapping to a negative stock.
    /// </summary>
    public static void AddBoosterInventory(BoosterType type, int count) =>
        SetBoosterInventory(type, (int)Math.Clamp((long)GetBoosterInventory(type) + count, 0, int.MaxValue));

    /// <summary>Takes one, if there is one.</summary>
    public static bool UseBoosterFromInventory(BoosterType type)
    {
        var hasOne = GetBoosterInventory(type) > 0;
        if (hasOne)
            AddBoosterInventory(type, -1);
        return hasOne;
    }

    public static int GetFreeHandPicksRemaining() => UserInfo.Instance.Data.handFreePicksRemaining;

    public static void SetFreeHandPicksRemaining(int count) =>
        UserInfo.Instance.Change(data => data.handFreePicksRemaining = count);

    public static void UseFreeHandPick() => SetFreeHandPicksRemaining(Math.Max(0, GetFreeHandPicksRemaining() - 1));

    public static void IncrementLevelBoosterUsage(BoosterType type) => UserInfo.Instance.Change(data => Used(data, type)++);

    public static void ResetLevelBoosterUsage() =>
        UserInfo.Instance.Change(data => data.levelSpatulaUsed = data.levelHandUsed = data.levelWandUsed = 0);

    /// <summary>What was used in this level, as reports have it.</summary>
    public static string GetLevelBoosterUsageString()
    {
        var data = UserInfo.Instance.Data;
        return $"{data.levelSpatulaUsed}_{data.levelHandUsed}_{data.levelWandUsed}_0_0";
    }

    /// <summary>How many hints the player has had today for watching ads.</summary>
    public static int GetRewardedAdCountToday() =>
        UserInfo.Instance.Data is var data && data.rewardedAdDate == Today ? data.rewardedAdCount : 0;

    public static void IncrementRewardedAdCount()
    {
        // The count must be read before the date is replaced: 4 stored for an earlier day gives 0
        // + 1 = 1, while 4 stored for today gives 5.
        var count = GetRewardedAdCountToday() + 1;
        UserInfo.Instance.Change(data => (data.rewardedAdDate, data.rewardedAdCount) = (Today, count));
    }

    /// <summary>Whether the player was shown what it does.</summary>
    public static bool HasSeenBoosterFtue(BoosterType type) => Seen(UserInfo.Instance.Data, type);

    public static void SetBoosterFtueSeen(BoosterType type) => UserInfo.Instance.Change(data => Seen(data, type) = true);

    static ref int Stock(UserInfoData data, BoosterType type) =>
        ref Of(type, ref data.spatulaCount, ref data.handCount, ref data.wandCount);

    static ref int Used(UserInfoData data, BoosterType type) =>
        ref Of(type, ref data.levelSpatulaUsed, ref data.levelHandUsed, ref data.levelWandUsed);

    /// <summary>
    /// Passing true for an unknown type makes HasSeenBoosterFtue report it as seen, whereas Stock
    /// and Used fall back to 0.
    /// </summary>
    static ref bool Seen(UserInfoData data, BoosterType type) =>
        ref Of(type, ref data.spatulaFtueSeen, ref data.handFtueSeen, ref data.wandFtueSeen, unknown: true);

    // What is written for an unknown booster is forgotten.
    static ref T Of<T>(BoosterType type, ref T spatula, ref T hand, ref T wand, T unknown = default!)
    {
        switch (type)
        {
            case BoosterType.Spatula:
                return ref spatula;
            case BoosterType.Hand:
                return ref hand;
            case BoosterType.Wand:
                return ref wand;
            default:
                // A ref return needs storage that outlives the call, so a new one-element array
                // holds the fallback; a write lands in that array and leaves the profile data
                // unchanged.
                return ref new[] { unknown }[0];
        }
    }
}
