/*
 * Digs through the stages of the hidden treasure event, from the button in the story room to the
 * grand prize, on a stage set up with a given stage number and number of picks. Finds are kept in
 * HiddenPuzzleUserData and judged by HiddenPuzzleManager, while the popup follows with swings,
 * flying gems and a door that fills. Many tests aim at the gap between the two, where a stage is
 * already cleared in the data but its reward has not been shown. They close, kill or restart there
 * and then compare the coins.
 */
using System.Numerics;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Features.Events.HiddenTreasure;
using Kestrane.Game.Features.Events.HiddenTreasure.Screens;
using Kestrane.Game.Features.Story;

namespace Kestrane.Game.Tests.Features.Events.HiddenTreasure;

public class HiddenPuzzlePopupTests
{
    /// <summary>
    /// Reads the door now in the scene, so the popup has to be open; after a change of stage it
    /// gives the count of the new door.
    /// </summary>
    static int Filled => Find.First<HiddenGemSlotDisplayUI>()!.FilledCount;

    [Fact]
    public void A_player_who_reaches_its_level_in_the_story_finds_its_button_in_the_room()
    {
        using var stage = StoryStage.Start(level: 18);
        Assert.False(stage.Sees("Treasure"));
        // Winning level 18 brings the player to the level at which the event opens, and "Next"
        // returns to the room where its button must appear.
        stage.StartLevel().Seconds(1).Solve().UntilSeen("Next").Seconds(2).Tap("Next").UntilScene(StoryScene.Name);
        stage.UntilSeen("Treasure").Seconds(4).Tap("Treasure").UntilSeen("Stage 1 / 10");
    }

    [Fact]
    public void The_picks_of_a_won_level_are_in_its_report()
    {
        using var stage = StoryStage.Start(level: 19).StartLevel().Seconds(1);
        var before = HiddenPuzzleUserData.TotalPicksEarned;

        stage.Solve().UntilSeen("Next");

        var total = HiddenPuzzleUserData.TotalPicksEarned;
        var report = EventJournal.Recent.Last(record => Equals(record.Field("type"), "level_end"));
        Assert.True(total > before);
        // The last part of the field must equal the picks that this level added, and the second
        // part must be a number above zero. The other field ends with the new total.
        Assert.Matches($"^\\d+_[1-9]\\d*_0_{total - before}$", $"{report.Field("end_state")}");
        Assert.EndsWith($"_{total}", $"{report.Field("ad_ready")}");
    }

    [Fact]
    public void The_tutorial_comes_by_itself_once_and_again_from_the_info_button()
    {
        using var stage = TreasureStage.Start(isNew: true).OpenTreasure().Seconds(0.5);
        stage.Tap("Got it!").Seconds(0.5).Tap("Close").Seconds(0.5);
        // Opening the window a second time must not bring the tutorial back; only the info button
        // does.
        Assert.False(stage.OpenTreasure().Sees("Got it!"));
        Assert.True(stage.Tap("Info").Seconds(0.5).Sees("Got it!"));
    }

    [Fact]
    public void Taps_count_for_nothing_while_the_pick_swings_and_without_picks()
    {
        using var stage = TreasureStage.Start().OpenTreasure();
        // The tap on tile 1 falls into the swing at tile 0 and is lost. After 0.35 seconds the
        // pick is free again and tile 2 can be dug.
        stage.Tap("Tile_0").Tap("Tile_1").Seconds(0.35).Dig(2, 0);
        Assert.Equal([0, 2], HiddenPuzzleUserData.RevealedTiles);
        var heard = new List<string>();
        Sound.OnPlay.Add(heard.Add);
        // The picks are used up, so both taps are refused, but the second comes while the first
        // refusal still plays and adds no sound.
        stage.Seconds(1).Tap("Tile_3").Seconds(0.4).Tap("Tile_3").Seconds(1);
        Assert.Equal(["Incorrect"], heard);
        Assert.True(stage.Sees("Win levels to earn pickaxes!"));
        // After the refusal the pit has to rest exactly where it was.
        Assert.Equal(Vector2.Zero, stage.Element("Pit").Position);
    }

