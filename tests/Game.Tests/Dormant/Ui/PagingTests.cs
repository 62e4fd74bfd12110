/*
 * Checks lists that lie inside a carousel page, where one drag could move either the list or the
 * carousel. Both tests build the carousel with the helper from the other PagingTests class and
 * swipe across it.
 */
using Kestrane.Game.Dormant.Ui.Paging;
using static Kestrane.Game.Tests.Ui.PagingTests;

namespace Kestrane.Game.Tests.Dormant.Ui;

public class PagingTests
{
    [Fact]
    public void A_list_in_a_page_keeps_only_the_drags_along_its_axis_and_spares_rows_far_outside()
    {
        using var stage = Stage.Start(width: 1080, height: 1920);
        var carousel = Carousel(stage, new() { ForcedShare = 1 });
        var list = carousel.Pages[0].List(Fill(), spacing: 0);
        var rows = Enumerable.Range(0, 30).Select(_ => list.Content.Part("Row", Top(), (0, 100)).Add<ScrollRectElementCull>())
            .ToList();
        stage.Frames();

        // Row 12 has 12 x 100 = 1200 of rows before it; at 101 it is shown and at 99 it is hidden,
        // which pins the edge of culling to within two units.
        foreach (var (scrolled, isShown) in new[] { (1, true), (-1, false) })
        {
            list.Content.Position = new(0, 100 + scrolled);
            stage.Frames(2);
            Assert.Equal(isShown, rows[12].IsShown);
        }

        // A mostly vertical drag belongs to the list and leaves the carousel at 0; the mostly
        // horizontal one below turns the page.
        stage.Swipe(new(540, 700), new(30, 300), 0.2).Seconds(2);
        Assert.True(carousel.Offset == 0 && list.Content.Position.Y > 400);
        stage.Swipe(new(540, 700), new(-300, 30), 0.2).Seconds(3);
        Assert.Equal(1, carousel.CurrentPage);
    }

    [Theory]
    [InlineData(FAScrollRect.ScrollPage.Shop, 0, false)]
    [InlineData(FAScrollRect.ScrollPage.Main, 0, true)]
    [InlineData(FAScrollRect.ScrollPage.Main, 400, false)]
    public void An_inner_list_follows_a_drag_unless_it_is_off_or_the_drag_is_short(
        FAScrollRect.ScrollPage type, float leastDistance, bool scrolls)
    {
        using var stage = Stage.Start(width: 1080, height: 1920);
        var list = Carousel(stage, new() { ForcedShare = 1 }).Pages[0].Part("List", Fill())
            .Add(new FAScrollRect { PageType = type, MinimumDragDistance = leastDistance });
        list.Content.SizeDelta = new(0, 3000);
        // The switch is static, so the Main rows run with it set too and show that it stops Shop
        // lists alone. The drag of 300 is then refused where 400 is the least distance.
        FAScrollRect.ShopDisabled = true;

        stage.Frames().Swipe(new(540, 700), new(0, 300), 0.2).Seconds(1);

        Assert.Equal(scrolls, list.Content.Position.Y > 0);
    }
}
