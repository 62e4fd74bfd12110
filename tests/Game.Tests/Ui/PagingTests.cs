/*
 * Drives the carousel, the recycled list and the scroll view with swipes, wheel turns and direct
 * calls, and checks where they come to rest. The carousel tests share Carousel, which builds three
 * pages in a view 900 wide, so the offsets at rest are 0, 900 and 1800.
 */
using System.Numerics;

namespace Kestrane.Game.Tests.Ui;

public class PagingTests
{
    [Theory]
    [InlineData(100, 0.2, 2)]
    [InlineData(-100, 0.2, 0)]
    [InlineData(100, 0.5, 1)]
    [InlineData(40, 0.25, 1)]
    [InlineData(600, 0.9, 2)]
    public void A_quick_swipe_goes_one_page_on_and_a_slow_one_to_the_nearest(float distance, double seconds, int page)
    {
        // From page 1 at 900, a swipe of 100 in 0.2 seconds is quick enough to go on, and one of
        // 40 is too short. A slow 600 reaches 1500, which is nearer to 1800 than to 900.
        using var stage = Stage.Start(width: 1080, height: 1920);
        var carousel = Carousel(stage, new() { ForcedShare = 1, StartingPage = 1 });
        var ended = new List<int>();
        carousel.OnScrollEnded.Add(ended.Add);

        stage.Swipe(new(900, 960), new(-distance, 0), seconds).Seconds(5);

        Assert.Equal([page], ended);
        Assert.Equal(page * 900, carousel.Offset);
    }

    [Fact]
    public void A_second_quick_swipe_towards_the_end_leaves_no_page_half_way()
    {
        using var stage = Stage.Start(width: 1080, height: 1920);
        var carousel = Carousel(stage, new() { ForcedShare = 1, StartingPage = 1, SnapToFirst = true });
        // The second swipe comes while the glide of the first is still under way, and must not
        // stop it between two pages.
        2.Times(() => stage.Swipe(new(900, 960), new(-60, 0), 0.2));
        stage.Seconds(3);
        Assert.Equal(1800, carousel.Offset);
    }

    [Fact]
    public void Pages_fade_with_their_distance_and_follow_the_wheel()
    {
        using var stage = Stage.Start(width: 1080, height: 1920);
        var carousel = Carousel(stage, new() { ForcedShare = 1, StartingPage = 7 });
        // A starting page beyond the end becomes the last, 2. The alphas stay at 1 until a scroll
        // event sets them.
        Assert.Equal((2, 2), (carousel.CurrentPage, carousel.StartingPage));
        Assert.Equal([1, 1, 1], Alphas());

        carousel.Offset = 450;
        carousel.InvokeScrollEvents();
        // 450 of 1800 is a quarter of the way. It lies halfway between pages 0 and 1, and the tie
        // goes to 0. Alpha is one less the distance in pages, so page 2, which is 1.5 away, stops
        // at 0.
        Assert.Equal((0.25f, 0), (carousel.Progress, carousel.GetNearestPage()));
        Assert.Equal([0.5f, 0.5f, 0], Alphas());

        stage.Wheel(new(540, 960), 1).Wheel(new(540, 960), 1).Seconds(3);
        Assert.Equal(900, carousel.Offset);

        // A touchpad sends one stroke as many small turns.
        stage.Wheel(new(540, 960), -1).Seconds(1);
        // The thirty turns add up to nine, yet they may move the carousel by one page; more would
        // end at page 0.
        for (var turn = 0; turn < 30; turn++)
            stage.Wheel(new(540, 960), 0.3f);
        Assert.Equal(1, carousel.CurrentPage);

        float[] Alphas() => [.. carousel.Pages.Select(page => page.Get<FadeGroup>()!.Alpha)];
    }

    [Fact]
    public void A_list_of_thousands_holds_no_more_rows_than_a_short_one()
    {
        using var stage = Stage.Start();
        var view = Scenes.Active.Root.Canvas("Screen").Part("List", Middle(), (900, 1000)).Add<ScrollView>();
        view.Node.Add(new RecycledRows(2500, 100, (_, _) => { })).Centre(2000);

        // Centred on 2000, a view of 1000 shows about ten rows of 100, up to around 2005, so it
        // takes the wheel to bring row 2008 into sight.
        stage.Wheel(new(270, 480), -5).Seconds(2);

        Assert.True(stage.Sees("Row 2008"));
        Assert.InRange(view.Content.Children.Count, 10, 13);
    }

    [Fact]
    public void A_jump_reports_no_end_and_a_glide_to_the_far_end_keeps_the_page()
    {
        using var stage = Stage.Start(width: 1080, height: 1920);
        var carousel = Carousel(stage, new() { ForcedShare = 1 });
        var ended = new List<int>();
        carousel.OnScrollEnded.Add(ended.Add);

        carousel.JumpToPage(1);
        Assert.Equal((900, 0), (carousel.Offset, ended.Count));

        // This moves the offset to the last page without choosing that page.
        carousel.LerpToMaxPosition();
        stage.Seconds(3);
        Assert.Equal((1800, 1), (carousel.Offset, carousel.CurrentPage));
    }

    [Theory]
    [InlineData(MovementType.Clamped, 0)]
    [InlineData(MovementType.Elastic, 355)]
    [InlineData(MovementType.Unrestricted, 1000)]
    public void A_list_pulled_by_its_whole_height_gives_way_as_its_movement_type_says(MovementType type, float distance)
    {
        using var stage = Stage.Start(width: 1080, height: 1920);
        var list = Scenes.Active.Root.Canvas("Screen").Part("List", Top(), (900, 1000))
            .Add(new ScrollView { MovementType = type });
        list.Content.SizeDelta = new(0, 3000);

        // The first 100 start the drag, and the next 1000 count. For Elastic the usual rubber band
        // formula gives (1 − 1 / (1000 × 0.55 / 1000 + 1)) × 1000, about 355.
        stage.Frames().Press(new Vector2(540, 1800)).Move(new(540, 1700)).Move(new(540, 700));

        Assert.Equal(-distance, list.Content.Position.Y, 1f);
    }

    internal static FAScrollSnapBehaviour Carousel(Stage stage, FAScrollSnapBehaviour carousel)
    {
        Scenes.Active.Root.Canvas("Screen").Pager(carousel, Middle(), (900, 1000));
        for (var i = 0; i < 3; i++)
            carousel.View.Content.Part("Page", Middle()).Add<FadeGroup>()
                .Node.Add(new FAScrollSnapItem { ProgressiveFade = true });
        // Within these frames the pages get their places and the starting page is taken; the tests
        // read both straight away.
        stage.Frames(2);
        return carousel;
    }
}
