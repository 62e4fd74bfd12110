namespace Kestrane.Game.Features.DailyCheckIn;

/// <summary>What a day of the check-in pays.</summary>
public enum DailyCheckInRewardType
{
    Coins,
}
