/*
 * Puts animated parts on a test canvas and compares their state at chosen moments of simulated
 * time. The moments matter: each check falls before, during or after an animation step.
 */
using Kestrane.Game.Dormant.Ui.Motion;

namespace Kestrane.Game.Tests.Dormant.Core.Events.LiveEvents;

public class EventWindowTests
{
    [Fact]
    public void A_pop_in_that_leaves_by_itself_switches_its_part_off_and_never_loops()
    {
        using var game = SaveStage.Start();
        var part = Scenes.Active.Root.Canvas("Test").Part("Note", Middle());
        part.Add(new PivotScaleAnim { AutoAnimateOut = true, Looping = true });

        // After 2 seconds the part is on and at full size; one second later it is off, although
        // Looping is set as well.
        game.Seconds(2);
        Assert.Equal((true, 1), (part.ActiveSelf, part.Scale.X));
        game.Seconds(1);

        Assert.False(part.ActiveSelf);
    }

    [Fact]
    public void A_bar_refills_from_empty_and_an_inactive_cell_counts_for_the_columns_only()
    {
        using var game = SaveStage.Start();
        var page = Scenes.Active.Root.Canvas("Test");
        var bar = page.ProgressBar(Top(), 500, value: 0.5f);
        var filler = bar.Node.Add(new ProgressBarAutoAnimate(bar) { BaseStates = { [FillState.Complete] = Plates.GoldTile } });
        var grid = page.Part("Grid", Fill()).Add<GridLayout>();
        var cells = Enumerable.Range(0, 10).Select(_ => grid.Node.Part("Cell", Middle())).ToArray();
        cells[1].Hide();

        grid.Node.Add<AutoAnimateGridLayout>();
        // The target of 1.5 lies beyond a full bar. The bar drops from 0.5 to 0 at once, then
        // fills and stops at 1, where it takes the painting of the Complete state.
        filler.AnimateToValue(1.5f);

        Assert.Equal(0, bar.Value);
        game.Seconds(0.15);
        // All ten cells, the hidden one included, make 4 columns. The cells appear in turn, so at
        // this moment the third is growing and the fourth is not yet.
        Assert.Equal((4, true, false), (grid.Columns, cells[2].Scale.X > 0, cells[3].Scale.X > 0));
        game.Seconds(1);
        Assert.Equal((1f, Plates.GoldTile), (bar.Value, bar.Node.Get<Image>()!.Painting));
    }
}
