/*
 * Checks how gems are laid on a door's tiles and how a board survives being stored as text.
 * Generate turns a seed, a grid size and a gem list into placements and tile contents, where a
 * tile holds its gem's index or -1; RebuildLayoutFromCache must get the same placements back from
 * the contents alone.
 */
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Features.Events.HiddenTreasure;
using Generator = Kestrane.Game.Features.Events.HiddenTreasure.HiddenTreasurePlacementGenerator;

namespace Kestrane.Game.Tests.Features.Events.HiddenTreasure;

public class TreasurePlacementTests
{
    /// <summary>
    /// The pinned numbers catch any change to the hash. string.GetHashCode could not serve here, as
    /// .NET varies it from process to process.
    /// </summary>
    [Theory]
    [InlineData("", 371857150)]
    [InlineData("abc", 1099313834)]
    public void The_seed_is_the_same_on_every_device(string text, int hash) => Assert.Equal(hash, Generator.Hash(text));

    [Fact]
    public void Every_door_has_its_pictures_and_room_for_all_its_gems()
    {
        using var stage = TreasureStage.Start();
        foreach (var definition in HiddenPuzzleManager.Config!.stages!)
        {
            var door = HiddenPuzzleManager.LoadPrefab(definition.doorPrefabName)!;
            var gems = door.ResolveTreasures();
            Assert.All(
                gems.Select(gem => gem.spriteName)
                    .Concat([definition.doorPrefabName, door.vaultPicture, $"{door.coverPrefix}_5"]),
                name => Assert.NotNull(HiddenPuzzleManager.LoadSprite(name)));
            Assert.All(definition.rewards!, reward => Assert.True(RewardHelper.CanGrant(reward)));
            for (var seed = 0; seed < 200; seed++)
            {
                var layout = Generator.Generate(seed, definition.gridSize, gems);
                // A gem that was left out or overlapped would own fewer tiles than its area, so
                // equal counts prove that all were placed for this seed.
                Assert.Equal(
                    gems.Select(gem => gem.Area), gems.Select((_, i) => layout.TileContents.Count(content => content == i)));
                var restored = HiddenBoardLayout.RebuildLayoutFromCache(definition.gridSize, layout.TileContents);
                Assert.Equivalent(layout.Placements, restored.Placements);
            }
        }
    }

    [Fact]
    public void A_gem_that_fits_nowhere_is_left_out_with_a_warning()
    {
        using var stage = Stage.Start();
        // Five tiles in a row fit a 4x4 grid in neither direction. The small gem keeps index 1,
        // its position in the list passed in, even though it is the only one placed.
        var layout = Generator.Generate(1, 4, [new("long", 1, 5), new("small", 1, 1)]);
        Assert.Equal(1, Assert.Single(layout.Placements).TreasureIndex);
        Assert.Equal(["1/2 treasures on 4x4 grid after 50 attempts"], stage.LogOf("[HiddenPlacement] Could only place "));
    }

    [Fact]
    public void Parts_of_a_stored_board_that_are_no_numbers_read_as_empty()
    {
        Assert.Equal("1,-1,-1,-1", Generator.SerializeLayout(Generator.DeserializeLayout(" 1,,x,-1")!));
        Assert.Null(Generator.DeserializeLayout(""));
    }
}
