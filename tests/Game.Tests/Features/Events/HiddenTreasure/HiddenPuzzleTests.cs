/*
 * Checks the hidden-puzzle event by driving its static manager and comparing results, stored data
 * and balances. Apart from two tests on bare configuration objects, each starts a stage first,
 * because manager, user data and GameTime are shared static state, and disposes it at the end.
 * Tests then move the time and call the manager again, since a change of run is expected to show
 * in that next call. Picks pay for tiles, tiles complete treasures, and a finished stage owes its
 * reward.
 */
using Kestrane.Game.Core.Events.LiveEvents.Schedules;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Features.Events.HiddenTreasure;
using Kestrane.Game.Features.Events.HiddenTreasure.Definitions;
using Kestrane.Game.Features.Events.HiddenTreasure.Host;

namespace Kestrane.Game.Tests.Features.Events.HiddenTreasure;

public class HiddenPuzzleTests
{
    [Fact]
    public void The_bundle_and_the_built_in_configuration_say_the_same()
    {
        // Schedule and treasures are cleared on the bundled side only, so the built-in
        // configuration has to come without them. Everything else is compared as text, which makes
        // a change to one side alone fail here.
        using var stage = TreasureStage.Start();
        var builtIn = KestraneHiddenPuzzleConfig.CreateDefaultConfig();
        var text = AssetManager.Instance.LoadTextAsset(KestraneHiddenPuzzleCallbacks.BundleName, "hidden_puzzle_config");
        var bundled = Json.Read<HiddenPuzzleConfig>(text)!;
        bundled.schedule = null;
        bundled.stages!.ForEach(definition => definition.treasures = null);
        Assert.Equal(Json.Write(builtIn), Json.Write(bundled));
    }

    /// <summary>
    /// A missing unlockLevel reads as 5, while an explicit 0 is replaced by 18. A totalStages of 0
    /// follows the stages that are given, so three give 3, and null stages bring in ten. A schedule
    /// holding only null counts as none and leaves the weekly one in force; a real entry switches
    /// the weekly one off and leaves the top-level stages empty.
    /// </summary>
    [Theory]
    [InlineData("""{ "eventId": "", "unlockLevel": 0, "totalStages": 0, "stages": null }""", 18, 10, 10, true)]
    [InlineData("""{ "totalStages": 0, "stages": [{}, {}, {}], "schedule": [null] }""", 5, 3, 3, true)]
    [InlineData("""{ "schedule": [{ "stages": [{}] }] }""", 5, 10, 0, false)]
    public void Gaps_in_a_configuration_are_filled(string json, int unlockLevel, int totalStages, int stages, bool isWeekly)
    {
        var config = KestraneHiddenPuzzleConfig.NormalizeConfig(Json.Read<HiddenPuzzleConfig>(json)!);
        Assert.Equal(
            ("kestrane_hidden_puzzle_1", unlockLevel, totalStages, stages, isWeekly),
            (config.eventId, config.unlockLevel, config.totalStages, config.stages!.Count, config.autoSchedule is not null));
    }

    /// <summary>
    /// Two words give 3 picks, three give 3 + 1 = 4, and nine give 3 + 2 = 5. Adding both bonuses
    /// would give 6.
    /// </summary>
    [Theory]
    [InlineData(2, 3)]
    [InlineData(3, 4)]
    [InlineData(9, 5)]
    public void Only_the_higher_bonus_counts(int words, int picks) =>
        Assert.Equal(picks, new HiddenPuzzleConfig { extraBonusPicks = 2 }.CalculatePicksForLevel(words));

