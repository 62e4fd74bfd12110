/*
 * Runs an AutoAnimateSequence over four parts of a panel and touches an empty corner, then the
 * close button, to check how the entrance is cut short, how the panel leaves and that it starts
 * afresh when shown again.
 */
using System.Numerics;

namespace Kestrane.Game.Tests.Ui;

public class EntranceTests
{
    [Fact]
    public void The_second_touch_reveals_everything_at_once_and_a_button_lets_the_panel_go()
    {
        using var stage = Stage.Start();
        var panel = Scenes.Active.Root.Canvas("Canvas").Part("Panel", Fill());
        var parts = Enumerable.Range(0, 4).Select(i => panel.Part($"Part {i}", Middle())).ToArray();
        var button = panel.Button(Skin.Green, "Claim", Bottom(100), () => { });
        panel.Add(new AutoAnimateSequence { AnimatedObjects = parts, CloseButton = button });

        stage.Seconds(0.35).Tap(new Vector2(5, 5));
        // The first touch hurries nothing: part 0 is in, part 3 has yet to come.
        Assert.Equal([1, 0], [parts[0].Scale.X, parts[3].Scale.X]);
        stage.Tap(new Vector2(5, 5));
        Assert.All(parts, part => Assert.Equal((1, 1), (part.Scale.X, part.Get<FadeGroup>()!.Alpha)));

        stage.Tap("Claim").Seconds(0.3);
        Assert.False(panel.IsActive);
        panel.Show();
        // The panel itself is opaque again, while its parts wait at scale 0 for a new entrance.
        Assert.Equal((1, 0), (panel.Get<FadeGroup>()!.Alpha, parts[0].Scale.X));
    }
}
