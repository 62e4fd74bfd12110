/*
 * Takes one scrollable list of 40 buttons through tapping, dragging, flinging, stopping,
 * overscrolling and the wheel. The steps build on each other: each starts from the scroll position
 * that the last one left, and taps collects every click until it is compared. Scrolled.Y is 1 at
 * the top of the list and 0 at its end.
 */
using System.Numerics;

namespace Kestrane.Engine.Tests.Controls;

public class ScrollTests
{
    [Fact]
    public void A_list_of_buttons_can_be_tapped_and_flung()
    {
        var taps = new List<string>();
        using var stage = Stage.Start();
        var canvas = new Node("Canvas");
        canvas.Add<Canvas>();
        var view = new Node("View", canvas) { Size = new(800, 1000) }.Add<ScrollView>();
        // The layout stacks the rows and the fitter grows the content with them: 40 rows of 200
        // need 8000 units in a view of 1000, so there is something to scroll.
        view.Content.Add(new StackLayout { IsVertical = true, Widths = Sizing.Fill });
        view.Content.Add(new FitContent { Height = true });
        for (var i = 0; i < 40; i++)
        {
            var row = new Node($"Row {i}", view.Content) { Size = new(100, 200) };
            row.Add<Touchable>();
            row.Add<Button>().OnClick.Add(() => taps.Add(row.Name));
        }
        stage.Frames();

        stage.Tap("Row 2");
        Assert.Equal(1, view.Scrolled.Y);

        var start = stage.PointOf("Row 3");
        stage.Press(start);
        Assert.Equal(ControlState.Pressed, view.Content.Child("Row 3")!.Get<Button>()!.State);
        // Once the finger has moved this far, the list takes the touch over and the button lets
        // go, so the release is no click.
        stage.Move(start + new Vector2(0, 60)).Move(start + new Vector2(0, 160));
        Assert.Equal(ControlState.Normal, view.Content.Child("Row 3")!.Get<Button>()!.State);
        stage.Release(start + new Vector2(0, 160));
        // Read right at the release, because the list glides on from here until its speed is zero.
        var (letGo, speed) = (view.Scrolled.Y, view.Velocity.Y);
        stage.Seconds(5);
        Assert.True(speed > 500 && view.Velocity == default && view.Scrolled.Y < letGo - 0.05f,
            $"{speed}, {letGo} to {view.Scrolled.Y}");

        // It stops where the hand does, and under a tap, which presses nothing then.
        stage.Press(start).Move(start + new Vector2(0, 20)).Move(start + new Vector2(0, 90)).Frames(3);
        // The three frames without movement use up the speed, so the release flings nothing.
        letGo = view.Scrolled.Y;
        stage.Release(start + new Vector2(0, 90)).Seconds(1);
        Assert.Equal(letGo, view.Scrolled.Y);
        stage.Drag(start, start + new Vector2(0, 90)).Press(start).Release(start);
        Assert.Equal(default, view.Velocity);

        // What is drawn beyond the end comes back, and the wheel brings what was scrolled away.
        view.Scrolled = default;
        stage.Drag(start, start + new Vector2(0, 300)).Seconds(1);
        Assert.Equal(0, view.Scrolled.Y, 0.001f);
        stage.Wheel(start, 100).Seconds(2);
        Assert.Equal(1, view.Scrolled.Y, 0.001f);
        // Only the first tap counted; neither the drags nor the tap that stopped the list clicked
        // a row.
        Assert.Equal(["Row 2"], taps);

        // Beside the list the wheel turns it, too, unless a window covers it.
        var beside = new Vector2(10, 10);
        stage.Wheel(beside, -100).Seconds(2);
        Assert.Equal(0, view.Scrolled.Y, 0.001f);
        new Node("Window", canvas).Fill().Add<Touchable>();
        stage.Wheel(beside, 100).Seconds(2);
        Assert.Equal(0, view.Scrolled.Y, 0.001f);

        stage.Draw().Dispose();
        Assert.False(stage.Frames(3).Game.NeedsDrawing);
    }
}
