/*
 * Checks the jigsaw's rules on piece order, runs, cutting, stored boards and configuration, mostly
 * without playing through the screens. Tests that need a run start a JigsawStage and then work on
 * the static manager, whose configuration and clock they may change; the cutting and fallback
 * tests need only a plain stage, and the bonus rule none. Placed pieces, points and stage number
 * live in the stored user data, so these tests read them there or through the manager.
 */
using Kestrane.Game.Core.Events.LiveEvents.Schedules;
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Features.Events.Jigsaw;
using Kestrane.Game.Features.Events.Jigsaw.Host;
using Kestrane.Game.Features.Events.Jigsaw.Screens;
using Kestrane.Game.Features.Events.Jigsaw.Shapes;

namespace Kestrane.Game.Tests.Features.Events.Jigsaw;

public class JigsawRuleTests
{
    [Theory]
    [InlineData(1, "CCCCEEEEI")]
    [InlineData(4, "CCCCEEEEEEEEIIII")]
    public void Corners_are_offered_first_then_edges(int puzzle, string order)
    {
        using var stage = JigsawStage.Start(points: 20, puzzle: puzzle);
        var grid = JigsawPuzzleManager.CurrentStage!.gridSize;
        // The order within a group is random. Twenty rebuilt trays that were all alike would mean
        // that the queue is no longer shuffled.
        var trays = Enumerable.Range(0, 20).Select(_ =>
        {
            JigsawPuzzleManager.RebuildPieceQueue();
            return string.Join(' ', JigsawPuzzleManager.GetTrayPieces());
        });
        Assert.NotEqual(1, trays.Distinct().Count());
        // Finishing the picture does not clear its pieces at once, so PlacedPieces still lists
        // them in the order they were offered.
        stage.Place(grid * grid);
        Assert.Equal(order,
            string.Concat(JigsawPuzzleUserData.PlacedPieces.Select(i => $"{JigsawPuzzleManager.GetPiecePosition(i, grid)}"[0])));
    }

    [Fact]
    public void A_special_run_between_two_others_has_its_own_stage_and_settles_none_of_theirs()
    {
        using var stage = JigsawStage.Start(points: 10).Place(4);
        var start = JigsawStage.Friday.UtcDateTime.AddHours(12);
        JigsawPuzzleManager.Config!.schedule =
        [
            new()
            {
                eventId = "special",
                startTicks = TickWindow.TicksOf(start),
                endTicks = TickWindow.TicksOf(start.AddDays(1)),
                stages = [new() { stageNumber = 1, gridSize = 2, imageName = "withdrawn", rewards = [new("coins", 70)] }],
            },
        ];
        var (bulbs, coins) = (BoosterPrefs.GetBoosterInventory(BoosterType.Spatula), CurrencyController.GetBalance());

        stage.Clock.SetDate(start.AddHours(1));
        KestraneJigsawEvent.GrantPoints(9);
        stage.OpenJigsaw();
        Assert.Equal((4, 0), (Find.First<JigsawBoardUI>()!.Slots.Count, JigsawPuzzleManager.PlacedPieceCount));
        Assert.NotEmpty(stage.LogOf("[KestraneJigsaw] Loaded bundled texture 'emma_discovers_letters'"));
        stage.Place(4);

        // The clock is set exactly to the end of the window, which no longer belongs to the
        // special run. The second that follows gives the running game time to notice.
        stage.Clock.SetDate(start.AddDays(1));
        stage.Seconds(1);
        // Both runs have four pieces placed here, so only the total of 9 instead of 4 proves that
        // the weekend's own picture is back.
        Assert.Equal((4, 9), (JigsawPuzzleManager.PlacedPieceCount, JigsawPuzzleManager.CurrentStage!.TotalPieces));
        // The special run's coins are paid at the change, while the unfinished weekend picture has
        // paid no bulb yet.
        Assert.Equal((bulbs, coins + 70), (BoosterPrefs.GetBoosterInventory(BoosterType.Spatula), CurrencyController.GetBalance()));
        Assert.Equal(70, RewardHelper.ConsumePendingMissedRewards().Single().amount);
        // Four pieces from before and five now complete the 3x3 picture, so its prize was still
        // open and is paid here.
        stage.Place(5);
        Assert.Equal(bulbs + 1, BoosterPrefs.GetBoosterInventory(BoosterType.Spatula));
    }

    [Fact]
    public void The_test_clock_moves_explicit_windows_but_not_weekly_ones()
    {
        using var stage = JigsawStage.Start();
        ScheduleEntry.TestTimeProvider = () => new(2028, 1, 4);
        // The fresh default configuration answers by the test clock and is inactive then. The
        // manager's weekly schedule ignores that clock and stays active.
        Assert.Equal((false, true), (JigsawPuzzleConfig.CreateDefault().IsEventActive(), JigsawPuzzleManager.IsEventActive));
    }

