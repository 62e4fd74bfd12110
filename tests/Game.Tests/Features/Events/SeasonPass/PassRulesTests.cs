/*
 * Checks the season pass: how points become tiers, when seasons change, what the bank and the
 * daily cap let through, and what a claim pays. The pure rules work on a small configuration or
 * calendar built here, while the bank's sums need a SaveStage because they are stored. The
 * remaining tests use a PassStage, whose starting points lead up to a limit or reward before the
 * manager or bridge is called.
 */
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Features.Events.SeasonPass;
using Kestrane.Game.Features.Events.SeasonPass.Host;
using Kestrane.Game.Features.Events.SeasonPass.Screens.Ladder;
using Kestrane.Game.Features.Events.SeasonPass.Seasons;

namespace Kestrane.Game.Tests.Features.Events.SeasonPass;

public class PassRulesTests
{
    /// <summary>
    /// Requirements count per tier, not in total, so the tiers are reached at 10, 30 and 60 points.
    /// The object is shared by several tests and must not be changed.
    /// </summary>
    static readonly BattlePassConfig three = new() { totalTiers = 3, tierPointRequirements = [10, 20, 30] };

    /// <summary>
    /// With 35 points, 10 + 20 are used up for tier 2 and 5 count towards the 30 of the third.
    /// After the last tier both progress and span are 0.
    /// </summary>
    [Theory]
    [InlineData(9, 0, 9, 10)]
    [InlineData(10, 1, 0, 20)]
    [InlineData(35, 2, 5, 30)]
    [InlineData(60, 3, 0, 0)]
    public void Points_make_tiers(int points, int tier, int progress, int span) =>
        Assert.Equal((tier, progress, span),
            (three.GetTierFromPoints(points), three.GetCurrentTierProgress(points), three.GetPointsForNextTier(points)));

    /// <summary>
    /// The end is exclusive: a tenth of a second before it season 0 still runs, and at midnight
    /// season 1 begins. Season 95 ends 95 x 14 = 1330 days after season 0. A length of -3 days
    /// gives the same 14-day seasons.
    /// </summary>
    [Theory]
    [InlineData(14, "2026-03-01", 0, "2026-04-30")]
    [InlineData(14, "2026-04-29 23:59:59.9", 0, "2026-04-30")]
    [InlineData(-3, "2026-04-30", 1, "2026-05-14")]
    [InlineData(14, "2029-12-19 23:59:59.9", 95, "2029-12-20")]
    public void Seasons_are_counted_to_the_tick(int days, string now, int number, string end)
    {
        var calendar = new SeasonCalendar(days);

        Assert.Equal(($"premium_pass_{number}", DateTime.Parse(end)),
            (calendar.IdAt(DateTime.Parse(now)), calendar.EndAt(DateTime.Parse(now))));
    }

    /// <summary>
    /// The rounded bands fit tier / 10 with halves going to the even number: 0.5 gives 0, while 1.5
    /// and 2.5 both give 2. The shared icon divides and drops the rest, so 15 gives 1.
    /// </summary>
    [Theory]
    [InlineData(5, 0, 0)]
    [InlineData(6, 1, 0)]
    [InlineData(15, 2, 1)]
    [InlineData(25, 2, 2)]
    public void The_game_rounds_a_badge_to_its_band_and_the_shared_screens_cut_off(int tier, int rounded, int cut) =>
        Assert.Equal(
            (rounded, cut), (new KestraneBattlePassTierIcon().BandOf(tier), new BattlePassTierIcon().BandOf(tier)));

    [Fact]
    public void The_bank_takes_only_points_after_the_last_tier_and_pays_each_coin_once_up_to_its_limit()
    {
        using var game = SaveStage.Start();

        // Each step builds on the points and payments stored by the one before. The first 75
        // points fill the tiers, which take 60, and pay nothing yet. The payments then add up to
        // the limit of 10,000 coins, so the last 40 points bring none.
        int[] paid = [.. new[] { 75, 130, 40, 5000, 40 }.Select(points =>
        {
            BattlePassUserData.AddPoints(points, three, applyDailyLimit: true);
            return BattlePassUserData.ClaimBonusCoins(three);
        })];

        Assert.Equal([0, 3000, 1000, 6000, 0], paid);
        Assert.Equal(1, SaveFileManager.Get("bp_passCompletedCount", 0, "battle_pass"));
        Assert.Equal(5285, SaveFileManager.Get("bp_totalPointsLifetime", 0, "battle_pass"));
    }

    [Theory]
    [InlineData(true, 1000)]
    [InlineData(false, 0)]
    public void The_bank_pays_only_who_has_the_premium_pass(bool premium, int coins)
    {
        using var game = PassStage.Start(points: 870, premium);
        BattlePassManager.AddPoints(58, PointSource.Debug);

        // The claimable amount is the same with and without the premium pass; only the claim
        // itself checks for it. It is read first, before a claim can empty the bank.
        Assert.Equal((1000, coins), (BattlePassManager.GetClaimableBonusCoins(), BattlePassManager.ClaimBonusCoins()));
    }

    [Fact]
    public void The_daily_cap_trims_what_is_credited_until_midnight()
    {
        using var game = PassStage.Start(points: 45);
        BattlePassManager.Config!.dailyKeyLimit = 50;
        var (asked, hits) = (0, 0);
        BattlePassManager.OnPointsEarned.Add((points, _) => asked += points);
        BattlePassManager.OnDailyLimitHit.Add(() => hits++);

        KestraneBattlePassBridge.AddWordsCompleted(10);
        KestraneBattlePassBridge.AddWordsCompleted(10);
        // Of the first 10 points only 5 fit under the cap, and of the next 10 none. The listeners
        // still hear the full 20, and the limit is announced once.
        Assert.Equal((50, 20, 1), (BattlePassManager.TotalPoints, asked, hits));

        // Debug points pass the cap, giving 53. The next day starts with the full allowance of 50.
        BattlePassManager.AddPoints(3, PointSource.Debug);
        GameTime.AdvancingDays++;
        Assert.Equal((53, 50), (BattlePassManager.TotalPoints, BattlePassManager.GetRemainingDailyPoints()));
    }

    [Fact]
    public void A_track_without_rewards_does_not_keep_the_badge_lit()
    {
        using var game = PassStage.Start(points: 10);

        // The tier is reached but has nothing to claim on the free track. It must not count as
        // unclaimed, or the badge could never be cleared.
        BattlePassManager.SeasonDefinition!.tiers[0].freeRewards = [];

        Assert.Equal((0, -1), (KestraneBattlePassBridge.GetClaimableRewardCount(), BattlePassManager.GetFirstUnclaimedTier()));
    }

    [Fact]
    public void Claiming_a_chest_shows_its_coins_and_reports_them_through_the_pass_only()
    {
        using var game = PassStage.Start(points: 120);
        var (coins, reports) = (CurrencyController.GetBalance(), EventJournal.Recent.Count);

        BattlePassManager.ClaimFreeReward(5);

        Assert.Equal(coins + 120, CurrencyController.GetBalance());
        // Only reports made after the claim are compared. The exact list of two shows that the
        // coins are not reported a third time as a separate gain.
        Assert.Equal(["open_chest", "battle_pass"], EventJournal.Recent.Skip(reports).Select(report => report.Field("type")));
        game.UntilSeen("+120");
    }
}
