/*
 * Settles what a rush has left in the preferences once the updated interface is on. A running run
 * becomes a pending reward, a pending reward is handed to RewardHelper, and then the reminder goes
 * and the state is wiped. The order matters, since each step reads values that the last lines
 * clear.
 */
using Kestrane.Game.Core.Online.Notifications;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Start.Configuration;
using static Kestrane.Game.Features.Rush.RushModePrefs;

namespace Kestrane.Game.Features.Rush;

/// <summary>Ends what is left of a rush for players who have got the new interface, which knows none.</summary>
public static class RushModeVariantGuard
{
    public static void ResetIfVariantUser()
    {
        if (!ExperimentHelper.IsUpdate2026Enabled())
            return;

        if (HasRushModeStarted && RushModeConfig.Parse(CurrentRushConfig) is { } config)
        {
            // The bots' saved state is loaded before the player's rank among them is asked for.
            LeaderboardBotHandler.Instance.Init(loadBotState: true);
            (PlayerReward, IsPendingRewards, HasRushModeStarted) =
                (config.RewardOf(QVRushModeController.GetPlayerRank()), true, false);
        }
        if (IsPendingRewards)
            RewardHelper.PayMissedRewards([new("coins", PlayerReward.amount)], QVRushModeController.CollectReward);
        // Must be read before the config is emptied below.
        if (CurrentRushConfig.Length > 0)
            NotificationsManager.WhenReady(static reminders => reminders.CancelNotification(QVRushModeController.ReminderType));
        (IsPendingRewards, HasRushModeStarted, HasTimeWindowCountdownStarted, CurrentRushConfig) = (false, false, false, "");
        ClearResult();
    }
}
