/*
 * Builds display entries for common rewards and opens popups for typical occasions. The small
 * factories wrap an amount in a RewardItem and leave its look to ConvertReward; the list builders
 * combine their results, and the Show methods hand those lists to RewardPopup. None of these
 * methods calls GrantReward, so paying what a popup shows is a separate step for the caller.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Rewards.Chests;
using Kestrane.Game.Core.Player.Rewards.Screens;

namespace Kestrane.Game.Core.Player.Rewards;

/// <content>Rewards and popups that the game does not show in this way.</content>
public static partial class RewardHelper
{
    /// <summary>
    /// Chest entries derive from RewardItem, so the sequence can go to the general conversion
    /// without copying.
    /// </summary>
    public static List<RewardItemVis> ConvertChestRewards(IEnumerable<ChestRewardItem>? rewards) => ConvertRewards(rewards);

    /// <summary>The icon of a type. Here a registered display goes before the built-in one.</summary>
    public static Picture? LoadRewardIcon(string? rewardTypeKey)
    {
        if (string.IsNullOrEmpty(rewardTypeKey))
            return null;
        // The amount of 1 only serves to build an item that the converters accept; just the icon
        // of the result is used.
        var one = new RewardItem(rewardTypeKey, 1);
        // The built-in conversion steps in both when no display is registered for the key and when
        // the registered one returns no icon.
        return displays.Value.GetValueOrDefault(one.Key)?.Invoke(one).Icon ?? ConvertReward(one).Icon;
    }

    /// <summary>
    /// This factory and those below differ only in the type text, which has to stay a spelling that
    /// ConvertReward knows. An amount of 0 is not filtered out here.
    /// </summary>
    public static RewardItemVis Hints(int amount) => ConvertReward(new("hints", amount));

    public static RewardItemVis Undos(int amount) => ConvertReward(new("undos", amount));

    public static RewardItemVis Stars(int amount) => ConvertReward(new("stars", amount));

    public static RewardItemVis Lives(int amount) => ConvertReward(new("lives", amount));

    public static RewardItemVis Magnet(int amount) => ConvertReward(new("magnet", amount));

    public static RewardItemVis Target(int amount) => ConvertReward(new("target", amount));

    public static RewardItemVis HeadStart(int amount) => ConvertReward(new("headstart", amount));

    public static RewardItemVis SneakPeek(int amount) => ConvertReward(new("sneakpeek", amount));

    public static RewardItemVis LuckyBreak(int amount) => ConvertReward(new("luckybreak", amount));

    public static RewardItemVis Joker(int amount) => ConvertReward(new("joker", amount));

    public static RewardItemVis FreeEntry(int amount) => ConvertReward(new("freeentry", amount));

    public static RewardItemVis Stock(int amount) => ConvertReward(new("stock", amount));

    public static RewardItemVis Wild(int amount) => ConvertReward(new("wild", amount));

    public static RewardItemVis PuzzlePiece(int amount) => ConvertReward(new("puzzle_piece", amount));

    public static RewardItemVis Picks(int amount) => ConvertReward(new("picks", amount));

    public static RewardItemVis Gems(int amount) => ConvertReward(new("gems", amount));

    public static RewardItemVis Sparks(int amount) => ConvertReward(new("sparks", amount));

    /// <summary>Takes all missed rewards that have not been shown yet.</summary>
    public static List<RewardItem> ConsumePendingMissedRewards() => News.Take<RewardItem>(MissedRewards);

    /// <summary>
    /// Takes entries that are already in display form and passes them on unchanged, so the caller
    /// can mix rewards with its own pictures and labels.
    /// </summary>
    public static void ShowCustomRewards(
        string title,
        string? subtitle,
        IReadOnlyList<RewardItemVis>? rewards,
        Action? onDismiss = null,
        string buttonText = "CONTINUE") =>
        RewardPopup.ShowRewards(title, subtitle, rewards, onDismiss, buttonText);

    /// <summary>
    /// The list has its coin entry even when the amount is 0.
    /// </summary>
    public static List<RewardItemVis> LevelCompleteRewards(int coins) => [Coins(coins)];

    /// <summary>
    /// Stars are left out when there are none, while coins stay in: 100 coins and 0 stars give one
    /// entry, 100 and 2 give two.
    /// </summary>
    public static List<RewardItemVis> ChallengeRewards(int coins, int stars) =>
        stars > 0 ? [Coins(coins), Stars(stars)] : [Coins(coins)];

    /// <summary>
    /// All three entries are present whatever the amounts, with coins last.
    /// </summary>
    public static List<RewardItemVis> AreaCompleteRewards(int coins, int hints, int undos) =>
        [Hints(hints), Undos(undos), Coins(coins)];

    public static void ShowAreaComplete(string areaName, int coins, int hints, int undos, Action? onDismiss = null)
    {
        // Kept in a variable because both the log line and the popup use it.
        var rewards = AreaCompleteRewards(coins, hints, undos);
        Log.Info($"[RewardHelper] Created {rewards.Count} rewards");
        RewardPopup.ShowWithCenterImage($"{areaName} Complete!", null, ChestIcon, rewards, onDismiss, TapToClaim);
    }

    public static void ShowLevelComplete(int level, int coins, Action? onDismiss = null) =>
        RewardPopup.ShowRewards("Level Complete!", $"Level {level}", LevelCompleteRewards(coins), onDismiss);

    /// <summary>
    /// The challenge name goes into the title as given, and the button text is set to "CLAIM" in
    /// place of the popup's default.
    /// </summary>
    public static void ShowChallengeComplete(string challengeName, int coins, int stars, Action? onDismiss = null) =>
        RewardPopup.ShowRewards($"{challengeName} Complete!", "Great job!", ChallengeRewards(coins, stars), onDismiss, "CLAIM");

    /// <summary>
    /// A null chest opens no popup but still runs onDismiss at once, so a flow that waits for the
    /// dismissal goes on. If the chest's own icon cannot be loaded, the general ChestIcon takes its
    /// place.
    /// </summary>
    public static void ShowChestRewards(ChestDefinition? chest, Action? onDismiss = null)
    {
        if (chest is null)
            onDismiss?.Invoke();
        else
            RewardPopup.ShowWithCenterImage(
                chest.name, null, LoadIcon(chest.icon) ?? ChestIcon, ConvertChestRewards(chest.rewards), onDismiss, TapToClaim);
    }
}
