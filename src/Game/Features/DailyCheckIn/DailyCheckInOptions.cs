/*
 * Offers the check-in's state as debug options: the day can be read and set, the wait is shown as
 * text, and the others pass straight to DailyCheckInManager.
 */
using Kestrane.Game.Features.DailyCheckIn.Screens;
using static Kestrane.Game.Features.DailyCheckIn.DailyCheckInManager;

namespace Kestrane.Game.Features.DailyCheckIn;

/// <summary>The check-in in the console.</summary>
static class DailyCheckInOptions
{
    const string Category = "Daily CheckIn";

    /// <summary>
    /// The setter ends in CurrentDay, which clamps to the table, so in a cycle of five days a 7 is
    /// stored as 5.
    /// </summary>
    [DebugOption(Category, "Set Day", Min = 1, Max = 7)]
    static int DailyCheckInDay { get => CurrentDay; set => SetCurrentDay(value); }

    [DebugOption(Category, "Next Reward In")]
    static string Waiting => DailyCheckInDialog.FormatTimeSpan(GetTimeUntilNextReward());

    [DebugOption(Category, "Open Dialog")]
    static void Open() => OpenDailyCheckInDialog();

    [DebugOption(Category, "Reset Cooldown")]
    internal static void ResetDailyCheckInCooldown() => ResetCooldown();

    [DebugOption(Category, "Force Grant Reward")]
    static void ForceGrantDailyCheckInReward() => ForceGrantCurrentReward();

    [DebugOption(Category, "Reset Progress")]
    static void ResetDailyCheckInProgress() => ResetProgress();
}
