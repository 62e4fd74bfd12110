/*
 * Holds the fields of the player's record as plain mutable data. The initial values are what a
 * player without a stored record starts with. Changes belong inside UserInfo.Change, which saves
 * the record afterwards; a field set directly is not saved by that act.
 */
using Kestrane.Game.Core.Player.Boosters;

namespace Kestrane.Game.Core.Player.Profile;

/// <summary>What <see cref="UserInfo"/> saves.</summary>
sealed class UserInfoData
{
    /// <summary>
    /// Empty means that no name is recorded, which sends UserInfo.PlayerName to the legacy
    /// preferences.
    /// </summary>
    public string playerName = "";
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
    public bool wandConfirmationEnabled = true;
    public bool boosterConfirmationEnabled = true;
    public long vipLastBonusTicks;
    public int vipDaysCompleted;
    public string premiumPassSeasonId = "";
    public bool premiumPassPurchased;
    public long premiumPassPurchasedTicks;
    public int premiumPassWordsCompleted;
    public int premiumPassFreeClaimMask;
    public int premiumPassPremiumClaimMask;
    public bool spatulaFtueSeen;
    public bool handFtueSeen;
    public bool wandFtueSeen;
}
