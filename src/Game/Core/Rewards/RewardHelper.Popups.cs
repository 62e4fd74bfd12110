using Kestrane.Game.Core.Rewards.Chests;
using Kestrane.Game.Core.Rewards.Screens;

namespace Kestrane.Game.Core.Rewards;

/// <content>The usual ways of showing what was won. None of them grants anything.</content>
public static partial class RewardHelper
{
    const string TapToClaim = "Tap to Claim";

    /// <summary>
    /// Raised when the player has closed the last reward popup, before the action of whoever asked for it runs. The card
    /// collection opens the newest pack then.
    /// </summary>
    public static readonly Signal OnRewardPopupDismissed = new();

    public static void ShowCustomRewards(
        string title,
        string? subtitle,
        IReadOnlyList<RewardItemVis>? rewards,
        Action? onDismiss = null,
        string buttonText = "CONTINUE") =>
        RewardPopup.ShowRewards(title, subtitle, rewards, onDismiss, buttonText);

    public static void ShowLevelComplete(int level, int coins, Action? onDismiss = null) =>
        RewardPopup.ShowRewards("Level Complete!", $"Level {level}", [Coins(coins)], onDismiss);

    public static void ShowChallengeComplete(string challengeName, int coins, int stars, Action? onDismiss = null) =>
        RewardPopup.ShowRewards(
            $"{challengeName} Complete!",
            "Great job!",
            stars > 0 ? [Coins(coins), Stars(stars)] : [Coins(coins)],
            onDismiss,
            "CLAIM");

    public static void ShowAreaComplete(string areaName, int coins, int hints, int undos, Action? onDismiss = null) =>
        RewardPopup.ShowWithCenterImage(
            $"{areaName} Complete!", null, ChestIcon, [Hints(hints), Undos(undos), Coins(coins)], onDismiss, TapToClaim);

    public static void ShowChestRewards(string title, IEnumerable<RewardItem>? rewards, Action? onDismiss = null) =>
        RewardPopup.ShowWithCenterImage(title, null, ChestIcon, ConvertRewards(rewards), onDismiss, TapToClaim);

    public static void ShowChestRewards(ChestDefinition? chest, Action? onDismiss = null)
    {
        if (chest is null)
            onDismiss?.Invoke();
        else
            RewardPopup.ShowWithCenterImage(
                chest.name, null, LoadIcon(chest.icon) ?? ChestIcon, ConvertRewards(chest.rewards), onDismiss, TapToClaim);
    }

    /// <summary>Tells of rewards that were granted out of the player's sight, as soon as there is a calm moment.</summary>
    public static void ShowMissedRewards(IEnumerable<RewardItem>? items) => MissedRewardsPopup.Enqueue(items ?? []);
}
