/*
 * Checks where layouts put their items and how a nested list takes on the height of its rows. Box
 * builds the nodes, the stage runs frames so that the layouts do their work, and Place turns the
 * result into text that is easy to compare.
 */
using System.Numerics;

namespace Kestrane.Engine.Tests;

public class LayoutTests
{
    [Fact]
    public void Layouts_place_their_items()
    {
        // Three items of 60 x 40 stand in a box of 400 x 300. Their places count from the upper left corner.
        (LayoutGroup Layout, string Places)[] cases =
        [
            (new StackLayout(), "10,20 60x40 | 70,20 60x40 | 130,20 60x40"),
            (new StackLayout { Spacing = 10, Align = Align.Middle }, "100,135 60x40 | 170,135 60x40 | 240,135 60x40"),
            (new StackLayout { Widths = Sizing.Preferred }, "10,20 60x40 | 70,20 60x40 | 130,20 260x40"),
            (new StackLayout { Widths = Sizing.Fill, Heights = Sizing.Fill }, "10,20 127x270 | 137,20 127x270 | 263,20 127x270"),
            (new StackLayout { Widths = Sizing.Preferred, Spacing = 125 }, "10,20 40x40 | 175,20 40x40 | 340,20 50x40"),
            (new StackLayout { IsVertical = true, Widths = Sizing.Fill }, "10,20 380x40 | 10,60 380x40 | 10,100 380x40"),
            (new GridLayout { CellSize = new(180, 50), Spacing = new(10) }, "10,20 180x50 | 200,20 180x50 | 10,80 180x50"),
            (new GridLayout { CellSize = new(180, 50), ByColumns = true }, "10,20 180x50 | 10,70 180x50 | 190,20 180x50"),
        ];
        // Inside the padding 380 x 270 remain. In the middle, three items and two gaps take 200,
        // so they start at 10 + 90 = 100. With gaps of 125 only 130 is left for 180, and each item
        // gives up a third of what it has above its minimum: 20, 20 and 10.
        using var stage = Stage.Start();
        foreach (var (layout, places) in cases)
        {
            var box = Box(null, new(400, 300));
            for (var i = 0; i < 4; i++)
                Box(box, new(60, 40));
            // Gets all the spare width under Sizing.Preferred: 380 - 120 = 260.
            box.Children[2].Add(new LayoutItem { MinWidth = 30, FlexibleWidth = 1 });
            box.Children[3].Add(new LayoutItem { IsIgnored = true });
            layout.Padding = new(10, 20, 10, 10);
            box.Add(layout);
            stage.Frames();
            Assert.Equal(places, string.Join(" | ", box.Children.Take(3).Select(Place)));
        }
    }

    [Fact]
    public void A_list_grows_with_its_rows_in_the_same_frame()
    {
        using var stage = Stage.Start();
        var list = List(Box(null, new(400, 300)));
        var rows = List(list);
        var sizes = new List<float>();
        list.Add(new Witness(sizes));
        stage.Frames(2);

        Box(rows, new(100, 50));
        Box(rows, new(100, 70));
        stage.Frames(2);
        rows.Children[0].Hide();
        stage.Frames(2);

        // One entry for each change: a height between two of these would mean that the inner and
        // outer list settled in different frames.
        Assert.Equal([0, 120, 70], sizes);

        static Node List(Node parent)
        {
            var list = Box(parent, new(100, 10));
            list.Add(new StackLayout { IsVertical = true });
            list.Add(new FitContent { Height = true });
            return list;
        }
    }

    static Node Box(Node? parent, Vector2 size) => new("Box", parent) { Size = size };

    static string Place(Node node)
    {
        var parent = node.Parent!;
        // Measured from the parent's lower left corner, so the next line turns y round to count
        // from the top.
        var corner = node.LocalPosition + node.Min - parent.Min;
        return $"{corner.X:0},{parent.Height - corner.Y - node.Height:0} {node.Width:0}x{node.Height:0}";
    }

    sealed class Witness(List<float> sizes) : Component
    {
        protected override void OnResized() => sizes.Add(Node.Height);
    }
}
