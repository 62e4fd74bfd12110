/*
 * Hands loosely typed reports of packs, cards and the jigsaw to GameAnalyticsEvents and reads the
 * resulting event from the end of EventJournal.Recent. The reports are dictionaries whose ids,
 * numbers and text come in mixed forms, so the tests also pin how these are tidied.
 * RewardSummaries is tested on its own, with the rewards counted into strings of numbers joined by
 * underscores.
 */
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Records.Analytics.Texts;

namespace Kestrane.Game.Tests.Core.Records.Analytics;

public class EventCatalogueTests
{
    [Fact]
    public void An_opened_pack_is_reported_with_its_source_and_the_collections_totals()
    {
        using var stage = WordStage.Start();
        // Four different values, so "1_2_3_4" proves the order as well as the source of each.
        var facts = CollectionFacts.Current;
        (facts.Sparks, facts.JigsawPoints, facts.UniqueCards, facts.Picks) = (() => 1, () => 2, () => 3, () => 4);
        // The id is trimmed and put in lower case and the count of 2.5 becomes 2, which together
        // give "basic_pack_2". The sparks may come as text.
        Dictionary<string, object?> pack =
            new() { ["packSource"] = "HiddenDoor", ["packId"] = " Basic_Pack", ["cardsInPack"] = 2.5f, ["sparksGranted"] = "7" };

        Assert.True(GameAnalyticsEvents.TryTrackStampCollectionEvent("purple_card_star_grant", pack));
        var sent = EventJournal.Recent[^1];
        Assert.Equal(
            ["currency_grant", "hidden_door", "basic_pack_2", "7", "1_2_3_4"],
            new[] { "counter", "type_2", "game_mode", "end_state", "ad_ready" }.Select(sent.Field));

        pack["packSource"] = " ";
        // A blank source still returns true, as the event is a known one, but nothing is sent.
        // False is kept for a name that is not known, and "Open_Chest" fails by its capitals.
        Assert.True(GameAnalyticsEvents.TryTrackStampCollectionEvent("purple_card_star_grant", pack));
        Assert.False(GameAnalyticsEvents.TryTrackStampCollectionEvent("Open_Chest", pack));
        Assert.Same(sent, EventJournal.Recent[^1]);
    }

    [Theory]
    [InlineData("open_chest", "currency_sink", "gold-chest_cardcollection__", "0_2_0_0_0_0", 380, 100)]
    [InlineData("card_collection_complete", "currency_grant", "wild-life", "0_2_0_0_0", 380, 100)]
    [InlineData("card_collection_grand_prize", "currency_grant", null, "0_2_0_0_0", 380, 100)]
    [InlineData("puzzle_free_piece", "currency_grant", "old-mill_spring-1", "0_0_0_4_0", 55, null)]
    public void A_report_of_the_cards_or_the_jigsaw_becomes_a_search_event(
        string name, string counter, string? detail, string endState, int balance, int? coins)
    {
        using var stage = WordStage.Start();
        // One report serves the four rows, and an event takes only the keys it needs. The 3.5
        // pieces are told as 4.
        Dictionary<string, object?> report = new()
        {
            ["chestId"] = "Gold_Chest",
            ["sourceCategory"] = "cardcollection",
            ["collectionId"] = "Wild_Life ",
            ["grantedRewards"] = new List<RewardItem> { new("coins", 100), new("hand", 2) },
            ["puzzleId"] = "old_mill",
            ["puzzleCollectionId"] = "Spring_1",
            ["grantedPieces"] = 3.5f,
        };

        // The jigsaw is asked only if the cards refuse the name. The cards' rows show 380, which
        // is the stage's 480 less the 100 coins granted, while the jigsaw's row shows the 55
        // passed in.
        Assert.True(
            GameAnalyticsEvents.TryTrackStampCollectionEvent(name, report)
            || GameAnalyticsEvents.TryTrackJigsawAnalyticsEvent(name, report, currentLevel: 9, currentBalance: 55));

        var sent = EventJournal.Recent[^1];
        Assert.Equal("Search", sent.Name);
        Assert.Equal(
            [counter, name, detail, endState, balance, coins],
            new[] { "counter", "type", "type_2", "end_state", "currentBalance", "grantBalance" }.Select(sent.Field));
    }

    [Fact]
    public void Rewards_are_counted_by_kind_and_an_unknown_chest_counts_nothing()
    {
        using var stage = Stage.Start();
        // The sizes are needed to count cards: two basic packs of 5 make the 10 at the end of both
        // summaries.
        PackDefinitionsManager.Initialize(
            new() { packs = [new() { id = "basic_pack", cardCount = 5 }, new() { id = "premium_pack", cardCount = 5 }] });
        // The null, the negative amount and the unknown chest must add nothing, and must not stop
        // the count of what follows.
        RewardItem?[] rewards =
        [
            new("Spatula", 2), new("target", 1), new("wand", -1), null, new("card_pack", 2, "basic_pack"), new("GOLD", 30),
            new("chest", 1, "unheard_of"), new("puzzlepiece", 4),
        ];
        Assert.Equal("2_0_0_0_0_10", RewardSummaries.BuildRewardGrantSummary(rewards, includeCardGrant: true));
        // The target and the four puzzle pieces appear only in this summary; the one above leaves
        // them out.
        Assert.Equal("2_1_0_4_0_10", RewardSummaries.BuildHiddenDoorRewardGrantSummary(rewards));
        Assert.Equal(30, RewardSummaries.GetGrantedCoinsIncludingChests(rewards));
        Assert.Equal("0_0_0_0_0", RewardSummaries.BuildRewardGrantSummary(null, includeCardGrant: false));
    }
}
