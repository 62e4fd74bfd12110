/*
 * Sends toasts through the two controllers and checks the touch callback, the place on screen and
 * how repeated messages are limited.
 */
using Kestrane.Game.Dormant.Ui.Toasts;

namespace Kestrane.Game.Tests.Dormant.Ui;

public class ToastTests
{
    [Fact]
    public void An_achievement_tells_of_a_touch()
    {
        var touched = "";
        using var stage = Stage.Start();
        AchievementToastController.OnClickListeners.Add(message => touched = message);
        AchievementToastController.Send("Ten words");

        stage.Seconds(1);
        Assert.Equal(960 / 1.225f, stage.PointOf("Ten words").Y, 0.1f);
        stage.Tap("Ten words");
        Assert.Equal("Ten words", touched);
    }

    [Fact]
    public void Messages_wait_for_each_other_and_do_not_pile_up()
    {
        using var stage = Stage.Start();
        AchievementToastController.Send("First", 0);
        for (var i = 0; i < 4; i++)
        {
            AchievementToastController.Send("Again", 0);
            ToastController.Send("Locked", 0);
        }
        stage.Seconds(8);

        // Sorting makes the check one of counts, not of order: three of the four "Again" are
        // shown, but one of the four "Locked".
        var told = stage.Host.Log.Select(line => line.Message).Where(line => line.StartsWith("Toasting")).Order();
        Assert.Equal(["Toasting Again", "Toasting Again", "Toasting Again", "Toasting First", "Toasting Locked"], told);
        // Eight seconds must be enough for the whole queue to come and go.
        Assert.Empty(stage.Texts);
    }
}
