/*
 * Tries the parts that screens are built from, such as buttons, sliders and counters, by pressing,
 * moving and releasing pointers on a stage. Screens are built in code, the stage's clock is moved
 * on by hand, and the outcome is read from scales, positions, colours and click counts. Points
 * come from the stage in its pixels, while sizes are given in canvas units.
 */
using System.Numerics;
using SkiaSharp;

namespace Kestrane.Game.Tests.Ui;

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
        // No time passes between the press and this check, so the face must jump down by the lip's
        // height and not glide there.
        Assert.Equal(rest - PushButton.LipHeight, button.Face.Node.Position.Y);
        Assert.Equal(0, clicks);

        stage.Release(stage.PointOf("Play")).Seconds(0.5);
        Assert.Equal(rest, button.Face.Node.Position.Y);
        Assert.Equal(1, clicks);

        // A disabled button swallows the tap, and the count stays at 1.
        button.Interactable = false;
        stage.Tap("Play");
        Assert.Equal(1, clicks);
    }

    /// <summary>
    /// The shrink goes from a fifth at 30 by 30 to a twentieth at 200 by 80.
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
            // The node takes the touch while only the look inside it is scaled, so the area that
            // can be touched keeps its size.
            Buttons.Pressable(node, look, () => { });
        });

        stage.Press(stage.PointOf("Button")).Seconds(0.1);
        Assert.Equal(scale, look.Scale.X, 0.0001f);
        stage.Release(stage.PointOf("Button")).Seconds(0.1);
        Assert.Equal(1, look.Scale.X);
    }

    [Fact]
    public void What_lies_under_the_mouse_rises_and_goes_back_when_it_is_covered_or_disabled()
    {
        using var stage = Stage.Start();
        var canvas = Scenes.Active.Root.Canvas("Canvas");
        var button = canvas.Button(Skin.Gold, "Play", Middle(), () => { }, width: 200);
        var (place, beside) = (stage.PointOf("Play"), new Vector2(10, 10));

        // The default pointer acts as a finger, which does not raise a button, whether it slides
        // onto it or lets go there. Pointer -1 is the mouse.
        AssertScale(1, () => stage.Press(beside).Move(place));
        AssertScale(1, () => stage.Release(place));
        // A mouse that arrives with its button held down raises nothing until it lets go.
        AssertScale(1, () => stage.Press(beside, pointer: -1).Move(place, pointer: -1));
        AssertScale(1.07f, () => stage.Release(place, pointer: -1));
        AssertScale(0.95f, () => stage.Press(place, pointer: -1));
        AssertScale(1.07f, () => stage.Release(place, pointer: -1));
        // From here on the mouse rests. The button must notice by itself that it was disabled,
        // enabled, covered or uncovered.
        AssertScale(1, () => button.Interactable = false);
        AssertScale(1.07f, () => button.Interactable = true);
        var window = canvas.Dim();
        AssertScale(1, () => { });
        AssertScale(1.07f, window.Node.Destroy);

        // Acts, then waits 0.2 seconds for the scale to settle before it compares.
        void AssertScale(float scale, Action act)
        {
            act();
            stage.Seconds(0.2);
            Assert.Equal(scale, button.RT.Scale.X, 0.0001f);
        }
    }

    /// <summary>
    /// What counts is the length of the way, not the distance from the start: 25 there and 25 back
    /// makes 50 and clicks, while 26 and 25 makes 51 and does not, though it ends one unit from
    /// where it began.
    /// </summary>
    [Theory]
    [InlineData(50, 0, 1)]
    [InlineData(51, 0, 0)]
    [InlineData(25, 25, 1)]
    [InlineData(26, 25, 0)]
    public void A_short_drag_still_clicks_in_a_list_too(float there, float back, int expected)
    {
        var clicks = 0;
        PushButton button = null!;
        using var stage = Stage.Start(() =>
        {
            var list = Scenes.Active.Root.Canvas("Canvas").List(Middle(), (900, 900));
            button = list.Content.Button(Skin.Gold, "Play", Middle(), () => clicks++);
        });
        var start = stage.PointOf("Play");
        var turn = start + new Vector2(there / 2, 0); // the stage has a pixel for two units
        var end = turn - new Vector2(back / 2, 0);

        stage.Press(start).Move(turn).Move(end);
        // A drag that is too long lets the button go at once, before the finger is lifted.
        Assert.Equal(expected == 1 ? ControlState.Pressed : ControlState.Normal, button.State);
        stage.Release(end);
        Assert.Equal(expected, clicks);
    }

    [Fact]
    public void A_button_that_appears_under_the_finger_takes_no_click_at_first()
    {
        var clicks = 0;
        using var stage = Stage.Start();
        var button = Bare(new() { ClickDelay = 0.5 });
        button.OnClick.AddFixed(() => clicks++);

        // A press that comes too early still shrinks the button; only its click is withheld.
        stage.Press(stage.PointOf("Bare")).Seconds(0.1);
        Assert.Equal(0.95f, button.Node.Scale.X, 0.0001f);
        stage.Release(stage.PointOf("Bare"));

        // Its time goes on while it is out of sight.
        button.Node.Hide();
        // Hiding sets the scale back at once, with no frame in between, so the button does not
        // reappear shrunken.
        Assert.Equal(1, button.Node.Scale.X);
        // 0.1 seconds in sight and 0.4 out of it add up to the delay of 0.5, so the next tap
        // counts.
        stage.Seconds(0.4);
        button.Node.Show();
        Assert.Equal(0, clicks);
        stage.Tap("Bare");
        Assert.Equal(1, clicks);
    }

    /// <summary>
    /// Listeners added with Add get their clicks but leave the button stiff, unlike those added
    /// with AddFixed. SetAlwaysReceiveEvents makes it give way without a fixed listener.
    /// </summary>
    [Fact]
    public void A_button_that_is_only_listened_to_does_not_give_way()
    {
        var clicks = 0;
        using var stage = Stage.Start();
        var button = Bare(new());
        button.OnClick.Add(() => clicks++);
        Press(1);
        stage.Seconds(0.5);
        button.SetAlwaysReceiveEvents(true);
        Press(0.95f);
        Assert.Equal(2, clicks);

        void Press(float scale)
        {
            stage.Press(stage.PointOf("Bare")).Seconds(0.1);
            Assert.Equal(scale, button.Node.Scale.X, 0.0001f);
            stage.Release(stage.PointOf("Bare"));
        }
    }

    [Fact]
    public void All_pictures_of_a_button_take_on_its_colours()
    {
        using var stage = Stage.Start();
        var node = Scenes.Active.Root.Canvas("Canvas").Plate(Plates.Pill, Middle(), (300, 100)).Node;
        var sign = node.Sign(Sign.Plus, Middle(), 60);
        // With IsMultiImageButton the colours reach the sign on the plate as well as the plate's
        // own image. The third colour is for pressed, the fourth for disabled.
        var button = node.Add(new QVButton
        {
            IsMultiImageButton = true,
            Colors = new(SKColors.White, SKColors.White, SKColors.Gray, SKColors.Black),
        });

        stage.Press(stage.PointOf("Plate")).Seconds(0.1);
        Assert.Equal(SKColors.Gray, sign.Color);
        button.Interactable = false;
        stage.Seconds(0.1);
        Assert.Equal([SKColors.Black, SKColors.Black], [sign.Color, node.Get<Image>()!.Color]);
    }

    [Fact]
    public void A_slider_follows_from_the_first_pixel_on()
    {
        using var stage = Stage.Start();
        var slider = Scenes.Active.Root.Canvas("Canvas").Slider("Loudness", Middle(), 400, 0, _ => { });
        var middle = stage.PointOf("Loudness");

        stage.Press(middle).Move(middle + new Vector2(2, 0));
        // Two pixels are four units, a hundredth of the 400 units of width, so the value goes from
        // 0.5 to 0.51 without a threshold to overcome.
        Assert.Equal(0.51f, slider.Value, 0.0001f);
    }

    [Fact]
    public void A_part_that_hovers_stays_on_whole_pixels_with_all_that_is_on_it()
    {
        using var stage = Stage.Start(width: 500);
        var part = Scenes.Active.Root.Canvas("Canvas").Part("Part", Middle());
        var rest = stage.PointOf(part).Y;
        part.Hover();

        for (var frame = 0; frame < 60; frame++)
        {
            var height = stage.Frames().PointOf(part).Y - rest;
            // The distance from the resting place must be a whole number of pixels in all 60
            // frames.
            Assert.Equal(MathF.Round(height), height, 0.001f);
        }
        // Without this check a part that does not move at all would pass.
        Assert.NotEqual(rest, stage.PointOf(part).Y);
    }

    [Fact]
    public void A_counter_counts_up_to_what_was_won()
    {
        Counter coins = null!;
        using var stage = Stage.Start(() =>
            coins = Scenes.Active.Root.Canvas("Canvas").Counter("Icons/Coin", Middle(), 900, onPlus: () => { }));

        coins.Node.ScaleTo(2, 0.1); // As when the mouse has just left it.
        coins.CountTo(1200);
        stage.Seconds(0.2);
        // Counting must not cut off a scaling that is already under way, so the node still reaches
        // 2.
        Assert.Equal(2, coins.Node.Scale.X);
        // Both ends are left out of the range, which proves that the count is still on its way.
        Assert.InRange(int.Parse(coins.Label.Text.Replace(",", "")), 901, 1199);

        stage.Seconds(0.6);
        Assert.Equal("1,200", coins.Label.Text);
        // A very long number and a badge of three digits must still find room.
        coins.Set(99_999_999);
        coins.Node.Badge(300);
        Assert.Empty(TextReport.Tight());
    }

    /// <summary>
    /// Puts the button on a node with only a Touchable, so that it can be touched without having a
    /// picture.
    /// </summary>
    static QVButton Bare(QVButton button)
    {
        var node = Scenes.Active.Root.Canvas("Canvas").Part("Bare", Middle(), (300, 100));
        node.Add<Touchable>();
        return node.Add(button);
    }
}
