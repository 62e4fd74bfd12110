/*
 * Checks how a Label wraps, shrinks or cuts its text to fit the box of its node.
 */
using Kestrane.Engine.Testing;

namespace Kestrane.Engine.Tests;

public class LabelTests
{
    // Boxes are measured in the text's own size, so that the table holds for any font.
    [Theory]
    [InlineData("Play", 1.1, 1.1, 100, 1, TextFit.Full)]
    [InlineData("Play", 0.8, 1.1, 80, 1, TextFit.Shrunk)]
    [InlineData("Play", 0.3, 0.7, 50, 1, TextFit.Cut)]
    [InlineData("Play", 1.1, 0.7, 70, 1, TextFit.Shrunk)]
    [InlineData("Find a word", 0.7, 2.5, 100, 2, TextFit.Full)]
    [InlineData("Find a word", 0.7, 1.2, 70, 1, TextFit.Shrunk)]
    [InlineData("Find a word", 0.3, 0.8, 50, 1, TextFit.Cut)]
    [InlineData("Find\na word\n", 1.1, 4, 100, 3, TextFit.Full)]
    public void A_text_fits_its_box(string text, double width, double height, float size, int lines, TextFit fit)
    {
        using var stage = Stage.Start();
        var label = new Node().Add(new Label { Text = text, FontSize = 100, MinSize = 50 });
        // At 0.8 of the preferred width Play shrinks from 100 to 80. At 0.3 it would need 30, but
        // MinSize stops it at 50 and it is cut.
        label.Node.Size = new((float)width * label.PreferredWidth, (float)height * 100);

        // The line break at the end of the last text counts as a line, which makes three.
        Assert.Equal((lines, fit), (label.LineCount, label.Fit));
        Assert.InRange(label.ShownSize, size - 2, size);
    }
}
