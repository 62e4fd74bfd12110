/*
 * Checks how the orientation follows the window's size and what it takes along. Each test starts a
 * stage with ScreenOrientationSwitcher.Start, which begins upright, then resizes it and looks at
 * the events, at a gliding part or at a number chosen by layout.
 */
namespace Kestrane.Game.Tests.Ui;

public class OrientationTests
{
    [Theory]
    [InlineData(960, 540, 0, false)]
    [InlineData(960, 540, 1, true)]
    [InlineData(600, 960, 0, true)]
    [InlineData(600, 960, 2, false)]
    public void The_stored_choice_or_else_the_shape_decides_for_all_layouts(int width, int height, int choice, bool isVertical)
    {
        // Choice 0 leaves it to the shape, 1 forces upright and 2 forces landscape. As the stage
        // begins upright, a vertical result raises no events, and choice 2 on an upright window
        // raises the three once.
        using var stage = Stage.Start(ScreenOrientationSwitcher.Start);
        var events = new List<string>();
        ScreenOrientationSwitcher.PreOrientationChange.Add(_ => events.Add("before"));
        ScreenOrientationSwitcher.OnOrientationChange.Add(_ => events.Add("change"));
        ScreenOrientationSwitcher.PostOrientationChange.Add(_ => events.Add("after"));

        ScreenOrientationSwitcher.CurrentOrientationSettings = choice;
        stage.Resize(width, height);

        Assert.Equal((isVertical, !isVertical), (ScreenOrientationSwitcher.IsVertical, Screen.IsLandscape));
        Assert.Equal(isVertical ? [] : ["before", "change", "after"], events);
    }

    [Fact]
    public void A_part_glides_turns_back_without_a_jump_and_its_groups_fade_in_last()
    {
        using var stage = Stage.Start(ScreenOrientationSwitcher.Start);
        var part = Scenes.Active.Root.Canvas("Screen").Part("Part", Middle());
        var group = part.Add<FadeGroup>();
        part.Turns(Middle(), Middle(right: 600), group);

        stage.Resize(960, 540).Seconds(0.09);
        var halfWay = part.Position.X;
        Assert.InRange(halfWay, 200, 450);
        // The way back starts from where the part is, so right after the turn it must still be
        // near halfWay and not at 600 or 0.
        stage.Resize(540, 960);
        Assert.InRange(part.Position.X, halfWay - 30, halfWay + 100);

        stage.Seconds(0.18);
        Assert.Equal((0, 0), (part.Position.X, group.Alpha));
        stage.Seconds(0.35);
        Assert.Equal(1, group.Alpha);
    }

    [Fact]
    public void Whole_numbers_round_to_even_and_tablets_have_their_own()
    {
        using var stage = Stage.Start(ScreenOrientationSwitcher.Start);
        var columns = 0;
        new Node().Add(new OrientationUpdater
        {
            AdditionalKeyData = [OrientationUpdaterKeyData.Whole(() => columns, value => columns = value, new(2.5f, 0, 3.5f, 0))],
        });
        // 2.5 becomes 2 and 3.5 becomes 4; neither rounding up nor cutting off would give both.
        Assert.Equal(2, columns);

        stage.Host.Dpi = 130;
        stage.Resize(768, 1024);
        Assert.Equal(4, columns);
    }
}
