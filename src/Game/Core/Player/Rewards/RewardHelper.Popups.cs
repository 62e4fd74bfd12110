using Kestrane.Game.Core.Player.Rewards.Screens;

namespace Kestrane.Game.Core.Player.Rewards;

/// <content>The usual ways of showing what was won. None of them grants anything.</content>
public static partial class RewardHelper
{
    const string TapToClaim = "Tap to Claim";

    /// <summary>
    /// Raised when the player has closed the last reward popup, before the action of whoever asked for it runs. The card
    /// collection opens the newest pack then.
    /// </summary>
    public static readonly Signal OnRewardPopupDismissed = new();

    static readonly PerGame<List<RewardItem>> pendingMissedRewards = new(() => []);

    public static bool HasPendingMissedRewards => pendingMissedRewards.Value.Count > 0;

    public static List<RewardItemVis> AreaCompleteRewards(int coins, int hints, int undos) =>
        [Hints(hints), Undos(undos), Coins(coins)];

    public static void ShowAreaComplete(string areaName, int coins, int hints, int undos, Action? onDismiss = null)
    {
        var rewards = AreaCompleteRewards(coins, hints, undos);
        Log.Info($"[RewardHelper] Created {rewards.Count} rewards");
        RewardPopup.ShowWithCenterImage($"{areaName} Complete!", null, ChestIcon, rewards, onDismiss, TapToClaim);
    }

    public static void ShowChestRewards(string title, IEnumerable<RewardItem>? rewards, Action? onDismiss = null) =>
        RewardPopup.ShowWithCenterImage(title, null, ChestIcon, ConvertRewards(rewards), onDismiss, TapToClaim);

    /// <summary>Tells of rewards that were granted out of the player's sight, as soon as there is a calm moment.</summary>
    public static void ShowMissedRewards(IReadOnlyCollection<RewardItem>? items)
    {
        if (items is not { Count: > 0 })
            return;
        pendingMissedRewards.Value.AddRange(items);
        Log.Info($"[RewardHelper] MissedRewardsPopup not ready, queuing {items.Count} reward items");
    }

    /// <summary>Takes all missed rewards that have not been shown yet.</summary>
    public static List<RewardItem> ConsumePendingMissedRewards()
    {
        var pending = pendingMissedRewards.Value;
        pendingMissedRewards.Value = [];
        return pending;
    }
}
