/*
 * Tests the movements that bring elements in and out, for one element and for a group. The stage's
 * clock is advanced in small steps, and position, scale and opacity are compared at the start,
 * midway and at the end. The times in the checks rest on a movement of 0.3 seconds, to which
 * delays and longer fades are added.
 */
using System.Numerics;
using Kestrane.Game.Dormant.Ui.Motion;

namespace Kestrane.Game.Tests.Dormant.Ui;

public class EntranceTests
{
    /// <summary>
    /// The numbers are the distance from the resting place and the scale that an element has while
    /// it is away.
    /// </summary>
    [Theory]
    [InlineData(AnimType.Up, 0, -300, 1)]
    [InlineData(AnimType.Down, 0, 300, 1)]
    [InlineData(AnimType.Side_L, -300, 0, 1)]
    [InlineData(AnimType.Side_R, 300, 0, 1)]
    [InlineData(AnimType.Scale, 0, 0, 0.25f)]
    [InlineData(AnimType.Fade, 0, 0, 1)]
    [InlineData(AnimType.CustomScale, 0, 0, 0.25f)]
    public void An_element_comes_in_and_goes_back_the_same_way(AnimType kind, float right, float up, float scale)
    {
        using var stage = Stage.Start();
        var rest = new Vector2(20, 30);
        var part = Scenes.Active.Root.Canvas("Canvas").Part("Part", Middle(rest.X, rest.Y), (200, 100));
        part.Add<FadeGroup>();
        var tween = part.Add(new UITween { AnimType = kind, UseCanvasGroup = true });
        // No frame has run yet, so adding the tween must itself put the element in its starting
        // place, or it would flash at rest.
        AssertAway();

        stage.Seconds(0.15);
        Assert.InRange(part.Get<FadeGroup>()!.Alpha, 0.5f, 0.9f);

        // One that starts again begins at the same place.
        tween.StartTween();
        AssertAway();
        stage.Seconds(0.3);
        AssertAt(rest, 1, 1);

        tween.UndoTween();
        stage.Seconds(0.15);
        // A second call halfway must not begin again: the element has to be away 0.3 seconds after
        // the first.
        tween.UndoTween();
        Assert.InRange(part.Get<FadeGroup>()!.Alpha, 0.1f, 0.9f);
        stage.Seconds(0.15);
        AssertAway();

        // Away means moved by the case's offset, at its scale and fully transparent.
        void AssertAway() => AssertAt(rest + new Vector2(right, up), scale, 0);

        void AssertAt(Vector2 place, float size, float alpha) =>
            Assert.Equal((place, new Vector2(size), alpha), (part.Position, part.Scale, part.Get<FadeGroup>()!.Alpha));
    }

    [Fact]
    public void An_element_that_waits_is_out_of_sight_and_its_picture_fades_alone()
    {
        using var stage = Stage.Start();
        var part = Scenes.Active.Root.Canvas("Canvas").Plate(Plates.Card, Middle(), (200, 100));
        var tween = part.Node.Add(new UITween { DelayAnim = true, DelayTime = 0.5f, ExtendFadeTime = 0.2f });
        // 0.5 of delay, 0.3 of movement and 0.2 of longer fading make 1 second.
        Assert.Equal(1, tween.GetTweenDuration(), 0.001f);

        stage.Seconds(0.45);
        Assert.Equal(0, part.Color.Alpha);
        // At 0.8 seconds the movement is complete, while the fade still has 0.2 to go.
        stage.Seconds(0.35);
        Assert.Equal(0, part.Node.Position.Y, 0.001f);
        Assert.InRange(part.Color.Alpha, 1, 254);
        stage.Seconds(0.2);
        Assert.Equal(255, part.Color.Alpha);

        // One that leaves while it waits does not come later.
        tween.StartTween();
        tween.UndoTween();
        stage.Seconds(1);
        Assert.Equal((-300f, 0), (part.Node.Position.Y, (int)part.Color.Alpha));
    }

    [Fact]
    public void A_group_tells_when_its_last_element_has_come_or_gone()
    {
        var told = new List<string>();
        using var stage = Stage.Start();
        var group = Scenes.Active.Root.Canvas("Canvas").Add<TweenContainer>();
        group.Node.Part("Part", Middle()).Add(new UITween { PlayOnEnable = false });
        // This one is done after 0.2 + 0.3 = 0.5 seconds, which makes it the last of the group to
        // arrive.
        var late = group.Node.Part("Late", Middle())
            .Add(new UITween { DelayAnim = true, DelayTime = 0.2f, PlayOnEnable = false });

        group.PlayTweens(() => told.Add("first"));
        // Starting again cuts the first run short. Its callback is still told, and the second has
        // to wait for the late element, so at 0.45 seconds "first" stands alone.
        group.PlayTweens(() => told.Add("second"));
        stage.Seconds(0.45);
        Assert.Equal(["first"], told);
        stage.Seconds(0.1);

        // Also a run that is cut short gives the elements their delay back.
        group.UndoTweens(() => told.Add("going"));
        // The group switches the element's delay off for the way out, and it must be on again when
        // the run has ended.
        Assert.False(late.DelayAnim);
        group.UndoTweens(() => told.Add("gone"));
        stage.Seconds(0.55);
        Assert.Equal("first, second, going, gone", string.Join(", ", told));
        Assert.True(late.DelayAnim);
    }
}
