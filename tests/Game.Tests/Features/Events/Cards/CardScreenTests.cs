/*
 * Plays the card album, its packs and its prizes through a simulated stage, and compares what the
 * screen shows with what the user data hold. A test starts its own stage, which its using
 * declaration disposes of, then sets up cards, packs or sparks by calling the static managers
 * directly. From there the chained stage calls tap, wait and advance time in the order in which
 * they are written. Because managers and user data are static, they can be read at any point
 * between two stage calls without going through the screen.
 */
using System.Numerics;
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Features.Events.Cards;
using Kestrane.Game.Features.Events.Cards.Definitions;
using Kestrane.Game.Features.Events.Cards.Screens;
using Kestrane.Game.Features.Events.Cards.Screens.Faces;
using Kestrane.Game.Features.Events.Cards.Screens.Packs;
using Kestrane.Game.Features.Events.Cards.Testers;
using Kestrane.Game.WordGame;

namespace Kestrane.Game.Tests.Features.Events.Cards;

public class CardScreenTests
{
    /// <summary>
    /// Searches the scene anew on each access, so a value read after a tap reflects that tap. Code
    /// that needs an earlier state has to keep the list it got.
    /// </summary>
    internal static List<RevealCardDisplay> Cards => [.. Find.All<RevealCardDisplay>()];

