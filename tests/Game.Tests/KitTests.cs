/*
 * Exercises the touch controls and the counter of the interface kit on small canvases built for
 * each test. Touches go in through the stage as press, move and release, and the tests look at the
 * position, scale or state of the control as well as at the number of clicks. Simulated time
 * between the steps lets animations run.
 */
using System.Numerics;
using Kestrane.Engine.Testing;

namespace Kestrane.Game.Tests;

public class KitTests
{
    [Fact]
    public void A_button_sinks_in_the_frame_of_its_touch_and_acts_when_let_go()
    {
        var clicks = 0;
        PushButton button = null!;
        using var stage = Stage.Start(() =>
            button = Scenes.Active.Root.Canvas("Canvas").Button(Skin.Gold, "Play", Middle(), () => clicks++));
        var rest = button.Face.Node.Position.Y;

        stage.Press(stage.PointOf("Play"));
        // No time is added after the press: the face has to be down by the full lip height at
        // once.
        Assert.Equal(rest - PushButton.LipHeight, button.Face.Node.Position.Y);
        Assert.Equal(0, clicks);

        stage.Release(stage.PointOf("Play")).Seconds(0.5);
        Assert.Equal(rest, button.Face.Node.Position.Y);
        Assert.Equal(1, clicks);

        button.Interactable = false;
        stage.Tap("Play");
        Assert.Equal(1, clicks);
    }

    /// <summary>
    /// Expected scale by size: a button 30 wide shrinks to 24, one 200 wide to 190.
    /// </summary>
    [Theory]
    [InlineData(30, 30, 0.8f)]
    [InlineData(100, 40, 0.875f)]
    [InlineData(200, 80, 0.95f)]
    public void A_small_button_shrinks_more_than_a_large_one(float width, float height, float scale)
    {
        Node look = null!;
        using var stage = Stage.Start(() =>
        {
            var node = Scenes.Active.Root.Canvas("Canvas").Part("Button", Middle(), (width, height));
            look = node.Part("Look", Fill());
            Buttons.Pressable(node, look, () => { });
        });

        stage.Press(stage.PointOf("Button")).Seconds(0.1);
        Assert.Equal(scale, look.Scale.X, 0.0001f);
        stage.Release(stage.PointOf("Button")).Seconds(0.1);
        Assert.Equal(1, look.Scale.X);
    }

    /// <summary>
    /// The limit is 50 units, and 50 itself still clicks. Half of it is moved on screen, as a pixel
    /// covers two units: 25 pixels for 50.
    /// </summary>
    [Theory]
    [InlineData(50, 1)]
    [InlineData(51, 0)]
    public void A_finger_that_wanders_too_far_does_not_click(float distance, int expected)
    {
        var clicks = 0;
        PushButton button = null!;
        using var stage = Stage.Start(() =>
            button = Scenes.Active.Root.Canvas("Canvas").Button(Skin.Gold, "Play", Middle(), () => clicks++));
        var start = stage.PointOf("Play");
        var end = start + new Vector2(distance / 2, 0); // the stage has a pixel for two units

        stage.Press(start).Move(end);
        // Beyond the limit the button gives up its pressed state during the move, before the
        // finger is lifted.
        Assert.Equal(expected == 1, button.Button.State == ControlState.Pressed);
        stage.Release(end);
        Assert.Equal(expected, clicks);
    }

    [Fact]
    public void A_counter_counts_up_to_what_was_won()
    {
        Counter coins = null!;
        using var stage = Stage.Start(() =>
            coins = Scenes.Active.Root.Canvas("Canvas").Counter("Icons/Coin", Middle(), 900));

        coins.CountTo(1200);
        stage.Seconds(0.2);
        // Part of the way through, the label must show a number strictly between the old and new
        // amounts. Its thousands separator has to go before parsing.
        Assert.InRange(int.Parse(coins.Label.Text.Replace(",", "")), 901, 1199);

        stage.Seconds(0.6);
        Assert.Equal("1,200", coins.Label.Text);
    }
}
