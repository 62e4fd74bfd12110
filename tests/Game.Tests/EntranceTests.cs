/*
 * Checks how elements enter and leave the screen, alone, as a group and in a sequence that touches
 * can cut short. The tests move time forward in small steps and read position, scale and alpha
 * between them, so their waits depend on the lengths of the tweens.
 */
using System.Numerics;
using Kestrane.Engine.Testing;

namespace Kestrane.Game.Tests;

public class EntranceTests
{
    [Theory]
    [InlineData(AnimType.Up, 0, -300, 1)]
    [InlineData(AnimType.Down, 0, 300, 1)]
    [InlineData(AnimType.SideL, -300, 0, 1)]
    [InlineData(AnimType.SideR, 300, 0, 1)]
    [InlineData(AnimType.Scale, 0, 0, 0.25f)]
    [InlineData(AnimType.Fade, 0, 0, 1)]
    public void An_element_comes_in_and_goes_back_the_same_way(AnimType kind, float right, float up, float scale)
    {
        using var stage = Stage.Start();
        var rest = new Vector2(20, 30);
        var part = Scenes.Active.Root.Canvas("Canvas").Part("Part", Middle(rest.X, rest.Y), (200, 100));
        // The tween starts as soon as it is added, so the part must be away before any time has
        // passed.
        var tween = part.Add(new UITween { AnimType = kind });
        AssertAway();

        // Halfway through the entrance the alpha must be between its ends, which shows that the
        // restart below interrupts a running tween.
        stage.Seconds(0.15);
        Assert.InRange(part.Get<FadeGroup>()!.Alpha, 0.5f, 0.9f);

        // One that starts again begins at the same place.
        tween.StartTween();
        AssertAway();
        stage.Seconds(0.3);
        AssertAt(rest, 1, 1);

        tween.UndoTween();
        stage.Seconds(0.3);
        AssertAway();
        // Undoing a part that is already away must not move it a second time.
        tween.UndoTween();
        stage.Seconds(0.1);
        AssertAway();

        // The offset is added to the resting place: with Up, (20, 30) becomes (20, -270). The
        // alpha is 0 for every kind.
        void AssertAway() => AssertAt(rest + new Vector2(right, up), scale, 0);

        void AssertAt(Vector2 place, float size, float alpha) =>
            Assert.Equal((place, new Vector2(size), alpha), (part.Position, part.Scale, part.Get<FadeGroup>()!.Alpha));
    }

    [Fact]
    public void A_group_tells_when_its_last_element_has_come_or_gone()
    {
        var told = new List<string>();
        using var stage = Stage.Start();
        var group = Scenes.Active.Root.Canvas("Canvas").Add<TweenContainer>();
        // PlayOnEnable is off so that the group starts both parts; the delay of 0.2 makes the
        // second one finish last.
        foreach (var delay in (double[])[0, 0.2])
            group.Node.Part("Part", Middle()).Add(new UITween { Delay = delay, PlayOnEnable = false });

        group.PlayTweens(() => told.Add("first"));
        // A second call while the first is under way must not swallow either callback: "first" is
        // told by 0.45 seconds and "second" by 0.55.
        group.PlayTweens(() => told.Add("second"));
        stage.Seconds(0.45);
        Assert.Equal(["first"], told);
        stage.Seconds(0.1);
        group.UndoTweens(() => told.Add("gone"));
        stage.Seconds(0.55);
        Assert.Equal(["first", "second", "gone"], told);
    }

    [Fact]
    public void The_second_touch_reveals_everything_at_once()
    {
        using var stage = Stage.Start();
        var canvas = Scenes.Active.Root.Canvas("Canvas");
        var parts = Enumerable.Range(0, 4).Select(i => canvas.Part($"Part {i}", Middle())).ToArray();
        canvas.Add(new AutoAnimateSequence(parts));

        stage.Seconds(0.35).Tap(new Vector2(5, 5));
        // The first touch does not end the sequence: part 0 has arrived and part 3 has yet to
        // begin.
        Assert.Equal([1, 0], [parts[0].Scale.X, parts[3].Scale.X]);
        stage.Tap(new Vector2(5, 5));
        Assert.All(parts, part => Assert.Equal((1, 1), (part.Scale.X, part.Get<FadeGroup>()!.Alpha)));
    }
}
