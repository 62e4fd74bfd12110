/*
 * Holds one entry of the reward table in plain fields, with its type numbers also readable as an
 * enum.
 */
namespace Kestrane.Game.Features.DailyCheckIn;

/// <summary>What the player gets for coming on a day.</summary>
public sealed record DailyCheckInRewardInfo
{
    public int day;
    public int rewardType;
    public int amount;
    public int secondaryRewardType;
    public int secondaryAmount;

    public DailyCheckInRewardType RewardTypeEnum => (DailyCheckInRewardType)rewardType;

    public DailyCheckInRewardType SecondaryRewardTypeEnum => (DailyCheckInRewardType)secondaryRewardType;

    /// <summary>
    /// The amount alone decides, whatever the secondary type says.
    /// </summary>
    public bool HasSecondaryReward => secondaryAmount > 0;
}
