/*
 * Tests the coach mark in two parts: the arithmetic that places arrow and text beside a target,
 * and the overlay that lifts a button above its backdrop. The overlay changes the canvases of the
 * nodes it shows, so the test compares them after hiding.
 */
using System.Numerics;
using Kestrane.Game.Dormant.Ui.CoachMarks;

namespace Kestrane.Game.Tests.Dormant.Ui;

public class CoachMarkTests
{
    [Theory]
    [InlineData(0, -700, false, 0, -521.6f, 0, -287.2f)]
    [InlineData(0, 700, true, 0, 521.6f, 0, 287.2f)]
    [InlineData(-520, 0, true, -430, -178.4f, -160, -412.8f)]
    public void Arrow_and_text_stand_where_there_is_room(float x, float y, bool up, float arrowX, float arrowY, float textX,
        float textY)
    {
        // The targets at -700 and 700 give mirrored places. For the one at -520 the arrow stands
        // at -430, which is -540 + 220 / 2, so it stays inside the width of 1080.
        var place = CoachMarkPlacement.Beside(new(x, y), new(100), new(1080, 1920), new(220, 266));

        Assert.Equal(up, place.PointsUp);
        Assert.True(Vector2.Distance(place.Arrow, new(arrowX, arrowY))
            + Vector2.Distance(place.Text, new(textX, textY)) < 0.1f, $"{place}");
    }

    [Fact]
    public void A_lifted_button_can_be_pressed_and_is_put_back_as_it_was()
    {
        using var stage = Stage.Start();
        var (screen, taps) = (Scenes.Active.Root.Canvas("Screen"), new List<string>());
        var button = screen.Button(Skin.Gold, "Low", Bottom(60), () => taps.Add("low")).Node;
        var other = screen.Button(Skin.Gold, "High", Top(60), () => taps.Add("high")).Node;
        // One node has a canvas of its own and the other has none, so both ways of putting things
        // back are covered.
        var layer = other.Add(new Canvas { SortingOrder = 5 });
        var mark = TutorialOverlayPopup.CreateOrFind();

        // The context node is shown but not interactive, so a tap on "High" counts as one beside
        // the button.
        mark.ShowInline(button, "Tap!", other, contextTargetInteractive: false);
        mark.SetBackdropTapToDismiss(() => taps.Add("beside"));
        stage.Frames().Tap("Low").Tap("High");
        Assert.Equal(["low", "beside"], taps);

        mark.Hide();
        Assert.Equal((null, 5, false), (button.Get<Canvas>(), layer.SortingOrder, layer.OverridesSorting));
        Assert.Same(mark, TutorialOverlayPopup.CreateOrFind());
    }
}
