/*
 * Checks what happens to the pass over time: points gained by playing, seasons that turn, clocks
 * that jump, bundles that arrive late or not at all, and purchases cut off by the end of the
 * program. Tests set up a game, move its clock with ShiftDays or Clock.Advance, and often restart
 * it, since saved progress is read again at that point. They wait for
 * BattlePassManager.IsInitialized before reading its state, because the pass becomes ready some
 * time after the game does. Restart and Kill both lead to a new start over the same saved data;
 * Kill stands for a program that ended abruptly.
 */
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Lives;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.Events.SeasonPass;
using Kestrane.Game.Features.Events.SeasonPass.Host;
using Kestrane.Game.Features.Events.SeasonPass.Screens;
using Kestrane.Game.Tests.Core.Start.Bundles;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.Tests.Features.Events.SeasonPass;

public class SeasonTurnTests
{
    [Fact]
    public void The_words_of_a_won_level_climb_the_ladder_and_are_kept()
    {
        // Tier 1 needs 10 points, so with 9 a single word is enough to reach it.
        using var game = PassStage.Start(points: 9).Tap("Level 31").Seconds(2);
        // Counted before solving, as the expected gain is one point for each line of this board.
        var words = WordRegion.Instance.Lines.Count();

        game.Solve().UntilSeen("Next").Seconds(5);
        // The tier message must not appear over the level complete screen; it comes only after
        // Next.
        Assert.False(game.Sees("Rori Zedu tier 1 reached!"));
        game.Tap("Next").UntilSeen("Rori Zedu tier 1 reached!").Restart().Until(() => BattlePassManager.IsInitialized);

        Assert.Equal((9 + words, 1), (BattlePassManager.TotalPoints, KestraneBattlePassBridge.GetClaimableRewardCount()));
    }

    [Fact]
    public void A_premium_pass_ends_with_its_season_in_the_classic_interface_too()
    {
        using var game = PassStage.Start(premium: true);
        // Switches the interface by configuration, which takes effect with the restart. The pass
        // must still give 8 lives and no ads there.
        game.Configure("\"Update2026V1\": 0").Restart().UntilSeen("Level 31").Seconds(2);
        Assert.Equal((8, false), (LifeManager.MAX_LIVES, QVGameManager.Instance.ShowAds));

        // Fourteen days carry the clock past the end of the season, and premium's lives and
        // freedom from ads go with it.
        game.ShiftDays(14).Restart().UntilSeen("Level 31").Seconds(2);
        Assert.Equal((5, true), (LifeManager.MAX_LIVES, QVGameManager.Instance.ShowAds));
    }

    [Fact]
    public void Callers_are_answered_no_while_the_configuration_is_unreadable_and_the_next_one_tries_again()
    {
        using var game = WordStage.Start(level: 3).Expect("[BattlePass] Failed to load config");
        PassBundle.EnsureSharedAssetBundleRequested();
        game.Until(() => PassBundle.IsSharedAssetBundleReady);
        List<bool> answers = [];

        // A bundle that was disposed still counts as there, but yields nothing.
        AssetManager.Instance.GetAssetBundle(PassBundle.Name + AssetManager.BUNDLE_SUFFIX_ONDEMAND)!.Dispose();
        KestraneBattlePassBridge.EnsureInitialized(answers.Add);
        KestraneBattlePassBridge.EnsureInitialized(answers.Add);

        Assert.Equal([false, false], answers);
        // Two log lines show that the second call read the configuration anew. A remembered
        // failure would give the same answers but only one line.
        Assert.Equal(2, game.LogOf("[BattlePass] Failed to load config").Length);
    }

    [Fact]
    public void Callers_wait_for_a_bundle_that_comes_late_and_are_each_answered_once()
    {
        var name = PassBundle.Name + AssetManager.BUNDLE_SUFFIX_ONDEMAND;
        using var content = new ServedContent(name);
        content.PublishEmbedded(name);
        using var game = content.Start().Expect("On demand bundle not found: stamp_pack").Until(AssetManager.AssetBundlesReady);
        List<bool> answers = [];

        // Both calls and the screen request come before the bundle has arrived, so all three have
        // to wait for the same download.
        KestraneBattlePassBridge.EnsureInitialized(answers.Add);
        KestraneBattlePassBridge.EnsureInitialized(answers.Add);
        Prefs.UnlockedLevel = 30;
        KestraneBattlePassCallbacks.Instance.ShowBattlePassScreen();
        // Nobody may be answered early, neither yes nor no, while the bundle is still on its way.
        Assert.Empty(answers);
        game.Until(() => Find.First<PremiumPassDialog>() is not null).Seconds(2);

        Assert.Equal([true, true], answers);
        // Three callers waited, yet the server saw a single request for the bundle.
        Assert.Single(content.Requests, path => path.Contains(name));
    }

    [Fact]
    public void A_pass_without_a_bundle_is_missed_with_one_line_however_often_it_is_asked_for()
    {
        using var content = new ServedContent("news_p1");
        using var game = content.Start().Expect("On demand bundle not found").Until(AssetManager.AssetBundlesReady);

        // The second between the calls lets each attempt run its course, so the single log line is
        // not merely the result of calls that overlapped.
        3.Times(() =>
        {
            KestraneBattlePassBridge.EnsureInitialized();
            game.Seconds(1);
        });

        Assert.Single(game.LogOf("[AssetManager] On demand bundle not found: battle_pass"));
    }