    [Fact]
    public void The_pieces_of_a_cut_cover_the_picture_exactly_once()
    {
        using var stage = Stage.Start();
        // Each cell is 100 units wide, so 5x5 pieces cover 500 by 500. Column and row come from
        // index % 5 and index / 5: piece 7 starts at (200, 100).
        var pieces = JigsawPieceShapeGenerator.GenerateAllPieces(null, 5)
            .Select(piece => (X: piece.Index % 5 * 100, Y: piece.Index / 5 * 100,
                Outline: JigsawPieceShapeGenerator.BuildPieceBoundary(piece.Edges, new(100, 100))))
            .ToArray();
        // The odd fractions keep sample points off the cell borders, where a hit would be
        // ambiguous. Sampling begins outside the picture to show that no tab sticks out of it.
        for (var y = -20.37f; y < 520; y += 7)
        {
            for (var x = -20.41f; x < 520; x += 7)
            {
                var isInside = x is > 0 and < 500 && y is > 0 and < 500;
                Assert.Equal(isInside ? 1 : 0, pieces.Count(piece => piece.Outline.Contains(x - piece.X, y - piece.Y)));
            }
        }
    }

    /// <summary>
    /// Of the four numbers only one 0 survives: the second is a duplicate, and 99 and -1 lie
    /// outside the pieces 0 to 8. A text in place of a list leaves no piece placed.
    /// </summary>
    [Theory]
    [InlineData("[0, 0, 99, -1]", 1)]
    [InlineData("\"torn\"", 0)]
    public void A_damaged_board_is_laid_anew_and_keeps_points_and_stage(string stored, int placed)
    {
        using var stage = JigsawStage.Start(points: 4, puzzle: 3).Expect("'jigsaw_placedPieces'");
        SaveFileManager.Set("jigsaw_placedPieces", System.Text.Json.JsonElement.Parse(stored), JigsawPuzzleUserData.SaveFile);
        stage.Restart().UntilSeen("Level 22");
        // Each piece is either placed or queued, so a dropped entry must turn up in the queue
        // again: 1 + 8 or 0 + 9.
        Assert.Equal((placed, 9 - placed), (JigsawPuzzleManager.PlacedPieceCount, JigsawPuzzleManager.RemainingPiecesInQueue));
        Assert.Equal((5, 3), (JigsawPuzzleManager.PuzzlePoints, JigsawPuzzleManager.CurrentStageNumber));
    }

    [Fact]
    public void The_bundle_holds_the_built_in_configuration_and_a_picture_for_every_stage()
    {
        using var stage = JigsawStage.Start();
        Assert.Equal(
            KestraneJigsawConfig.CreateDefaultRemoteConfigJson(), Json.Write(JigsawPuzzleManager.Config, skipNulls: true));
        // A side of 960 divides evenly by grids of 3, 4 and 5, giving pieces of 320, 240 and 192
        // pixels.
        Assert.All(JigsawPuzzleManager.Config!.stages!, each =>
            Assert.Equal(
                new(960, 960), AssetManager.Instance.LoadSprite(KestraneJigsawEvent.DefaultBundle, each.imageName!)!.Size));
        Assert.Equal("kestrane_jigsaw_2026_04_17", JigsawPuzzleUserData.CurrentEventId);
    }

    /// <summary>
    /// Usable values are taken as they are, including 0 starting points. Zero for level or win, a
    /// negative start and a null stage are replaced, and text that is not JSON yields the built-in
    /// configuration as a whole.
    /// </summary>
    [Theory]
    [InlineData("""{ "unlockLevel": 7, "basePointsPerWin": 4, "startingPoints": 0 }""", 7, 4, 0)]
    [InlineData("""{ "unlockLevel": 0, "basePointsPerWin": 0, "startingPoints": -5, "stages": [null] }""", 20, 1, 1)]
    [InlineData("{ torn", 20, 1, 1)]
    public void Without_the_bundles_configuration_remote_config_serves_and_then_the_built_in_one(
        string remote, int level, int win, int start)
    {
        using var stage = Stage.Start();
        JigsawPuzzleConfig? config = null;
        // The result is read right after the call, so LoadConfig has to report back before it
        // returns.
        new KestraneJigsawCallbacks(remote).LoadConfig(loaded => config = loaded);
        Assert.Equal(
            (level, win, start, 10), (config!.unlockLevel, config.basePointsPerWin, config.startingPoints, config.stages!.Count));
    }

    /// <summary>
    /// Four categories give 3 + 5 = 8; if the small bonus stayed as well, it would be 9.
    /// </summary>
    [Theory]
    [InlineData(2, 3)]
    [InlineData(3, 4)]
    [InlineData(4, 8)]
    public void The_large_bonus_replaces_the_small_one(int categories, int points) =>
        Assert.Equal(points, new JigsawPuzzleConfig { extraBonusPoints = 5 }.CalculatePointsForLevel(categories));
}
