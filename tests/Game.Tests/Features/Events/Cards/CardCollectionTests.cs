/*
 * Runs the card album inside a started game: packs are granted or opened, sets completed through
 * the test controller, and the results read from the manager, the saved user data and the coin
 * balance. Most of the album's life hangs on the clock and the season schedule, so many tests
 * advance the time and then restart, or let seconds pass, for a season to change. Cards belong to
 * one season, while stars and unopened packs outlive it. A season's content comes from a bundle of
 * its own, and several tests take that bundle away.
 */
using Kestrane.ContentServer;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Features.Events.Cards;
using Kestrane.Game.Features.Events.Cards.Definitions;
using Kestrane.Game.Features.Events.Cards.Host;
using Kestrane.Game.Features.Events.Cards.Screens;
using Kestrane.Game.Features.Events.Cards.Testers;
using Kestrane.Game.Tests.Core.Start.Bundles;
using Kestrane.Game.WordGame;

namespace Kestrane.Game.Tests.Features.Events.Cards;

public class CardCollectionTests
{
    /// <summary>
    /// Looks the album up at each use, because a new season replaces it. The manager must have
    /// loaded a season first.
    /// </summary>
    static AlbumDefinition Album => StampCollectionManager.AlbumDefinition!;

    /// <summary>
    /// Level 25 and the configuration switch are both needed for the entry. The two packs are
    /// counted in all three cases, even where the manager is not initialized.
    /// </summary>
    [Theory]
    [InlineData(24, 1, false)]
    [InlineData(25, 1, true)]
    [InlineData(25, 0, false)]
    public void The_entry_appears_with_the_level_and_earlier_packs_wait_for_it(int level, int has2026, bool isThere)
    {
        using var stage = WordStage.Start(level, atHome: true, configuration: $"\"Update2026V1\": {has2026}");
        // Granted before TryInitialize, so the packs have to be kept without a running album.
        RewardHelper.GrantReward(new("cardpack", 2, "basic_pack"), "");
        StampCollectionBootstrap.TryInitialize();

        Assert.Equal((isThere, isThere), (stage.Seconds(2).Sees("Cards"), StampCollectionManager.IsInitialized));
        Assert.Equal(2, StampCollectionUserData.GetUnopenedPackCount());
    }

    [Fact]
    public void The_entry_of_a_full_album_has_a_tick_beside_the_packs_that_wait()
    {
        using var stage = WordStage.Start(level: 30, atHome: true).UntilSeen("Cards");
        // The album is full before the packs arrive, so the entry has to show the number 7 and the
        // tick together.
        StampCollectionTestController.CompleteCollectionForTesting("all");
        RewardHelper.GrantReward(new("cardpack", 7, "basic_pack"), "");

        Assert.True(stage.Seconds(1.1).Sees("7") && Find.Tree(Find.Named("Cards")!).Any(node => node.Name == "Done"));
    }

    [Fact]
    public void Duplicates_pay_by_rarity_and_only_premier_packs_climb_the_ladder()
    {
        using var stage = CardStage.Start();
        // With every card held, whatever the packs bring is a duplicate. The name is accepted in
        // spite of its spaces and capital letter.
        StampCollectionTestController.CompleteCollectionForTesting(" Album ");

        var results = Open(CardPackType.Golden).Concat(Open(CardPackType.Premier)).ToList();

        Assert.Equal(12, results.Count(result => result.isDuplicate));
        // Rarity values begin at 1, hence the minus 1: a common duplicate pays 1 star and a
        // legendary one 20.
        int[] pay = [1, 2, 5, 10, 20];
        Assert.Equal(results.Sum(result => pay[(int)result.rarity - 1]), StampCollectionUserData.SparksBalance);
        // Two packs brought nothing new, but only the premier one is counted.
        Assert.Equal(1, StampCollectionUserData.PacksSinceLastNewCard);

        // With no cards held, the next premier pack must bring a new one, which sets the count
        // back to 0.
        StampCollectionUserData.CollectedCards.Clear();
        Open(CardPackType.Premier);
        Assert.Equal(0, StampCollectionUserData.PacksSinceLastNewCard);
    }