    [Fact]
    public void Gems_fly_to_the_door_and_a_full_door_pays_its_chest_and_makes_way_for_the_next()
    {
        using var stage = TreasureStage.Start(stageNumber: 4, picks: 30).OpenTreasure();
        var coins = CurrencyController.GetBalance();
        stage.Dig(TreasureStage.GemTiles(gem => gem == 0)).Seconds(1);
        // The gem must end on the very point of its slot, not merely near it.
        Assert.Equal((1, stage.PointOf("Slot_0")), (Filled, stage.PointOf("Gem_0")));
        stage.Dig(TreasureStage.GemTiles(gem => gem > 0)).UntilSeen("Stage 4 Complete!").UntilSeen("+200");
        Collect(stage).UntilSeen("Stage 5 / 10");
        // The coins grew by the chest's 200, the new door is empty, and stage 5 has a larger board
        // of 36 tiles.
        Assert.Equal((coins + 200, 0, 36), (CurrencyController.GetBalance(), Filled, TreasureStage.Board.Tiles.Count));
    }

    [Fact]
    public void Digging_goes_on_while_a_gem_flies_and_the_reward_waits_for_the_door()
    {
        using var stage = TreasureStage.Start(picks: 30).OpenTreasure();
        foreach (var tile in TreasureStage.GemTiles())
            stage.Tap($"Tile_{tile}").Seconds(0.32);

        // The data know of the last gem at once, while the reward waits until the third gem has
        // reached the door.
        Assert.True(HiddenPuzzleManager.AreAllTreasuresFound());
        Assert.False(stage.Seconds(1.2).Sees("Stage 1 Complete!"));
        stage.UntilSeen("Stage 1 Complete!");
        Assert.Equal(3, Filled);
    }

    [Fact]
    public void A_reward_is_neither_lost_by_closing_the_window_nor_paid_again_after_a_restart()
    {
        using var stage = TreasureStage.Start(stageNumber: 5, picks: 1);
        var (coins, tiles) = (CurrencyController.GetBalance(), TreasureStage.GemTiles());
        // Uncovers all gem tiles but one in the data and spends no pick, so a single tap with the
        // only pick clears the stage.
        Array.ForEach(tiles[1..], HiddenPuzzleUserData.RevealTile);
        stage.OpenTreasure().Tap($"Tile_{tiles[0]}").Seconds(0.9).Tap("Close").Seconds(2);
        stage.OpenTreasure().UntilSeen("Stage 5 Complete!");
        // The reward was on the screen but not collected. The restart has to offer it again, and
        // the balance must still rise by 480 only once.
        stage.Restart().UntilSeen("Level 20").Until(() => HiddenPuzzleManager.IsInitialized).OpenTreasure();
        Collect(stage).UntilSeen("Stage 6 / 10");
        Assert.Equal(coins + 480, CurrencyController.GetBalance());
    }

    [Fact]
    public void A_stage_that_is_cleared_as_the_run_ends_is_paid_and_told_of_later()
    {
        using var stage = TreasureStage.Start(stageNumber: 5, picks: 1);
        var (coins, tiles) = (CurrencyController.GetBalance(), TreasureStage.GemTiles());
        Array.ForEach(tiles[1..], HiddenPuzzleUserData.RevealTile);
        stage.OpenTreasure().Tap($"Tile_{tiles[0]}").Seconds(0.9);
        var lastPlay = SaveFileManager.Get<long>(PlayMark.Key);
        stage.Kill().Clock.Advance(TimeSpan.FromDays(7));
        stage.Restart().UntilSeen("Level 20").Until(() => HiddenPuzzleManager.IsInitialized);
        // The new run stands at stage 1 and the coins are already in the balance. The pending
        // entry serves only to tell the player of the 480, which is why it must not add to them.
        Assert.Equal((1, coins + 480, 480), (HiddenPuzzleManager.CurrentStageNumber, CurrencyController.GetBalance(),
            RewardHelper.ConsumePendingMissedRewards().Single().amount));

        // Or a device that was only started would replace the saves of one that was played.
        Assert.Equal(lastPlay, SaveFileManager.Get<long>(PlayMark.Key));
    }

