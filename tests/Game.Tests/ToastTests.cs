/*
 * Sends messages through the two toast controllers and lets a stage run its clock, so that
 * position, waiting and dropping can be checked by time.
 */
using Kestrane.Engine.Testing;

namespace Kestrane.Game.Tests;

public class ToastTests
{
    [Fact]
    public void A_message_slides_in_stays_and_leaves()
    {
        using var stage = Stage.Start();
        ToastController.Send("Saved", 2);
        // The starting height is read before any frame has run, as the first frame already moves
        // the message.
        var (start, middle) = (stage.PointOf("Saved").Y, 480);

        stage.Frames(3);
        // A frame leaves 0.8 of the way still to go, so three frames leave 0.512 of it.
        Assert.Equal(middle + (start - middle) * 0.8f * 0.8f * 0.8f, stage.PointOf("Saved").Y, 0.1f);
        stage.Seconds(0.7);
        Assert.Equal(middle, stage.PointOf("Saved").Y, 0.1f);
        stage.Seconds(1.9);
        Assert.Equal(middle, stage.PointOf("Saved").Y, 0.1f);
        stage.Seconds(1);
        Assert.False(stage.Sees("Saved"));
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

        var told = stage.Host.Log.Select(line => line.Message).Where(line => line.StartsWith("[Toast]")).Order();
        // Sorting makes this a check of counts: of four sends, "Again" is told three times and
        // "Locked" once.
        Assert.Equal(["[Toast] Again", "[Toast] Again", "[Toast] Again", "[Toast] First", "[Toast] Locked"], told);
        Assert.Empty(stage.Texts);
    }
}
