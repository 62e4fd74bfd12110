/*
 * Checks separate pieces of the interface: the finale screen, a staggered grid, a node that
 * follows another's active state, and a node that outlives its scene. Each test builds its own
 * small scene and lets frames or seconds pass before it reads the result.
 */
using Kestrane.Game.Dormant.Ui.Finale;
using Kestrane.Game.Dormant.Ui.Widgets;

namespace Kestrane.Game.Tests.Dormant.Ui;

public class WidgetTests
{
    [Fact]
    public void The_finale_pops_its_star_counts_its_coins_and_closes_by_itself()
    {
        using var stage = Stage.Start();
        var continued = 0;
        LevelCompleteScreen.CreateOrFind().Show("", score: 0, stars: 1, coinsEarned: 150, "", () => continued++);

        // The waits add up: the star must appear between 0.65 and 0.75 seconds, the count must be
        // done by 2.0, and the screen must be gone by 8.4.
        Assert.False(stage.Seconds(0.65).Sees("Star"));
        Assert.True(stage.Seconds(0.1).Sees("Star"));
        Assert.True(stage.Seconds(1.25).Sees("150") && stage.Sees("Well Done!") && stage.Sees("Tap to continue"));
        Assert.False(stage.Seconds(6.4).Sees("Well Done!"));
        // Nobody has tapped, so the callback comes from the screen closing itself, and it must
        // come once.
        Assert.Equal(1, continued);
    }

    /// <summary>
    /// With five items the second and fourth are raised by 60; with four all stay at 0.
    /// </summary>
    [Theory]
    [InlineData(5, new float[] { 0, 60, 0, 60, 0 })]
    [InlineData(4, new float[] { 0, 0, 0, 0 })]
    public void Only_an_odd_number_of_items_is_staggered(int count, float[] heights)
    {
        using var stage = Stage.Start();
        var grid = Scenes.Active.Root.Canvas("Screen").Part("Grid", Middle(), (900, 100));
        grid.Add(new QVGridLayoutGroup { ApplyOddOffset = true, Spacing = new(20) });
        var items = Enumerable.Range(0, count).Select(_ => new Node("Item", grid)).ToList();

        stage.Frames();

        Assert.Equal(heights, items.Select(item => item.Position.Y));
    }

    [Fact]
    public void A_follower_copies_its_target_at_the_end_of_the_frame()
    {
        using var stage = Stage.Start();
        var (target, follower) = (new Node { ActiveSelf = false }, new Node());
        follower.Add(new FollowActiveState(target));
        target.Show();
        // Showing the target does not reach the follower at once; the state is copied when the
        // frame runs.
        Assert.False(follower.ActiveSelf);

        stage.Frames();
        Assert.True(follower.ActiveSelf);
    }

    [Fact]
    public void A_kept_object_leaves_its_canvas_and_has_no_twin()
    {
        using var stage = Stage.Start();
        var screen = Scenes.Active.Root.Canvas("Screen");
        for (var i = 0; i < 2; i++)
        {
            // The second round adds a node with the same key after the first has already moved
            // away, so the twin has to be found across scenes.
            new Node("Kept", screen) { Tag = "kept" }.Add<EnforceNonRootCanvas>().Node.Add(new DDOL("kept"));
            stage.Frames();
        }

        // Single fails if both nodes survive or neither does; the canvas they were made under must
        // stay in its scene.
        Assert.NotSame(Scenes.Active, Find.Nodes().Single(node => node.Tag == "kept").Scene);
        Assert.Same(Scenes.Active, screen.Scene);
    }
}