    [Fact]
    public void A_won_level_pays_three_picks_while_the_event_runs()
    {
        using var stage = WordStage.Start(level: 19).Until(() => HiddenPuzzleManager.IsInitialized);
        Assert.Equal(2, HiddenPuzzleManager.Picks);
        stage.Solve().Until(() => HiddenPuzzleManager.Picks == 5);
        // Four days on the run is over: a win earns nothing, and a tile answers NoPicks although
        // five picks were counted just before.
        GameTime.AdvancingDays = 4;
        Assert.Equal(
            (0, TileRevealResult.NoPicks), (HiddenPuzzleManager.OnLevelCompleted(9), HiddenPuzzleManager.TryRevealTile(0)));
    }

    [Fact]
    public void Each_new_tile_costs_a_pick_and_tells_what_it_hid()
    {
        using var stage = TreasureStage.Start(picks: 3);
        var (pair, empty) =
            (TreasureStage.GemTiles(gem => gem == 1), HiddenPuzzleManager.CurrentLayout!.TilesWhere(gem => gem < 0).ToArray());
        // Three picks pay for the first empty tile and both halves of the gem. Had the repeated
        // tile cost one too, the gem's second half would already answer NoPicks. Order matters, as
        // every answer depends on the reveals before it.
        Assert.Equal(
            [TileRevealResult.Empty, TileRevealResult.AlreadyRevealed, TileRevealResult.TreasurePart,
                TileRevealResult.TreasureComplete,
                TileRevealResult.NoPicks],
            new[] { empty[0], empty[0], pair[0], pair[1], empty[1] }.Select(HiddenPuzzleManager.TryRevealTile));
        var board = HiddenPuzzleUserData.BoardLayoutCache;
        // The restart makes the manager load from saved data, so board, three open tiles and one
        // found gem must all have been stored by the reveals themselves.
        stage.Restart().Until(() => HiddenPuzzleManager.IsInitialized);
        Assert.Equal((board, 3, 1), (HiddenPuzzleUserData.BoardLayoutCache, HiddenPuzzleManager.RevealedTileCount,
            HiddenPuzzleManager.GetFoundTreasureCount()));
    }

    [Fact]
    public void A_week_that_begins_while_the_game_runs_gets_its_own_board_before_anything_is_earned()
    {
        using var stage = TreasureStage.Start();
        var board = HiddenPuzzleUserData.BoardLayoutCache;
        HiddenPuzzleManager.TryRevealTile(0);
        GameTime.AdvancingDays = 7;
        HiddenPuzzleManager.OnLevelCompleted(4);
        RewardHelper.GrantReward(new("PICKAXES", 5), "test");
        // Leftover picks move into the new week while the open tiles do not: 2 at the start, less
        // 1 for the tile, plus 4 for the win and 5 granted make 10.
        Assert.Equal(("kestrane_hidden_puzzle_2026_03_09", 10, 0),
            (HiddenPuzzleUserData.CurrentEventId, HiddenPuzzleManager.Picks, HiddenPuzzleManager.RevealedTileCount));
        Assert.NotEqual(board, HiddenPuzzleUserData.BoardLayoutCache);
    }

    [Fact]
    public void A_special_run_between_two_others_has_its_own_stage_and_settles_none_of_theirs()
    {
        using var stage = TreasureStage.Start(picks: 9);
        var (board, coins) = (HiddenPuzzleUserData.BoardLayoutCache, CurrencyController.GetBalance());
        HiddenPuzzleManager.TryRevealTile(0);
        HiddenPuzzleManager.Config!.schedule =
        [
            new()
            {
                eventId = "special",
                startTicks = TickWindow.TicksOf(GameTime.UtcNow.AddHours(1)),
                endTicks = TickWindow.TicksOf(GameTime.UtcNow.AddHours(3)),
                stages = [new() { stageNumber = 1, gridSize = 1, treasures = [new("gem", 1, 1)], rewards = [new("coins", 70)] }],
            },
        ];

        // Two hours on lies inside the special window, which runs from hour one to hour three.
        // AddPicks is the first manager call after the jump. The board "0" is one tile holding gem
        // 0.
        stage.Pass(TimeSpan.FromHours(2));
        HiddenPuzzleManager.AddPicks(1);
        Assert.Equal(("0", 0), (HiddenPuzzleUserData.BoardLayoutCache, HiddenPuzzleManager.RevealedTileCount));
        Assert.Equal(TileRevealResult.TreasureComplete, HiddenPuzzleManager.TryRevealTile(0));

        // At hour four the special run is over, and the weekly board returns with its one open
        // tile. Picks go 9 - 1 + 1 - 1 + 1 = 9, so both runs draw on one stock.
        stage.Pass(TimeSpan.FromHours(2));
        HiddenPuzzleManager.AddPicks(1);
        Assert.Equal((board, 1, 9, coins + 70),
            (HiddenPuzzleUserData.BoardLayoutCache, HiddenPuzzleManager.RevealedTileCount, HiddenPuzzleManager.Picks,
                CurrencyController.GetBalance()));
        // Single also proves that the interrupted weekly stage left no missed reward behind; only
        // the special run's 70 coins were settled.
        Assert.Equal(70, RewardHelper.ConsumePendingMissedRewards().Single().amount);
    }

