/*
 * Follows a toast message through its states on the stage's clock: it slides in to the middle, 480
 * on a stage 960 high, stays for the given seconds and leaves. Further tests cover what cuts this
 * short or holds it back, such as a traced word, a change of scene or an ad.
 */
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.Tests.Ui;

public class ToastTests
{
    [Fact]
    public void A_message_slides_in_stays_and_leaves()
    {
        using var stage = Stage.Start();
        ToastController.Send("Saved", 2);
        var (start, middle) = (stage.PointOf("Saved").Y, 480);

        stage.Frames(3);
        // Each frame leaves four fifths of the way that remains, so after three frames 0.512 of it
        // is left.
        Assert.Equal(middle + (start - middle) * 0.8f * 0.8f * 0.8f, stage.PointOf("Saved").Y, 0.1f);
        stage.Seconds(0.7);
        Assert.Equal(middle, stage.PointOf("Saved").Y, 0.1f);
        stage.Seconds(1.9);
        Assert.Equal(middle, stage.PointOf("Saved").Y, 0.1f);
        stage.Seconds(1);
        Assert.False(stage.Sees("Saved"));
    }

    [Fact]
    public void A_message_keeps_clear_of_the_letters_and_of_the_word_that_is_traced()
    {
        using var stage = WordStage.Start(level: 60).Resize(1280, 720).Seconds(1);
        ToastController.Send("Saved");
        stage.Seconds(1);
        Assert.True(stage.PointOf("Saved").Y > stage.PointOf(Find.First<WordRegion>()!.Lines.Last().Node).Y + 60);
        stage.Resize(540, 960).Press(stage.PointsOf(WordStage.Wheel)[0]);
        Assert.False(stage.Seconds(1).Sees("Saved"));
    }

    [Fact]
    public void A_message_without_time_to_stay_leaves_when_it_has_arrived()
    {
        using var stage = Stage.Start();
        ToastController.Send("Saved", 0);
        stage.Until(() => ToastController.State == ToastState.Displayed).Frames();
        Assert.Equal(ToastState.Hiding, ToastController.State);
    }

    [Fact]
    public void A_message_leaves_with_its_scene_and_waits_below_an_ad()
    {
        using var stage = Stage.Start();
        Scenes.Register("Next", static _ => { });
        ToastController.Send("Locked");
        stage.Seconds(0.5);
        Scenes.Load("Next");
        stage.Until(() => Scenes.Active.Name == "Next").Seconds(1);
        Assert.False(stage.Sees("Locked"));

        var ad = new Node("Ad").Add<Touchable>();
        // While this entry is in the System layer of the back key, the message waits. After five
        // seconds it is still Showing although it asked for one, so its time has not begun to run.
        BackKey.Add(ad, static () => true, BackLayer.System);
        ToastController.Send("Saved", 1);
        stage.Seconds(5);
        Assert.Equal(ToastState.Showing, ToastController.State);
        ad.Node.Destroy();
        stage.Seconds(1);
        Assert.Equal(480, stage.PointOf("Saved").Y, 0.1f);
    }
}