    /// <summary>
    /// A missing and an unknown chest both fall back to the set's own list of 120 coins; only a
    /// chest that exists replaces it, with 200.
    /// </summary>
    [Theory]
    [InlineData(null, 120)]
    [InlineData("no_such_chest", 120)]
    [InlineData("chest_bronze", 200)]
    public void A_set_pays_once_from_its_chest_or_else_its_own_list(string? chestId, int coins)
    {
        using var stage = CardStage.Start();
        StampCollectionManager.Config!.setRewards[0].chestId = chestId;

        // The name and the index 0 mean the same set, so the second call completes it again and
        // must not pay again.
        StampCollectionTestController.CompleteCollectionForTesting("Wildlife");
        StampCollectionTestController.CompleteCollectionForTesting("0");

        Assert.Equal((480 + coins, SetState.RewardClaimed),
            (CurrencyController.GetBalance(), StampCollectionManager.GetSetState("wildlife")));
        Assert.StartsWith("wl_9_sc_0_", StampCollectionManager.GetStampProgressTaxonomy());
    }

    [Fact]
    public void The_next_season_empties_the_album_and_keeps_stars_and_packs()
    {
        using var stage = CardStage.Start();
        Open(CardPackType.Basic);
        StampCollectionUserData.AddSparks(7, "test");
        StampCollectionManager.AwardPack(CardPackType.Basic, PackAcquisitionSource.Debug);

        // The album counts as expired as soon as the clock has passed its end; the next one is
        // looked for after the restart.
        stage.Clock.Advance(TimeSpan.FromDays(80));
        Assert.Equal(AlbumState.Expired, StampCollectionManager.CurrentState);
        stage.Restart().Until(() => StampCollectionManager.IsInitialized);

        Assert.Equal(("arts", 0), (Album.seasonId, StampCollectionUserData.UniqueCardsCollected));
        Assert.Equal((7, 1), (StampCollectionUserData.SparksBalance, StampCollectionUserData.GetUnopenedPackCount()));
    }

    [Theory]
    [InlineData(77, "arts")]
    [InlineData(365, "nature")]
    public void A_game_that_is_left_open_begins_the_next_album_by_itself(int days, string seasonId)
    {
        using var stage = WordStage.Start(level: 30, atHome: true).UntilSeen("Cards");
        Open(CardPackType.Basic);

        stage.Clock.Advance(TimeSpan.FromDays(days));
        stage.Seconds(3);

        // After 365 days the season is "nature" again, so its id proves nothing there. The count
        // of 0 shows that last year's cards are gone.
        Assert.Equal((seasonId, 0, true), (Album.seasonId, StampCollectionUserData.UniqueCardsCollected, stage.Sees("Cards")));
    }

    [Fact]
    public void An_album_that_returns_after_a_year_is_empty_and_pays_all_again()
    {
        using var stage = CardStage.Start();
        var card = Album.Cards.First();
        // The second copy makes a duplicate, so the new album has both a card and a duplicate to
        // forget.
        2.Times(() => StampCollectionUserData.AddCard(card.cardId, 0));
        var paid = Complete();

        stage.Clock.Advance(TimeSpan.FromDays(365));
        stage.Restart().Until(() => StampCollectionManager.IsInitialized);

        Assert.Equal(new(card.cardId, 1, Collected: false, card.rarity), StampCollectionUserData.GetCardInfo(card));
        // The second Complete runs inside this check, so the card has to be looked at before it,
        // while the album is still empty.
        Assert.Equal((7400, 7400), (paid, Complete()));
        var stats = PlayerStatsTracker.Instance.GetStatsSummary();
        // The statistics run on across the years: two albums of 15 sets make 30.
        Assert.Equal((2, 30), (stats.albumsCompleted, stats.setsCompleted));

        // Returns the difference in the balance, so coins held before do not matter. It covers the
        // set rewards and the grand prize together.
        static int Complete()
        {
            var before = CurrencyController.GetBalance();
            StampCollectionManager.DebugCompleteAlbumAndClaimGrandPrize();
            return CurrencyController.GetBalance() - before;
        }
    }

