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
        Assert.Equal(rest - PushButton.LipHeight, button.Face.Node.Position.Y);
        Assert.Equal(0, clicks);

        stage.Release(stage.PointOf("Play")).Seconds(0.5);
        Assert.Equal(rest, button.Face.Node.Position.Y);
        Assert.Equal(1, clicks);

        button.Interactable = false;
        stage.Tap("Play");
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_counter_counts_up_to_what_was_won()
    {
        Counter coins = null!;
        using var stage = Stage.Start(() =>
            coins = Scenes.Active.Root.Canvas("Canvas").Counter("Icons/Coin", Middle(), 900));

        coins.CountTo(1200);
        stage.Seconds(0.2);
        Assert.InRange(int.Parse(coins.Label.Text.Replace(",", "")), 901, 1199);

        stage.Seconds(0.6);
        Assert.Equal("1,200", coins.Label.Text);
    }
}
