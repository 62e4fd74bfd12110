/*
 * Debug commands that run the reward flow by hand; since RewardHelper grants and shows in separate
 * calls, the granting commands do both, while the popup that closes by itself grants nothing here.
 */
using Kestrane.Game.Core.Player.Rewards.Chests;
using Kestrane.Game.Core.Player.Rewards.Screens;

namespace Kestrane.Game.Core.Player.Rewards;

/// <summary>Rewards at a tap in the console.</summary>
static class RewardOptions
{
    const string Category = "Rewards";
    const string Source = "debug";

    /// <summary>
    /// Built anew at each read, so what is granted and what is shown are equal but separate items.
    /// </summary>
    static RewardItem[] Sample => [new("coins", 100), new("hints", 2), new("spatula", 1)];

    [DebugOption(Category, "Grant coins, hints and a bulb")]
    internal static void GrantSample()
    {
        RewardHelper.GrantRewards(Sample, Source);
        RewardHelper.ShowCustomRewards("REWARD", "Great job!", RewardHelper.ConvertRewards(Sample));
    }

    [DebugOption(Category, "Grant a gold chest")]
    internal static void GrantChest()
    {
        var chest = ChestManager.GetChest("chest_gold");
        // The popup waits in the callback, because GrantChest decides when it runs.
        ChestManager.GrantChest(chest, "", _ => RewardHelper.ShowChestRewards(chest));
    }

    [DebugOption(Category, "Show a popup that closes by itself")]
    internal static void ShowBriefly()
    {
        RewardHelper.ShowLevelComplete(level: 1, coins: 0);
        // Instance is read after the call above, which is what puts a popup there.
        RewardPopup.Instance!.SetTitleColor(Palette.White);
        RewardPopup.Instance.SetAutoDismissDelay(2);
    }

    [DebugOption(Category, "Grant as missed rewards")]
    static void GrantAsMissed()
    {
        RewardHelper.GrantRewards(Sample, Source);
        RewardHelper.ShowMissedRewards(Sample);
    }
}
