/*
 * Installs chest contents and checks how ChestManager and RewardHelper sum them up, as text for
 * players and as joined numbers for analytics.
 */
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Chests;
using Kestrane.Game.Dormant.Core.Player.Rewards.Chests;
using static Kestrane.Game.Tests.Core.Player.Rewards.RewardTests;

namespace Kestrane.Game.Tests.Dormant.Core.Player.Rewards;

public class RewardTests
{
    [Fact]
    public void Chests_are_summed_up_for_players_and_for_analytics()
    {
        using var game = SaveStage.Start();
        var installs = 0;
        ChestManager.OnInitialized.Add(() => installs++);
        // The event must come for the first installation only, not again when the contents are
        // replaced.
        Install("");
        Install("""
            { "rewardType": "Gold", "amount": 1500 }, { "rewardType": "hint", "amount": 3 },
            { "rewardType": "magnet", "amount": 2 }
            """);
        RewardItem[] rewards = [new("chest", 1, "box"), new("unlimited_headstart", 30), new("stars", 2)];

        Assert.Equal(1, installs);
        // The magnets are left out of the text for players.
        Assert.Equal("1,500 Coins + 3 Hints", ChestManager.GetChestSummary("box")!.GetSummaryString());
        // The chest is counted by its contents: its 3 hints and 2 magnets appear here, and its
        // 1500 coins beside the 2 stars in the currencies below.
        Assert.Equal("3_0_0_2_30_0_0_1_0_3", RewardHelper.ConvertToBoosterTaxonomy(rewards, 1, 3));
        Assert.Equal("0_0_0_0_0_0_0_1_0_3_4_0_0", RewardHelper.ConvertToBoosterTaxonomy([], 1, 3, 4));
        Assert.Equal("1500_2_0_0", RewardHelper.ConvertToCurrencyTaxonomy(rewards));
    }
}
