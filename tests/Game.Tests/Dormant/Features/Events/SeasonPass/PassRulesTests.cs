/*
 * Checks the season pass data and the take-over of progress from the older pass. The first test
 * compares the loaded configuration with the season definition. The second earns and claims in the
 * older manager, then restarts the game, because the take-over happens while the newer manager
 * initialises.
 */
using Kestrane.Game.Core.Player.Profile;
using Kestrane.Game.Dormant.Features.Events.SeasonPass;
using Kestrane.Game.Dormant.Features.Events.SeasonPass.Seasons;
using Kestrane.Game.Features.Events.SeasonPass;

namespace Kestrane.Game.Tests.Dormant.Features.Events.SeasonPass;

public class PassRulesTests
{
    [Fact]
    public void The_season_has_one_reward_on_each_track_and_its_chests_agree_with_the_list_of_all_chests()
    {
        using var game = PassStage.Start();
        var (config, season) = (BattlePassManager.Config!, BattlePassManager.SeasonDefinition!);

        // Tier numbers must run from 1 to the total without gaps or repeats, with one point
        // requirement for each tier.
        Assert.Equal(Enumerable.Range(1, config.totalTiers), season.tiers.Select(tier => tier.tierNumber));
        Assert.Equal(config.totalTiers, config.tierPointRequirements!.Count);
        Assert.All(season.tiers, tier => Assert.Equal((1, 1), (tier.RewardsOf(false).Count, tier.RewardsOf(true).Count)));
        Assert.All(season.GetAllRewards(), reward =>
            Assert.Equal(reward.GetExpandedRewards(), reward.Unpack().Select(item => item.ToRewardItem())));
    }

    [Fact]
    public void Progress_of_the_older_pass_is_taken_over_into_an_untouched_record_only()
    {
        using var game = PassStage.Start();
        var older = PremiumPassManager.Instance;
        older.AddWordsCompleted(40);
        older.AddWordsCompleted(12);
        Assert.True(older.ClaimReward(1, premium: false) && older.ClaimReward(3, premium: false));
        // Neither a second claim of tier 3 nor a premium claim without the pass may succeed.
        Assert.False(older.ClaimReward(3, premium: false) || older.ClaimReward(1, premium: true));

        game.Restart().Until(() => BattlePassManager.IsInitialized);
        // The 40 + 12 = 52 words become 45 points and tier 2, yet the claim on tier 3 is kept.
        Assert.Equal((45, 2), (BattlePassManager.TotalPoints, BattlePassManager.CurrentTier));
        Assert.Equal([1, 3], BattlePassUserData.ClaimedFreeTiers);

        // The newer record now holds progress, so the raised word count must not change its 45
        // points.
        UserInfo.Instance.PremiumPassWordsCompleted = 300;
        game.Restart().Until(() => BattlePassManager.IsInitialized);
        Assert.Equal(45, BattlePassManager.TotalPoints);
    }
}
