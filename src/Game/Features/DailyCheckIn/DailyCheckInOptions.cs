using static Kestrane.Game.Features.DailyCheckIn.DailyCheckInManager;

namespace Kestrane.Game.Features.DailyCheckIn;

/// <summary>The check-in in the console.</summary>
static class DailyCheckInOptions
{
    const string Category = "Daily CheckIn";

    [DebugOption(Category, "Set Day", Min = 1, Max = 7)]
    static int Day { get => CurrentDay; set => CurrentDay = value; }

    [DebugOption(Category, "Next Reward In")]
    static string Waiting => $"{GetTimeUntilNextReward():d\\.hh\\:mm\\:ss}";

    [DebugOption(Category, "Open Dialog")]
    static void Open() => OpenDailyCheckInDialog();

    [DebugOption(Category, "Reset Cooldown")]
    internal static void ResetCooldown() => (LastClaimTicks, FirstSeenTicks) = (0, GameTime.UtcNow.Ticks - TimeSpan.TicksPerDay);

    [DebugOption(Category, "Force Grant Reward")]
    static void ForceGrantCurrentReward()
    {
        if (GetRewardForDay(CurrentDay) is { } reward)
            GrantReward(reward);
    }

    [DebugOption(Category, "Reset Progress")]
    static void Reset() => ResetProgress();
}