    /// <summary>
    /// A bare number, an empty list and a list of the wrong type must all end in the built-in
    /// schedule, not in a game without a season.
    /// </summary>
    [Theory]
    [InlineData("5")]
    [InlineData("{ \"Seasons\": [] }")]
    [InlineData("{ \"Seasons\": 5 }")]
    public void A_schedule_that_cannot_be_read_leaves_the_built_in_one(string schedule)
    {
        using var stage = CardStage.Start($"\"StampCollectionSchedule\": {schedule}");
        Assert.Equal(("nature", true), (Album.seasonId, StampCollectionManager.IsSeasonActive));
    }

    [Fact]
    public void An_album_whose_download_failed_is_asked_for_again_at_home()
    {
        // A season that does not ship with the game, and here has nothing but a note in its bundle.
        using var content = new ServedContent("stamp_pack_away_ondemand") { Faults = _ => Fault.Unavailable };
        using var stage = content.Start(configuration: "\"StampCollectionSeasonOverride\": \"away\"")
            .Expect("not found: battle_pass", "[StampCollection] Failed to load config").Until(AssetManager.AssetBundlesReady);
        PopupQueue.AllowOnly();
        Prefs.UnlockedLevel = 26;
        // Each failed try has to bring the Retry button back, or the next round would wait for it
        // in vain.
        3.Times(() => stage.UntilSeen("Retry").Seconds(0.5).Tap("Retry").Seconds(0.5));
        content.Faults = _ => Fault.None;
        stage.Seconds(3);
        // The server answers again by now, but the requests still number three. The next try is
        // expected on the way home from a level.
        Assert.Equal(3, content.Requests.Count);

        stage.Tap("Level 27").Seconds(2);
        MainController.Instance.OnBackToHome();

        // Waits for the bundle and not for the album, since this bundle has no config from which
        // an album could start.
        stage.Until(KestraneStampCallbacks.IsActiveSeasonBundleReady);
    }

    [Fact]
    public void An_album_that_is_opened_without_its_bundle_fetches_it_and_opens_once()
    {
        using var stage = CardStage.Start();
        AssetManager.Instance.UnloadAssetBundle(KestraneStampCallbacks.GetActiveSeasonBundleName() + "_ondemand");

        StampCollectionBootstrap.OpenAlbum();

        // The further second leaves time for a second album screen to open, which the next line
        // would find.
        stage.Until(() => Find.First<StampAlbumUI>() is not null).Seconds(1);
        Assert.Single(Find.All<StampAlbumUI>());
    }

    [Fact]
    public void Testers_get_single_cards_that_complete_nothing_and_the_whole_album_at_once()
    {
        using var stage = CardStage.Start();
        var tester = StampCollectionTestController.GetOrCreate();
        (tester.TestSetId, tester.TestCardId) = ("wildlife", "wildlife_1");

        // The set has nine cards, so ten random grants that prefer missing ones give nine cards
        // and one duplicate, and the test card gives the second duplicate. The set stays in
        // progress although all nine are held.
        10.Times(() => tester.GrantRandomCardInTestSet(preferMissingCards: true));
        tester.GrantTestCard();

        Assert.Equal(SetState.InProgress, StampCollectionManager.GetSetState("wildlife"));
        Assert.Equal(9, StampCollectionUserData.UniqueCardsCollected);
        Assert.Equal(2, StampCollectionUserData.DuplicateCounts.Values.Sum());
        Assert.False(StampCollectionTestUtility.GrantCard("no_such_card"));

        // Unlike the single grants, this claims all 15 sets, wildlife included, and the grand
        // prize.
        StampCollectionManager.DebugCompleteAlbumAndClaimGrandPrize();
        Assert.Equal((15, true), (StampCollectionUserData.ClaimedSetRewards.Count, StampCollectionUserData.GrandPrizeClaimed));
    }

