/*
 * Checks for each canvas mode that a tap reaches the button whose colour is drawn at that point.
 * Two images share one place under two nested canvases, and only the sorting order decides which
 * is in front. The local Top taps and draws at the same point, and the buttons report to it
 * through the shared variable touched.
 */
using SkiaSharp;

namespace Kestrane.Engine.Tests;

public class CanvasTests
{
    [Theory]
    [InlineData(CanvasMode.Overlay)]
    [InlineData(CanvasMode.Camera)]
    [InlineData(CanvasMode.World)]
    public void What_is_drawn_on_top_is_touched(CanvasMode mode)
    {
        var touched = "";
        using var stage = Stage.Start();
        var canvas = new Node("Canvas") { Position = new(7, 1), Scale = new(0.01f) };
        canvas.Add(new Canvas { Mode = mode });
        var lifted = new Node("Lifted", canvas);
        lifted.Add(new Canvas { OverridesSorting = true, SortingOrder = 2 });
        Add("Red", lifted, SKColors.Red);
        var grouped = new Node("Grouped", canvas);
        grouped.Add<Canvas>();
        Add("Green", grouped, SKColors.Lime);
        Camera.Position = new(6, 2);
        Camera.HalfHeight = 8;
        stage.Resize(700, 900);

        Assert.Equal("Red", Top());
        // Below 0, Lifted falls behind Grouped, whose canvas sets no order of its own.
        lifted.Get<Canvas>()!.SortingOrder = -1;
        Assert.Equal("Green", Top());

        string Top()
        {
            touched = "";
            var point = stage.PointOf("Green");
            stage.Tap(point);
            using var picture = stage.Draw();
            // Touch points count y from the bottom, bitmap rows from the top.
            var color = picture.GetPixel((int)point.X, picture.Height - (int)point.Y);
            Assert.Equal(touched == "Red" ? SKColors.Red : SKColors.Lime, color);
            return touched;
        }

        void Add(string name, Node parent, SKColor color)
        {
            var node = new Node(name, parent) { Position = new(-200, 300) };
            node.Add(new Image { Color = color });
            node.Add<Button>().OnClick.Add(() => touched = name);
        }
    }
}
