/*
 * Taps a sound switch on a stage and records what its toggle reports through OnToggledOn and
 * OnToggledOff.
 */
using Kestrane.Game.Dormant.Ui.Controls;

namespace Kestrane.Game.Tests.Dormant.Ui;

public class KitTests
{
    [Fact]
    public void A_toggle_tells_on_from_off_while_it_is_enabled()
    {
        var told = new List<string>();
        using var stage = Stage.Start();
        var toggle = Scenes.Active.Root.Canvas("Canvas").Switch("Sounds", Middle(), isOn: false, _ => { }).Node.Add<QVToggle>();
        toggle.OnToggledOn.Add(() => told.Add("on"));
        toggle.OnToggledOff.Add(() => told.Add("off"));

        var place = stage.PointOf("Sounds");
        // The switch starts off, so the reports alternate from "on"; the tap after ToggleEnabled
        // is cleared must add nothing.
        stage.Press(place).Release(place).Press(place).Release(place).Tap("Sounds").Seconds(1).Swipe(place, new(30, 0), 0.2);
        toggle.ToggleEnabled = false;
        stage.Tap("Sounds");
        Assert.Equal(["on", "off", "on"], told);
    }
}
