using Kestrane.Game.Core.Player.Economy;

namespace Kestrane.Game.Features.DailyCheckIn.Screens;

/// <summary>
/// The entry to the daily reward. The classic game screen shows a gift, or a chest in the economy's test variant, and pays from a
/// small panel; in the new interface the check-in takes its place.
/// </summary>
public static class RewardExperimentSwitch
{
    static readonly PerGame<bool> isTestVariant = new(() => false);

    public static string Picture => isTestVariant.Value ? "Icons/Chest" : "Icons/Gift";

    /// <summary>The wait for the next reward; the check-in tells it itself.</summary>
    public static string Timer =>
        DailyCheckInManager.IsFeatureEnabled || DailyCheckInManager.IsRewardDue
            ? ""
            : DailyCheckInDialog.FormatTimeSpan(DailyCheckInManager.GetTimeUntilNextReward());

    /// <summary>To be called when the game screen opens.</summary>
    public static void Apply()
    {
        var isClassic = !DailyCheckInManager.IsFeatureEnabled;
        if (isClassic)
            DailyCheckInManager.Initialize();
        SetDailyRewardVariant(isClassic ? CurrencyController.EconomyVariant : 0);
    }

    public static void SetDailyRewardVariant(int variant) => isTestVariant.Value = variant == 1;

    public static void OpenDailyCheckinPanel()
    {
        if (DailyCheckInManager.IsFeatureEnabled)
            DailyCheckInManager.OpenDailyCheckInDialog();
        else if (!DailyCheckInManager.IsRewardDue)
            Toast.ShowMessage(DailyCheckInDialog.WaitNote);
        else if (DailyCheckInManager.GetCurrentRewardInfo() is { } reward)
            ShowPanel(reward);
    }

    static void ShowPanel(DailyCheckInRewardInfo reward)
    {
        var panel = new RewardsScreenDialog();
        panel.ShowRewards(
            reward with
            {
                amount = DailyCheckInManager.GetMultipliedAmount(reward.amount),
                secondaryAmount = DailyCheckInManager.GetMultipliedAmount(reward.secondaryAmount),
            },
            DailyCheckInManager.PayReward);
        panel.Show();
    }
}
