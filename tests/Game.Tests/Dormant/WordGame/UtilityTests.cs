/*
 * Checks how a time is written into a label and how a border is scaled for the device.
 */
using Kestrane.Game.Dormant.Ui.Widgets;
using Kestrane.Game.Dormant.Ui.Writing;

namespace Kestrane.Game.Tests.Dormant.WordGame;

public class UtilityTests
{
    /// <summary>
    /// 3725 seconds are 1 hour, 2 minutes and 5 seconds; the hour is dropped, which leaves 02:05.
    /// </summary>
    [Theory]
    [InlineData(5, "Next in 00:05")]
    [InlineData(3725, "Next in 02:05")]
    public void Short_times_are_written_without_hours(int seconds, string text)
    {
        using var stage = Stage.Start();
        var label = new Node("Time").Add<Label>();
        label.SetTimeText("Next in ", seconds);
        Assert.Equal(text, label.Text);
    }

    [Fact]
    public void A_border_is_as_fine_as_the_device_asks()
    {
        using var stage = Stage.Start();
        var image = new Node("Frame").Add<Image>();
        image.Node.Add(new AdjustPPU(phone: 2, tablet: 4));
        stage.Frames();
        // The stage counts as a phone, so the scale is 1 / 2; a tablet's value would give 1 / 4.
        Assert.Equal(0.5f, image.BorderScale);
    }
}
