using Kestrane.Game.Features.DailyCheckIn.Screens;
using static Kestrane.Game.Features.DailyCheckIn.DailyCheckInManager;

namespace Kestrane.Game.Features.DailyCheckIn;

/// <summary>The check-in in the console.</summary>
static class DailyCheckInOptions
{
    const string Category = "Daily CheckIn";

    [DebugOption(Category, "Set Day", Min = 1, Max = 7)]
    static int DailyCheckInDay { get => CurrentDay; set => SetCurrentDay(value); }

    [DebugOption(Category, "Next Reward In")]
    static string Waiting => DailyCheckInDialog.FormatTimeSpan(GetTimeUntilNextReward());

    [DebugOption(Category, "Open Dialog")]
    static void Open() => OpenDailyCheckInDialog();

    [DebugOption(Category, "Reset Cooldown")]
    internal static void ResetDailyCheckInCooldown()
    {
        (LastClaimTicks, FirstSeenTicks) = (0, GameTime.UtcNow.Ticks - TimeSpan.TicksPerDay);
        Log.Info("[DailyCheckIn] Cooldown reset - reward now available");
    }

    [DebugOption(Category, "Force Grant Reward")]
    static void ForceGrantDailyCheckInReward()
    {
        if (GetCurrentRewardInfo() is not { } reward)
            return;
        GrantReward(reward);
        Log.Info($"[DailyCheckIn] Force granted day {CurrentDay} reward");
    }

    [DebugOption(Category, "Reset Progress")]
    static void ResetDailyCheckInProgress() => ResetProgress();

    static void SetCurrentDay(int day)
    {
        CurrentDay = day;
        Log.Info($"[DailyCheckIn] Day set to {CurrentDay}");
    }
}
