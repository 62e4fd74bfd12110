/*
 * Moves the keyboard focus through real windows and looks for the ring in the drawn picture, since
 * only pixels tell whether something covers it. A second case compares the ring's bounds with
 * those of a tag on a button.
 */
using Kestrane.Game.App;
using Kestrane.Game.App.Gallery;

namespace Kestrane.Game.Tests.Ui;

public class FocusRingTests
{
    [Fact]
    public void Keys_open_and_leave_a_window_with_a_ring_that_only_a_curtain_covers()
    {
        using var stage = Stage.Start(() => GameStart.Open(GalleryScene.Name));
        Find.First<GalleryScene>()!.Show("Windows");

        stage.Press(Key.Down).Seconds(0.5);
        Assert.True(IsRinged("Open a window"));
        stage.Press(Key.Enter).Seconds(0.5);
        Assert.True(IsRinged("Break it"));
        // Leaving the window by its upper control must bring the ring back to the button that
        // opened it.
        stage.Press(Key.Up).Press(Key.Enter).Seconds(0.5);
        Assert.True(IsRinged("Open a window"));

        // A move of the mouse takes the ring away until a key is pressed again.
        stage.Move(new(9, 9));
        Assert.False(IsRinged("Open a window"));

        stage.Press(Key.Down).Seconds(0.5);
        Assert.True(IsRinged("Open a window"));
        Fader.Load(GalleryScene.Name);
        // Caught in the middle of the scene change, when the curtain is drawn over the ring.
        stage.Seconds(0.35);
        Assert.False(IsRinged("Open a window"));

        bool IsRinged(string name)
        {
            // On the ring's line, 12 units to the left of the element.
            var node = stage.Element(name).GetAbove<Button>()!.Node;
            var point = node.ToScreen(node.Middle - new System.Numerics.Vector2(node.Width / 2 + 12, 0));
            using var picture = stage.Draw();
            // Stage points count from the bottom and picture rows from the top, so the height is
            // turned round.
            var color = picture.GetPixel((int)point.X, picture.Height - (int)point.Y);
            return Math.Abs(color.Red - Skin.Gold.Top.Red) + Math.Abs(color.Green - Skin.Gold.Top.Green) < 30;
        }
    }

    [Fact]
    public void The_ring_also_holds_a_tag_that_hangs_over_the_edge()
    {
        using var stage = Stage.Start(() =>
        {
            FocusRing.Start();
            Scenes.Active.Root.Canvas("Screen").Button(Skin.Gold, "", Middle(), () => { }).Node.Text("240", Bottom(-40), 38);
        });
        stage.Press(Key.Down).Seconds(0.5);
        var (tag, ring) = (stage.Element("240"), Find.First<FocusRing>()!.Node);
        // Y grows upwards, so a smaller value means that the ring's lower edge lies below the
        // tag's.
        Assert.True(ring.ToScreen(ring.Min).Y < tag.ToScreen(tag.Min).Y);
    }
}
