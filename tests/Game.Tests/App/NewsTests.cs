/*
 * Checks that news of something that ended or arrived while the player was away is shown until it
 * is closed, and not again after that. Prepare brings about the case named by its text, stores it
 * and lets two hours pass. The test then kills the game at several moments before and during the
 * news.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Features.Events.Cards;
using Kestrane.Game.Features.Events.Cards.Screens.Packs;
using Kestrane.Game.Features.Events.Cards.Testers;
using Kestrane.Game.Features.Events.Cup.Host;
using Kestrane.Services.Purchases;

namespace Kestrane.Game.Tests.App;

public class NewsTests
{
    [Theory]
    [InlineData("a season with unclaimed rewards", "Missed Rewards")]
    [InlineData("a run", "The challenge has ended,")]
    [InlineData("a run that was won", "Missed Rewards")]
    [InlineData("a purchase on another device", "Thank you!")]
    [InlineData("a cup", "Cup Reward!")]
    [InlineData("a full album", "Album Complete!")]
    [InlineData("an album", "New Album!")]
    public void What_ends_or_arrives_out_of_sight_is_told_once_whenever_the_game_is_closed(string what, string told)
    {
        using var stage = Prepare(what);

        // The first kills come before the news, at once and just after "Play"; the next ones come
        // while it is open. None of them may count as having been told.
        stage.Kill().UntilSeen("Play").Seconds(0.3).Tap("Play").Seconds(0.3).Kill();
        stage.UntilSeen(told).Seconds(1).Kill();
        stage.UntilSeen(told).Seconds(1);
        // Opening the scene anew takes the window away without the player closing it, so the news
        // must come back once more. Only the Escape after it settles the matter.
        Scenes.Open(Scenes.Active.Name);
        stage.Seconds(0.1).UntilSeen(told).Seconds(3).Press(Key.Escape).Seconds(0.5);
        Assert.False(stage.Kill().UntilSeen("Play").Seconds(5).Sees(told));
    }

    [Fact]
    public void A_run_that_has_ended_opens_no_pack_that_waits()
    {
        using var stage = Prepare("a run");
        PackInventory.Award(CardPackType.Basic, PackAcquisitionSource.Debug);
        stage.UntilSeen("The challenge has ended,").Seconds(1.5).Tap("OK").Seconds(1);
        // The pack is still there unopened, although closing the result made room for another
        // window.
        Assert.Single(PackInventory.Packs);
    }

    static Stage Prepare(string what)
    {
        // The season has a stage of its own and returns early, because its 14 days take the place
        // of the two hours below.
        if (what.StartsWith("a season"))
            return PassStage.Start(points: 90).ShiftDays(14);
        var stage = WordStage.Start(40, popups: [what == "an album" ? PopupTurn.Tutorial : PopupTurn.EventResult], atHome: true);
        switch (what)
        {
            case "a run" or "a run that was won":
                // Two hours after Sunday 23:00 it is Monday 01:00, so the run ends while the game
                // is closed. Two wins leave it unfinished, seven win it.
                stage.AdvanceTo(DayOfWeek.Sunday, TimeSpan.FromHours(23)).InRun(won: what == "a run" ? 2 : 7);
                break;
            case "a cup":
                stage.InCup();
                KestraneCupMode.OnWordsCompleted(99);
                break;
            case "a full album":
                stage.Until(() => StampCollectionManager.IsInitialized);
                // The album's definition is there only once the manager is ready. One card is left
                // out so that the pack opened next can complete the album.
                CardStage.GrantAllBut(StampCollectionManager.AlbumDefinition!.Cards.Last());
                StampCollectionTestController.AwardPack(CardPackType.Golden);
                OpenCardPackController.OpenAnyPack();
                break;
            case "a purchase on another device":
                var taking = StoreService.Take("word.coins.999", GameTime.UtcNow);
                stage.Until(() => taking.IsCompleted);
                break;
        }
        // Stored before time passes, so that what was prepared outlasts the kills.
        SaveTransaction.Flush();
        stage.Clock.Advance(TimeSpan.FromHours(2));
        return stage;
    }
}