    [Fact]
    public void What_was_left_unclaimed_is_paid_once_when_the_season_turns()
    {
        using var game = PassStage.Start(points: 90);
        // Marks tier 2 as already claimed, so its reward must be missing from the 140 coins paid
        // for the rest.
        BattlePassUserData.ClaimedFreeTiers.Add(2);
        var coins = CurrencyController.GetBalance();

        game.ShiftDays(14).Restart().UntilSeen("Missed Rewards").Seconds(1);

        Assert.True(game.Sees("+140"));
        Assert.Equal(
            "3_False", EventJournal.Recent.Single(report => report.Field("type") is "battle_pass_unclaimed").Field("type_2"));
        // The popup was never dismissed before the kill. Coins that are still only 140 higher show
        // that payment does not hang on the popup and is not repeated at the next start.
        game.Kill().Until(() => BattlePassManager.IsInitialized).Seconds(3);
        Assert.Equal(
            (coins + 140, 0, 1), (CurrencyController.GetBalance(), BattlePassManager.TotalPoints, PackInventory.Packs.Count));
    }

    /// <summary>
    /// Premium hides ads only as long as it lasts, while a separate purchase hides them for good.
    /// The two cases keep these reasons apart.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_season_that_ends_during_a_run_pays_its_bank_and_takes_premium_with_it(bool boughtNoAds)
    {
        using var game = PassStage.Start(points: 870, premium: true);
        if (boughtNoAds)
            GameAdManager.Instance.RemoveAds();
        BattlePassManager.ClaimAllAvailable();
        // The ladder is full at 870, so these 60 points go to the bank, which is worth 1,000 coins
        // at the end.
        BattlePassManager.AddPoints(60, PointSource.Debug);
        var coins = CurrencyController.GetBalance();

        // No restart follows: the next words to be added must notice the ended season, pay its
        // bank, and count as the first 7 points of the new one.
        game.ShiftDays(14);
        KestraneBattlePassBridge.AddWordsCompleted(7);

        Assert.Equal((coins + 1000, 7, false),
            (CurrencyController.GetBalance(), BattlePassManager.TotalPoints, BattlePassManager.HasPremiumPass));
        game.UntilSeen("+1,000");
        game.Restart().Until(() => BattlePassManager.IsInitialized).Seconds(1);
        Assert.Equal(!boughtNoAds, QVGameManager.Instance.ShowAds);
    }

    [Theory]
    [InlineData(-14)]
    [InlineData(-3000)]
    public void A_clock_that_runs_behind_takes_nothing_from_a_paid_season(int days)
    {
        using var game = PassStage.Start(points: 35, premium: true);

        game.ShiftDays(days).Restart().Until(() => BattlePassManager.IsInitialized).Seconds(2);
        // With the clock before the season's start the pass reads as expired, but it must not be
        // reset, or the paid premium and the 35 points would be lost once the clock is right
        // again.
        Assert.Equal(BattlePassState.Expired, BattlePassManager.CurrentState);
        game.ShiftDays(-days).Seconds(2);

        Assert.Equal((BattlePassState.Active, 35, true),
            (BattlePassManager.CurrentState, BattlePassManager.TotalPoints, BattlePassManager.HasPremiumPass));
    }

    [Fact]
    public void A_first_season_of_a_date_that_was_ahead_holds_up_the_present_one_for_a_day()
    {
        using var game = WordStage.Start(level: 3, atHome: true);
        // The season is begun 150 days ahead. Going back 90 leaves the clock 60 days past the real
        // date but before the start that was saved.
        game.Clock.Advance(TimeSpan.FromDays(150));
        Prefs.UnlockedLevel = 30;
        game.Restart().Until(() => BattlePassManager.IsInitialized);
        KestraneBattlePassBridge.AddWordsCompleted(12);

        game.Clock.Advance(TimeSpan.FromDays(-90));
        game.Seconds(2);
        // The saved season keeps its 12 points and blocks the present one at first; after one more
        // day it gives way to a fresh season with 0 points.
        Assert.Equal((BattlePassState.Expired, 12), (BattlePassManager.CurrentState, BattlePassManager.TotalPoints));
        game.Clock.Advance(TimeSpan.FromDays(1));
        game.Seconds(2);
        Assert.Equal((BattlePassState.Active, 0), (BattlePassManager.CurrentState, BattlePassManager.TotalPoints));
    }

    [Fact]
    public void The_record_of_an_older_version_goes_on_with_the_tier_that_its_points_make_now()
    {
        // Zero for start and year is what a record without these fields holds. The stored tier of
        // 1 is wrong on purpose: 10 points make tier 1 and 20 more tier 2, so 35 must come out as
        // tier 2.
        using var game = PassStage.Start(points: 35);
        (BattlePassUserData.SeasonStartedTicks, BattlePassUserData.CurrentCycleYear, BattlePassUserData.CurrentTier) = (0, 0, 1);

        game.Restart().Until(() => BattlePassManager.IsInitialized);

        Assert.Equal((35, 2), (BattlePassManager.TotalPoints, BattlePassManager.CurrentTier));
    }

    [Fact]
    public void A_pass_that_was_paid_as_the_program_ended_arrives_at_the_next_start_and_outlasts_a_clock_that_runs_ahead()
    {
        using var game = PassStage.Start();

        // Buys from the store directly, past the game's own purchase flow, so nothing in the
        // running game hands out the pass before the kill. The next start has to find the paid
        // purchase.
        var taking = Services.Purchases.StoreService.Take(KestraneBattlePassBridge.ProductId, GameTime.UtcNow);
        game.Until(() => taking.IsCompleted).Kill()
            .Until(() => BattlePassManager.IsInitialized && BattlePassManager.HasPremiumPass);

        // The pass lapses while the clock is 100 days ahead and returns with the right date, so a
        // lapse must not use up the purchase.
        game.ShiftDays(100).Until(() => !BattlePassManager.HasPremiumPass);
        game.ShiftDays(-100).Until(() => BattlePassManager.HasPremiumPass);
    }
}