    /// <summary>
    /// The first text has too few entries for a board. In the second each entry reads as empty,
    /// which would leave a board without any treasure.
    /// </summary>
    [Theory]
    [InlineData("0,0,1")]
    [InlineData("x,x,x,x,x,x,x,x,x,x,x,x,x,x,x,x")]
    public void A_stored_board_that_cannot_be_read_is_laid_anew(string stored)
    {
        using var stage = TreasureStage.Start(stageNumber: 2, picks: 7);
        var board = HiddenPuzzleUserData.BoardLayoutCache;
        HiddenPuzzleUserData.BoardLayoutCache = stored;
        HiddenPuzzleManager.EnsureBoardLayout();
        // The new board equals the lost one, so laying must give the same result again for the
        // same run and stage. Stage number and picks stay untouched by the repair.
        Assert.Equal((board, 2, 7),
            (HiddenPuzzleUserData.BoardLayoutCache, HiddenPuzzleManager.CurrentStageNumber, HiddenPuzzleManager.Picks));
    }

    [Fact]
    public void A_board_that_was_laid_without_its_door_is_not_kept()
    {
        using var stage = TreasureStage.Start();
        HiddenPuzzleUserData.AdvanceToNextStage();
        // Without its door the stage has no gems to lay. Storing a board now would keep it empty
        // for good, so the cache must stay empty until a later call finds the door.
        HiddenPuzzleManager.CurrentStage!.doorPrefabName = "missing";
        HiddenPuzzleManager.EnsureBoardLayout();
        Assert.Equal("", HiddenPuzzleUserData.BoardLayoutCache);
        HiddenPuzzleManager.CurrentStage.doorPrefabName = "door_2";
        HiddenPuzzleManager.EnsureBoardLayout();
        Assert.Equal(3, HiddenPuzzleManager.GetTotalTreasureCount());
    }

    [Fact]
    public void The_button_shows_while_there_is_something_to_win()
    {
        using var stage = TreasureStage.Start();
        var button = Feature.All.OfType<HiddenTreasureFeature>().Single().RoomEntry.Entry;
        Assert.Equal((true, "2", "3d 11h"), (button.IsShown(), button.Badge(), button.Timer()));
        // Claiming and advancing through all ten stages leaves nothing to win, which hides the
        // button although the run still has days left.
        for (var number = 1; number <= 10; number++)
        {
            HiddenPuzzleUserData.ClaimStageReward(number);
            HiddenPuzzleUserData.AdvanceToNextStage();
        }
        Assert.False(button.IsShown());
        // Day 7 falls in the next run, whose stages are unclaimed again. Day 11 is four days into
        // that run, past the 3d 11h that remained at this hour, so the button goes.
        GameTime.AdvancingDays = 7;
        Assert.True(button.IsShown());
        GameTime.AdvancingDays = 11;
        Assert.False(button.IsShown());
    }
}
