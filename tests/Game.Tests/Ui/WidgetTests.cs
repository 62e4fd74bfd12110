/*
 * Runs the logo intro on three bare nodes: at 0.65 seconds the third has grown past its size to
 * about 1.3, and a tenth of a second later they are all at 1.
 */
using Kestrane.Game.Ui.Movers;

namespace Kestrane.Game.Tests.Ui;

public class WidgetTests
{
    [Fact]
    public void The_logo_has_settled_after_three_quarters_of_a_second()
    {
        using var stage = Stage.Start();
        Node[] parts = [new(), new(), new()];
        new Node().Add(new LogoIntroAnimator(parts[0], parts[1], parts[2]));

        stage.Seconds(0.65);
        Assert.Equal(1.3f, parts[2].Scale.X, 0.02f);
        stage.Seconds(0.1);
        Assert.All(parts, part => Assert.Equal(1, part.Scale.X, 0.001f));
    }
}