    [Fact]
    public void Between_two_seasons_the_album_stays_as_it_is()
    {
        var march =
            new StampSeasonSchedule { Seasons = [StampSeasonEntry.Of(1, "nature", "", new(2004, 3, 1), new(2004, 4, 1))] };
        using var stage = CardStage.Start($"\"StampCollectionSchedule\": {march.ToJson()}");
        StampCollectionTestController.CompleteCollectionForTesting("wildlife");

        stage.Clock.Advance(TimeSpan.FromDays(100));
        // The second start reads what the first has saved, so the nine cards must survive both.
        for (var start = 0; start < 2; start++)
            stage.Restart().Until(() => StampCollectionManager.IsInitialized);

        Assert.Equal((false, 9), (StampCollectionManager.IsSeasonActive, StampCollectionUserData.UniqueCardsCollected));
    }

    [Fact]
    public void A_season_without_a_bundle_hides_the_entry_with_one_line_and_loses_nothing()
    {
        using var stage = CardStage.Start().Expect("On demand bundle not found");
        StampCollectionTestController.CompleteCollectionForTesting("wildlife");

        // The season "lost" has no bundle. Its failure may be reported once, and must not be taken
        // for a new season that clears the nine cards.
        stage.Configure("\"StampCollectionSeasonOverride\": \"lost\"").Restart().UntilSeen("Level 31").Seconds(5);

        Assert.False(stage.Sees("Cards"));
        Assert.Single(stage.Errors);
        Assert.Equal(9, StampCollectionUserData.UniqueCardsCollected);
    }

    [Fact]
    public void Packs_that_are_won_after_a_season_failed_to_load_wait_for_the_next()
    {
        using var stage = CardStage.Start().Expect("[StampCollection] Failed to load config");
        stage.Clock.Advance(TimeSpan.FromDays(80));
        // The config of this season cannot be loaded, so the manager stays uninitialized and the
        // packs granted next must be stored without it.
        StampCollectionManager.Initialize(new KestraneStampCallbacks(StampSeasonEntry.Of(1, "lost", "", default, default)));

        RewardHelper.GrantReward(new("cardpack", 2, "basic_pack"), "");

        Assert.Equal((false, 2), (StampCollectionManager.IsInitialized, StampCollectionUserData.GetUnopenedPackCount()));
    }

    [Fact]
    public void The_prestige_prize_needs_the_album_once_more_and_rounds_to_even()
    {
        using var stage = CardStage.Start();
        var config = StampCollectionManager.Config!;
        (config.enablePrestige, config.prestigeGrandPrize) = (true, new() { rewards = [new("coins", 5), new("coins", 3)] });
        StampCollectionTestController.CompleteCollectionForTesting("all");
        var coins = CurrencyController.GetBalance();

        Assert.True(StampCollectionManager.StartPrestigeMode());
        // The first completion does not count for prestige, so this claim pays nothing.
        StampCollectionManager.ClaimGrandPrize();
        Assert.Equal(coins, CurrencyController.GetBalance());
        StampCollectionTestController.CompleteCollectionForTesting("all");
        StampCollectionManager.ClaimGrandPrize();
        // Prestige pays one and a half times the prize: 5 becomes 7.5 and rounds to 8, while 3
        // becomes 4.5 and rounds to 4, the even neighbour.
        Assert.Equal(coins + 8 + 4, CurrencyController.GetBalance());
    }

    /// <summary>
    /// Opens a pack made on the spot, not one of those waiting, so the number of unopened packs
    /// stays the same.
    /// </summary>
    static List<CardRevealResult> Open(CardPackType type) =>
        StampCollectionManager.OpenPack(CardPackInstance.Create(type, PackAcquisitionSource.Debug))!;
}