    [Fact]
    public void The_grand_prize_waits_for_a_player_who_leaves_too_soon_and_ends_the_event()
    {
        using var stage = TreasureStage.Start(stageNumber: 10, picks: 1);
        // Settles stages 1 to 9, so that only the grand prize is left open.
        for (var number = 1; number < 10; number++)
            HiddenPuzzleUserData.ClaimStageReward(number);
        var tiles = TreasureStage.GemTiles();
        Array.ForEach(tiles[1..], HiddenPuzzleUserData.RevealTile);
        stage.OpenTreasure().Tap($"Tile_{tiles[0]}").Seconds(0.9).Press(Key.Escape).Seconds(1);
        var entry = Feature.All.OfType<HiddenTreasureFeature>().Single().RoomEntry.Entry;
        // The way in must stay while the prize is uncollected, or the player could not come back
        // for it.
        Assert.True(entry.IsShown());

        Collect(stage.OpenTreasure().UntilSeen("Grand Prize!")).Until(() => !stage.Sees("Hidden Treasure"));
        Assert.Equal((HiddenEventState.Completed, false), (HiddenPuzzleManager.CurrentState, entry.IsShown()));
    }

    [Fact]
    public void A_stage_whose_door_is_lost_is_cleared_by_uncovering_every_tile()
    {
        // Sixteen picks for sixteen tiles, just enough to uncover the whole board.
        using var stage = TreasureStage.Start(picks: 16);
        (HiddenPuzzleManager.CurrentStage!.doorPrefabName, HiddenPuzzleManager.CurrentStage.treasures) = ("lost", null);
        HiddenPuzzleUserData.ClearRevealedTilesForNewStage();
        // Without gems to find, all tiles have to go. Fifteen are revealed here, and the tap on
        // the last one must clear the stage.
        Assert.All(Enumerable.Range(0, 15), tile => HiddenPuzzleManager.TryRevealTile(tile));
        Collect(stage.OpenTreasure().Tap("Tile_15").UntilSeen("Stage 1 Complete!")).UntilSeen("Stage 2 / 10");
    }

    /// <summary>
    /// The cell shrinks as the boards grow: stage 5 has 36 tiles, and six of 158.33 side by side
    /// measure 950.
    /// </summary>
    [Theory]
    [InlineData(1, 218.5)]
    [InlineData(5, 158.33)]
    [InlineData(10, 118.75)]
    public void Gems_lie_exactly_under_their_tiles_on_boards_of_every_size(int stageNumber, float cell)
    {
        using var stage = TreasureStage.Start(stageNumber).OpenTreasure();
        var board = TreasureStage.Board;
        Assert.Equal(cell, board.CellSize, 0.01f);
        foreach (var gem in HiddenPuzzleManager.CurrentLayout!.Placements.Select(placed => placed.TreasureIndex))
        {
            // Collects the tiles whose centres lie within the gem's picture; they must be the very
            // tiles that the layout gives to that gem.
            var above = board.Tiles.Where(tile => board.GetGemImage(gem)!.Node.Contains(tile.Node.WorldPosition));
            Assert.Equal(TreasureStage.GemTiles(one => one == gem), above.Select(tile => tile.TileIndex));
        }
    }

    [Fact]
    public void An_open_window_follows_the_end_of_a_run_and_the_beginning_of_the_next()
    {
        using var stage = TreasureStage.Start(stageNumber: 3).OpenTreasure();
        GameTime.AdvancingDays = 5;
        // After five days 1d 11h are left, so the next run begins 6d 11h after the start and seven
        // days lie past it.
        Assert.True(stage.UntilSeen("Next event coming soon!").Sees("Next in 1d 11h"));
        GameTime.AdvancingDays = 7;
        stage.UntilSeen("Stage 1 / 10");
    }

    /// <summary>
    /// Lets a second go by between the sight of the button and the tap on it.
    /// </summary>
    static Stage Collect(Stage stage) => stage.UntilSeen("COLLECT").Seconds(1).Tap("COLLECT");
}
