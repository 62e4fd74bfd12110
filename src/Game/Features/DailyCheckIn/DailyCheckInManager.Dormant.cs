/*
 * Changes the stored check-in state by hand, past the checks of a normal claim.
 */
namespace Kestrane.Game.Features.DailyCheckIn;

/// <content>What the game does not call.</content>
public static partial class DailyCheckInManager
{
    /// <summary>
    /// With both times at 0, the next Initialize starts a new wait of a day.
    /// </summary>
    internal static void ResetProgress()
    {
        (Progress, FirstSeenTicks, dialogShownThisSession.Value) = (new(), 0, false);
        Log.Info("[DailyCheckIn] Progress reset");
    }

    internal static void SetCurrentDay(int day)
    {
        CurrentDay = day;
        Log.Info($"[DailyCheckIn] Day set to {CurrentDay}");
    }

    /// <summary>
    /// Without a last claim the wait counts from FirstSeenTicks, here put a day back.
    /// </summary>
    internal static void ResetCooldown()
    {
        (LastClaimTicks, FirstSeenTicks) = (0, GameTime.UtcNow.Ticks - TimeSpan.TicksPerDay);
        Log.Info("[DailyCheckIn] Cooldown reset - reward now available");
    }

    /// <summary>
    /// Leaves day and claim time alone.
    /// </summary>
    internal static void ForceGrantCurrentReward()
    {
        if (GetCurrentRewardInfo() is not { } reward)
            return;
        GrantReward(reward);
        Log.Info($"[DailyCheckIn] Force granted day {CurrentDay} reward");
    }
}
