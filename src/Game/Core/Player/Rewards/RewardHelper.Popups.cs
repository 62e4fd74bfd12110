using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Rewards.Screens;

namespace Kestrane.Game.Core.Player.Rewards;

/// <content>The usual ways of showing what was won. None of them grants anything.</content>
public static partial class RewardHelper
{
    const string TapToClaim = "Tap to Claim";
    const string MissedRewards = "missed_rewards";

    /// <summary>
    /// Raised when the player has closed the last reward popup, before the action of whoever asked for it runs. The card
    /// collection opens the newest pack then.
    /// </summary>
    public static readonly Signal OnRewardPopupDismissed = new();

    public static void ShowChestRewards(string title, IEnumerable<RewardItem>? rewards, Action? onDismiss = null) =>
        RewardPopup.ShowWithCenterImage(title, null, ChestIcon, ConvertRewards(rewards), onDismiss, TapToClaim);

    /// <summary>Makes a payment that the player does not see, and tells of it as soon as there is a calm moment.</summary>
    public static void PayMissedRewards(IReadOnlyCollection<RewardItem>? items, Action pay) =>
        PlayMark.Ignore(() => SaveTransaction.Run(() =>
        {
            pay();
            ShowMissedRewards(items);
        }));

    /// <summary>
    /// Tells of rewards that are granted out of the player's sight, as soon as there is a calm moment. It belongs into their
    /// <see cref="SaveTransaction"/>.
    /// </summary>
    public static void ShowMissedRewards(IReadOnlyCollection<RewardItem>? items)
    {
        if (items is not { Count: > 0 })
            return;
        foreach (var item in items)
            News.Add(MissedRewards, item);
        Log.Info($"[RewardHelper] MissedRewardsPopup not ready, queuing {items.Count} reward items");
    }

    internal static void RegisterMissedRewards() => News.TellWith<RewardItem>(MissedRewards, MissedRewardsPopup.Show);
}
