/*
 * Plays one particle burst on a canvas and judges it by the pixels drawn: it must spread, step
 * without allocating, let drawing rest while time stands still, and destroy itself when its last
 * particle is gone.
 */
using SkiaSharp;

namespace Kestrane.Engine.Tests.Motion;

public class ParticleTests
{
    [Fact]
    public void An_effect_plays_and_removes_itself()
    {
        using var stage = Stage.Start();
        var canvas = new Node("Canvas").Add<Canvas>();
        var effect = new ParticleEffect { Burst = 40, Rate = 20, Seconds = 0.5, Life = (0.5f, 1), Tumble = (90, 360) };

        var particles = effect.PlayAt(canvas.Node, canvas.Node.WorldPosition);
        var atStart = Spread();
        stage.Seconds(0.5);
        Assert.InRange(atStart, 5, 20);
        Assert.InRange(Spread(), 100, 250);
        Assert.Equal(0, Allocations.Of(() => stage.Game.Step(1 / 600.0)));

        Time.Scale = 0;
        stage.Draw().Dispose();
        Assert.False(stage.Frames().Game.NeedsDrawing);
        Time.Scale = 1;

        // Emission lasts 0.5 seconds and a life at most 1, so everything is over by 1.5; about 1.6
        // have passed after this.
        stage.Seconds(1.1);
        Assert.Equal((true, true, 0), (particles.IsOver, particles.IsDestroyed, Spread()));
        Assert.False(stage.Frames().Game.NeedsDrawing);

        // The width in pixels of the strip that has anything drawn in it.
        int Spread()
        {
            using var picture = stage.Draw();
            int[] columns = [.. Enumerable.Range(0, picture.Width).Where(x =>
                Enumerable.Range(0, picture.Height).Any(y => picture.GetPixel(x, y) != SKColors.Black))];
            // An empty picture and a single drawn column both give 0.
            return columns.Length == 0 ? 0 : columns[^1] - columns[0];
        }
    }
}