    [Fact]
    public void The_album_explains_itself_opens_a_pack_and_shows_its_cards()
    {
        // The only test here that starts with the pack tutorial unseen, so that "Got it!" comes up
        // and HasSeenPackTutorial can be watched turning true.
        using var stage = CardStage.Start(knowsPacks: false);
        StampCollectionTestController.AwardPack(CardPackType.Basic);
        StampCollectionTestController.AwardPack(CardPackType.Basic);
        MainController.Instance.OnBackToHome();

        stage.Seconds(1.5).Tap("Cards").UntilSeen("Got it!").Seconds(0.5).Tap("Got it!").Seconds(0.5);
        Assert.True(stage.Sees("0/135") && stage.Sees("73d remaining") && StampCollectionUserData.HasSeenPackTutorial);
        stage.Tap("Open Pack").Seconds(1.3).Press(Key.Enter).Seconds(4).Tap("COLLECT").Seconds(0.5);

        // The expected number is read from the user data, so the check holds whichever cards the
        // pack happens to bring, duplicates included.
        Assert.True(stage.Sees($"{StampCollectionUserData.UniqueCardsCollected}/135"));
        // Two packs were awarded and one was opened.
        Assert.Equal(1, StampCollectionUserData.GetUnopenedPackCount());
        stage.Press(Key.Escape).Seconds(0.5);
        // Leaving the album must let go of the card pictures; a sheet still held here would stay
        // in memory after the screen is gone.
        Assert.Empty(SeasonPicture.HeldSheets);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Sets_are_leafed_through_and_only_held_cards_turn_over()
    {
        using var stage = CardStage.Start();
        // Four copies of one card still fill one place in the set, and the count is shown on it as
        // "x4" below.
        4.Times(() => StampCollectionUserData.AddCard("wildlife_1", 0));
        StampCollectionUserData.AddCard("sea_creatures_1", 0);
        StampCollectionPopup.ShowAtIndex(0);
        stage.Until(() => Find.All<StampCardItem>().Count() == 9);
        Assert.NotEqual(1, Find.All<StampCardItem>().Last().Node.Parent!.Scale.X); // The last one grows in, too.
        // Index 0 is the first set, so there is nothing to go back to.
        Assert.False(stage.Seconds(1).Element("Previous").Get<Button>()!.Interactable);
        Assert.True(stage.Sees("x4"));

        // A tap opens a display for both cards, but only the held one turns its face up. Single()
        // also fails if the display from the first round outlives its Escape.
        foreach (var (card, isHeld) in new[] { ("Rabbit", true), ("Otter", false) })
        {
            stage.Tap(card).Seconds(0.15);
            Assert.Equal(isHeld, Cards.Single().IsFaceUp);
            stage.Seconds(0.3).Press(Key.Escape).Seconds(0.3);
        }
        stage.Swipe(new(400, 480), new(-120, 0), 0.2).Seconds(1.5);

        Assert.True(stage.Sees("2 / 15") && stage.Sees("Crab"));
        // Order() sorts the names, so the order of loading does not matter. The exact list shows
        // that the set now open has its sheet and that none was kept for the wildlife set that was
        // left.
        Assert.Equal(["categories_1", "mascots", "sea_creatures"], SeasonPicture.HeldSheets.Order());
        stage.Resize(1280, 720).Seconds(0.5).Tap("Crab").Seconds(0.5);
        var (low, _, high, _) = Cards.Single().Node.Corners();
        // In the wide 1280 by 720 window an opened card must still fill at least half the height
        // without running over it.
        Assert.InRange(high.Y - low.Y, Screen.Height / 2, Screen.Height);
        stage.Press(Key.Escape).Resize(540, 960).Seconds(0.5);

        // Opening by key has to find the page itself: "fruits" is the 13th of 15 sets.
        StampCollectionPopup.ShowPopup("fruits");
        Assert.True(stage.Seconds(1).Sees("13 / 15") && stage.Sees("Banana"));
    }

    /// <summary>
    /// The two delays fall on either side of the landing. After 1.3 seconds the six cards exist but
    /// COLLECT is missing, after 2.2 it is there, and in both cases a single tap must turn all six.
    /// </summary>
    [Theory]
    [InlineData(1.3, false)]
    [InlineData(2.2, true)]
    public void A_closed_reward_popup_opens_the_newest_pack_and_a_tap_turns_all_its_cards(double seconds, bool haveLanded)
    {
        using var stage = CardStage.Start();
        RewardHelper.GrantRewards([new("cardpack", 1, "basic_pack"), new("cardpack", 1, "golden_pack")], "");
        RewardHelper.ShowCustomRewards("REWARD", null, [RewardHelper.Coins(1)]);
        stage.UntilSeen("CONTINUE").Seconds(0.5).Tap("CONTINUE").UntilSeen("Tap to open!").Seconds(1.3);
        // The golden pack was granted after the basic one, and its five stars tell which of the
        // two was opened.
        Assert.Equal(5, Find.First<CardPackDisplay>()!.Stars.GetActiveStarCount());

        stage.Tap("Tap to open!").Seconds(seconds);
        Assert.Equal((6, 0, haveLanded), (Cards.Count, Cards.Count(card => card.IsFaceUp), stage.Sees("COLLECT")));
        stage.Tap(new Vector2(270, 480)).Seconds(0.4);
        Assert.Equal((6, true), (Cards.Count(card => card.IsFaceUp), stage.Sees("COLLECT")));
    }

    [Fact]
    public void A_popup_that_closes_above_a_pack_leaves_it_alone()
    {
        using var stage = CardStage.Start();
        RewardHelper.GrantRewards([new("cardpack", 2, "golden_pack")], "");
        // The second popup is opened from the closing callback of the first, so a popup closes
        // twice while a pack may already be waiting.
        RewardHelper.ShowCustomRewards("First", null, [], () => RewardHelper.ShowCustomRewards("Second", null, []));
        foreach (var title in new[] { "First", "Second" })
            stage.UntilSeen(title).UntilSeen("CONTINUE").Seconds(1).Tap("CONTINUE").Seconds(1);
        // Of two packs granted, a count of 1 means that exactly one was taken out. Had the second
        // closing opened another, the count would be 0.
        Assert.Equal((true, 1), (stage.Sees("Tap to open!"), StampCollectionUserData.GetUnopenedPackCount()));
    }

    [Fact]
    public void A_new_card_counts_for_its_set_when_it_is_turned_over()
    {
        using var stage = CardStage.Start();
        StampCollectionTestController.AwardPack(CardPackType.Golden);
        OpenCardPackController.OpenAnyPack();
        // Both counts have to be seen in turn. A counter that jumped to the final number as soon
        // as the pack opened would never show "Foods 1/9".
        stage.Seconds(1.3).Tap("Tap to open!").UntilSeen("Foods 1/9").UntilSeen("Foods 2/9");
    }

    [Fact]
    public void Seven_cards_come_in_pages_and_are_kept_when_the_power_fails()
    {
        using var stage = CardStage.Start();
        // Seven is one more than a page holds, which gives a page of six and a page of one.
        StampCollectionManager.Config!.GetPackDefinition(CardPackType.Basic)!.cardCount = 7;
        StampCollectionTestController.AwardPack(CardPackType.Basic);

        OpenCardPackController.OpenAnyPack();
        // Copied right after the opening, before any card is shown, because the cards belong to
        // the player from that moment. ToList keeps the copy apart from later changes.
        var held = StampCollectionUserData.CollectedCards.ToList();
        // Tuple elements are evaluated from left to right, so half a second passes before the
        // cards are counted.
        Assert.Equal((false, 6), (stage.Seconds(0.5).Sees("Tap to open!"), Cards.Count));
        stage.Tap("COLLECT");
        Assert.Single(Cards);

        // The program dies on the second page, before its card is collected. The cards must be
        // there afterwards and the pack must not come back.
        stage.Kill().Until(() => StampCollectionManager.IsInitialized);
        Assert.Equal(held, StampCollectionUserData.CollectedCards);
        Assert.Equal(0, StampCollectionUserData.GetUnopenedPackCount());
    }

    [Fact]
    public void The_last_card_brings_its_sets_reward_and_the_grand_prize_once()
    {
        using var stage = CardStage.Start();
        // With one card missing, the next golden pack completes its set and the album together, so
        // both rewards hang on the same card.
        CardStage.GrantAllBut(StampCollectionManager.AlbumDefinition!.Cards.Last());
        var coins = CurrencyController.GetBalance();

        OpenGoldenPack().UntilSeen("Set Complete!").UntilSeen("+720").UntilSeen($"{coins + 720:N0}").Tap("COLLECT")
            .UntilSeen("Album Complete!").Seconds(3).Tap("COLLECT").Seconds(1);
        // A pack opened after completion must bring neither reward again; the balance and the
        // absence of an open modal below check this.
        OpenGoldenPack().Seconds(1);

        // 720 for the set and 5000 for the album, so 5720 in all over two packs.
        Assert.Equal(coins + 720 + 5000, CurrencyController.GetBalance());
        Assert.False(QVModal.ModalOpen);

        Stage OpenGoldenPack()
        {
            StampCollectionTestController.AwardPack(CardPackType.Golden);
            OpenCardPackController.OpenAnyPack();
            return stage.Seconds(1.3).Tap("Tap to open!").UntilSeen("COLLECT").Tap("COLLECT");
        }
    }

    [Fact]
    public void The_grand_prize_is_paid_with_the_last_card_though_the_season_ends_before_it_is_shown()
    {
        using var stage = CardStage.Start();
        CardStage.GrantAllBut(StampCollectionManager.AlbumDefinition!.Cards.Last());
        var coins = CurrencyController.GetBalance();
        StampCollectionTestController.AwardPack(CardPackType.Golden);
        OpenCardPackController.OpenAnyPack();

        // The pack is opened but its cards are never turned, and the clock moves while the program
        // is dead. The season therefore ends between payment and display.
        stage.Kill().Clock.Advance(TimeSpan.FromDays(80));
        stage.Restart().Until(() => StampCollectionManager.IsInitialized);
        StampAlbumUI.ShowAlbum();

        stage.UntilSeen("Album Complete!").Seconds(3).Tap("COLLECT").Seconds(1);
        // The cards are gone with the old season, yet its 5720 coins were paid and its popup was
        // still shown.
        Assert.Equal((coins + 720 + 5000, 0), (CurrencyController.GetBalance(), StampCollectionUserData.UniqueCardsCollected));
    }

    [Fact]
    public void Card_stars_buy_only_the_chests_that_they_cover()
    {
        using var stage = CardStage.Start();
        StampCollectionUserData.AddSparks(120, "test");
        var coins = CurrencyController.GetBalance();
        StampAlbumUI.ShowAlbum();
        Assert.Contains(Find.Below<Label>(stage.Seconds(1).Element("Card stars")), label => label.Text == "!");

        // With 120 sparks the tap on 250 has to do nothing, while the tap on 100 buys a pack.
        stage.Tap("Card stars").Seconds(0.5).Tap("250").Tap("100").UntilSeen("Tap to open!").Seconds(1.3).Tap("Tap to open!").UntilSeen("COLLECT");

        // 120 - 100 leaves 20, and the cards from the bought pack add the sparks they earned
        // themselves.
        Assert.Equal(20 + Cards.Sum(card => card.Result!.sparksEarned), StampCollectionUserData.SparksBalance);
        Assert.Equal((true, false),
            (StampCollectionUserData.BronzeTierChestOpened, StampCollectionUserData.SilverTierChestOpened));
        Assert.Equal(coins + 60, CurrencyController.GetBalance());
    }

    [Fact]
    public void An_album_that_is_open_when_its_season_ends_takes_nothing_more_and_makes_room_for_the_next()
    {
        using var stage = WordStage.Start(level: 30, atHome: true).UntilSeen("Cards");
        StampCollectionUserData.HasSeenPackTutorial = true;
        StampCollectionUserData.AddSparks(120, "test");
        StampCollectionTestController.AwardPack(CardPackType.Basic);
        stage.Tap("Cards").Seconds(1).Tap("Card stars").Seconds(1);

        stage.Clock.Advance(TimeSpan.FromDays(77));
        // The screen still offers the chest of the ended season, so the refusal has to come from
        // the manager.
        Assert.Null(StampCollectionManager.OpenDuplicatesChest(DuplicatesStoreChestTier.Bronze));
        OpenCardPackController.OpenAnyPack();
        stage.Seconds(4);

        Assert.Equal((false, "arts"), (QVModal.ModalOpen, StampCollectionManager.AlbumDefinition!.seasonId));
        // Neither the refused purchase nor the refused opening may cost anything: the 120 sparks
        // and the pack remain.
        Assert.Equal((120, 1), (StampCollectionUserData.SparksBalance, StampCollectionUserData.GetUnopenedPackCount()));
    }

    [Fact]
    public void A_new_card_is_marked_in_the_album_until_its_set_was_seen()
    {
        using var stage = CardStage.Start();
        StampCollectionUserData.AddWildCards(1);
        StampCollectionManager.UseWildCard("wildlife_2");
        StampCollectionTestController.CompleteCollectionForTesting("fruits");
        StampAlbumUI.ShowAlbum();
        Assert.True(stage.Seconds(1).Sees("NEW!"));
        // Only the completed set may carry a tick; the wildlife set with its one card must not.
        Assert.Equal(["fruits"], Find.All<SetItemDisplay>()
            .Where(tile => Find.Tree(tile.Node).Any(node => node is { Name: "Tick", IsActive: true })).Select(tile => tile.Node.Name));

        // Opening the set and leaving it is what clears the mark, not the look at the album
        // before.
        stage.Tap("Wildlife").Seconds(1).Press(Key.Escape).Seconds(0.5);

        Assert.False(stage.Sees("NEW!"));
    }

    [Fact]
    public void Each_season_is_announced_once()
    {
        using var stage = WordStage.Start(level: 30, popups: [PopupTurn.Tutorial], atHome: true);

        stage.UntilSeen("New Album!").Seconds(0.5);
        // Formatted with the helper from the remaining time at this moment, so the label must
        // agree with the manager and not with a fixed text.
        var left = EventTimerHelper.FormatTimeSpan(StampCollectionManager.GetTimeRemaining()!.Value);
        Assert.Contains(Find.Below<Label>(Find.First<CollectionEventPopup>()!.Node), label => label.Text == left);
        stage.Tap("Continue").Seconds(3);

        Assert.False(stage.Sees("New Album!"));
        var lastPlay = SaveFileManager.Get<long>(PlayMark.Key);
        stage.Clock.Advance(TimeSpan.FromDays(77));
        stage.UntilSeen("New Album!");
        Assert.Equal(lastPlay, SaveFileManager.Get<long>(PlayMark.Key)); // The player has done nothing.
    }
}
