/*
 * Plays the jigsaw event through its screens with taps, drags and waits, and then reads the
 * manager, the inventories or the visible text. JigsawStage starts the game and adds the given
 * points to the one that every run begins with. Place puts pieces down without the window, while
 * Lay works in the open window, so tests use Place to get close to the moment they are about.
 * Restart, Kill and the clock show what has been saved and what a change of weekend does to it.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Core.Player.Rewards.Screens;
using Kestrane.Game.Features.Events.Jigsaw;
using Kestrane.Game.Features.Events.Jigsaw.Host;
using Kestrane.Game.Features.Events.Jigsaw.Screens;

namespace Kestrane.Game.Tests.Features.Events.Jigsaw;

public class JigsawPlayTests
{
    /// <summary>
    /// The first puzzle's prize is one spatula, so tests compare this count before and after to see
    /// whether it was paid.
    /// </summary>
    static int Bulbs => BoosterPrefs.GetBoosterInventory(BoosterType.Spatula);

    [Fact]
    public void The_first_visit_is_explained_and_opens_one_window_with_three_corners()
    {
        using var stage = JigsawStage.Start();
        KestraneJigsawEvent.OpenFromEntry();
        stage.UntilSeen("Got it!").Seconds(0.5).Press(Key.Escape).Seconds(0.5);
        KestraneJigsawEvent.OpenFromEntry();
        // The point is taken once and tapped twice, since the button may be gone by the second
        // tap. A double tap must still open a single window.
        var gotIt = stage.Seconds(2).PointOf("Got it!");
        stage.Tap(gotIt).Tap(gotIt).UntilSeen("Stage 1 / 10").Seconds(1);

        Assert.Single(Find.All<JigsawPuzzlePopup>());
        // In a 3x3 picture the corners are pieces 0, 2, 6 and 8, and the tray offers three of
        // them.
        Assert.Equal(3, Find.First<JigsawTray>()!.Pieces.Count(piece => piece.PieceIndex is 0 or 2 or 6 or 8));
        Assert.True(KestraneJigsawEvent.HasSeenInstructions);
        Assert.Empty(stage.Errors);
    }

    [Theory]
    [InlineData(3, 1)]
    [InlineData(1, 0)]
    public void A_wrong_drop_costs_two_points_as_far_as_there_are_any(int before, int after)
    {
        // Slot 4 is the centre of a 3x3 board and the tray holds corners only, so this drop must
        // be wrong. Three points drop to 1, and a single point stops at 0 instead of going to -1.
        using var stage = JigsawStage.Start(points: before - 1).OpenJigsaw().Lay(slot: 4);
        Assert.Equal((after, 0), (JigsawPuzzleManager.PuzzlePoints, JigsawPuzzleManager.PlacedPieceCount));
        Assert.Equal(after == 0, stage.Sees("Win levels to earn more pieces!"));
        // The remaining point decides whether a correct piece can still be laid: with 1 it is
        // placed, with 0 nothing happens.
        stage.Lay();
        Assert.Equal(after, JigsawPuzzleManager.PlacedPieceCount);
    }

    [Fact]
    public void A_piece_that_is_dropped_beside_the_board_or_laid_back_comes_back_for_free()
    {
        using var stage = JigsawStage.Start().OpenJigsaw();
        stage.DragPiece(JigsawPuzzleManager.GetTrayPieces()[0], new(270, 900)).Seconds(0.3);
        // The positions are collected in a list before the first drag, so moving a piece cannot
        // change where the next one is picked up.
        foreach (var home in Find.First<JigsawTray>()!.Pieces.Select(piece => stage.PointOf(piece.Node)).ToList())
            stage.Drag(home, new(270, 600), home).Seconds(1);
        // The run has just one point. Laying a piece now works only if none of the earlier drops
        // has cost anything.
        stage.Lay();
        Assert.Equal(1, JigsawPuzzleManager.PlacedPieceCount);
    }

    [Fact]
    public void A_finger_drops_a_piece_into_the_slot_that_was_lit_and_without_points_into_none()
    {
        using var stage = JigsawStage.Start().OpenJigsaw();
        var (pieces, slot) = (Find.First<JigsawTray>()!.Pieces.ToList(), Find.First<JigsawBoardUI>()!.Slots[1].Node);
        // Both fingers hold a piece over the same slot before either lets go, so the second
        // release meets a stock that the first has already emptied.
        foreach (var finger in new[] { 1, 2 })
        {
            var (from, to) = (stage.PointOf(pieces[finger].Node), stage.PointOf(slot));
            stage.Press(from, finger).Move((from + to) / 2, finger).Move(to, finger);
            Assert.NotNull(slot.ChildAt("Highlight"));
        }

        stage.Release(stage.PointOf(slot), 1).Frames(5);
        Assert.True(stage.Sees("-1"));
        stage.Seconds(1).Release(stage.PointOf(slot), 2).Frames(5);
        // With no point left the second drop takes nothing, and no label announcing a loss of zero
        // may appear.
        Assert.False(stage.Sees("-0"));
    }

    [Fact]
    public void A_picture_outlasts_a_restart_and_pays_when_it_is_whole()
    {
        using var stage = JigsawStage.Start(points: 20).OpenJigsaw().Lay().Lay().Lay().Lay().Lay();
        stage.Restart().UntilSeen("Level 22").OpenJigsaw();
        Assert.Equal(5, Find.First<JigsawBoardUI>()!.Slots.Count(slot => slot.IsPlaced));
        // The baseline is read after the restart, so the extra bulb can only come from the last
        // four pieces.
        var bulbs = Bulbs;

        stage.Lay().Lay().Lay().Lay().UntilSeen("Stage 1 Complete!").UntilSeen("CONTINUE").Seconds(0.5).Tap("CONTINUE");
        stage.UntilSeen("Stage 2 / 10");
        // One of the 21 points is spent on each of nine pieces, leaving 12.
        Assert.Equal((bulbs + 1, 12), (Bulbs, JigsawPuzzleManager.PuzzlePoints));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Ending_the_game_before_or_during_the_reward_pays_it_once()
    {
        using var stage = JigsawStage.Start(points: 9).Place(9);
        // The ninth piece has already paid the prize when this is read. The first restart comes
        // before the celebration and the second interrupts it, and neither may add another bulb.
        var bulbs = Bulbs;
        for (var start = 0; start < 2; start++)
            stage.Restart().UntilSeen("Level 22").OpenJigsaw().UntilSeen("Stage 1 Complete!");
        stage.UntilSeen("CONTINUE").Seconds(0.5).Tap("CONTINUE").UntilSeen("Stage 2 / 10");
        Assert.Equal(bulbs, Bulbs);
    }

    [Fact]
    public void A_picture_that_is_finished_as_the_weekend_ends_is_paid_and_told_of_later()
    {
        using var stage = JigsawStage.Start(points: 9);
        var bulbs = Bulbs;
        // The game is killed right after the last piece, and the clock moves to the next Friday
        // before it starts again. The celebration is therefore lost, and the prize has to be
        // reported as a missed reward.
        stage.Place(8).OpenJigsaw().Lay().Kill().Clock.SetDate(JigsawStage.Friday.AddDays(7));
        stage.Restart().UntilSeen("Level 22").OpenJigsaw().UntilSeen("Stage 1 / 10");
        Assert.Equal((bulbs + 1, "spatula"), (Bulbs, RewardHelper.ConsumePendingMissedRewards().Single().rewardType));
    }

    [Fact]
    public void A_picture_that_is_finished_in_the_last_second_is_celebrated_at_once()
    {
        using var stage = JigsawStage.Start(points: 9).Place(8).OpenJigsaw();
        // Three seconds remain of the weekend, so its end must not swallow the celebration of a
        // picture finished in time.
        stage.AdvanceTo(DayOfWeek.Sunday, new(23, 59, 57)).Lay().UntilSeen("Stage 1 Complete!");
    }

    [Fact]
    public void A_pack_that_is_won_before_the_collection_opens_is_kept()
    {
        // Puzzle 4 has a 4x4 grid, so 16 pieces complete it. The pack must lie in the inventory
        // exactly once.
        using var stage = JigsawStage.Start(points: 16, puzzle: 4).Place(16).OpenJigsaw().UntilSeen("GREEN");
        Assert.Equal(CardPackType.Premium, Assert.Single(PackInventory.Packs).packType);
    }

    [Fact]
    public void An_open_window_follows_the_end_of_the_weekend_and_the_start_of_the_next()
    {
        using var stage = JigsawStage.Start(points: 9, puzzle: 7).Place(6).OpenJigsaw();
        stage.Clock.SetDate(JigsawStage.Friday.AddDays(3));
        stage.UntilSeen("Next event coming soon!").UntilSeen("Next in 3d 4h");

        stage.Clock.SetDate(JigsawStage.Friday.AddDays(7));
        stage.UntilSeen("Stage 1 / 10").Seconds(1).Lay();
        // Four of ten points were left over from the old weekend. They are not carried along: the
        // new one starts with 1, and the piece just laid uses it up.
        Assert.Equal((1, 0), (JigsawPuzzleManager.PlacedPieceCount, JigsawPuzzleManager.PuzzlePoints));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void The_last_picture_wins_the_grand_prize_and_leaves_nothing_to_wait_for()
    {
        // The tenth picture has 5x5 pieces. Twenty-four are placed directly so that the last one,
        // laid in the window, sets off the grand prize.
        using var stage = JigsawStage.Start(points: 25, puzzle: 10).Place(24).OpenJigsaw().Lay().UntilSeen("Grand Prize!");
        stage.UntilSeen("CONTINUE").Seconds(1).Tap("CONTINUE").UntilSeen("All Puzzles Complete!");
        var entry = Feature.All.OfType<JigsawFeature>().Single().RoomEntry.Entry;
        Assert.Equal((true, true, ""), (entry.IsShown(), entry.IsDone(), entry.Timer()));
    }

    [Theory]
    [InlineData(18, 2)]
    [InlineData(17, 1)]
    public void A_won_level_pays_a_point_once_the_event_is_unlocked(int level, int points)
    {
        using var stage = JigsawStage.Start(level).Solve().UntilSeen("Next");
        // Below level 18 nothing is paid, so there is no "+1" to wait for and the starting point
        // remains the only one.
        if (points > 1)
            stage.UntilSeen("+1");
        Assert.Equal(points, JigsawPuzzleManager.PuzzlePoints);
    }

    [Fact]
    public void One_chest_at_a_time_tells_what_it_holds()
    {
        using var stage = JigsawStage.Start().OpenJigsaw().Tap("Puzzle 1").Seconds(0.5).Tap("Puzzle 5").Seconds(0.5);
        Assert.Single(Find.All<ChestContentTooltip>());
        Assert.True(stage.Sees("x1"));
    }
}
