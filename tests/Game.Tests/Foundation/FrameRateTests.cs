/*
 * Runs FrameRateController on a bare stage and reads its static state after simulated seconds or
 * frames. One test follows it into sleep, out again and back; the other slows the frames until
 * power saving sets in.
 */
using System.Numerics;

namespace Kestrane.Game.Tests.Foundation;

public class FrameRateTests
{
    [Fact]
    public void Each_idle_period_is_signalled_once()
    {
        using var stage = Stage.Start(() => new Node("Rate").Add<FrameRateController>());
        var rests = 0;
        FrameRateController.OnSleepModeEntered.Add(() => rests++);
        stage.Seconds(5);
        Assert.Equal((true, 1), (FrameRateController.IsSleeping, rests));

        stage.Tap(Vector2.One);
        // The bonus adds to the normal delay: 5 idle seconds were enough above, but now 11 leave
        // it awake and 13 do not.
        FrameRateController.TrackedAction(bonusDelay: 10);
        stage.Seconds(11);
        Assert.Equal((false, 1), (FrameRateController.IsSleeping, rests));
        stage.Seconds(2);
        Assert.Equal((true, 2), (FrameRateController.IsSleeping, rests));
    }

    [Fact]
    public void Sustained_slowness_lowers_the_frame_rate()
    {
        using var stage = Stage.Start(
            () => new Node("Rate").Add(new FrameRateController { AllowAutoSave = true, AllowSleepMode = false }));
        stage.FrameSeconds = 1 / 40.0;
        // 840 frames of 1/40 s are 21 seconds and change nothing; 61 more make 22.5 seconds.
        stage.Frames(14 * 60);
        Assert.Equal((false, 60), (FrameRateController.PowerSavingEnabled, Time.TargetFrameRate));
        stage.Frames(61);
        Assert.Equal((true, 30), (FrameRateController.PowerSavingEnabled, Time.TargetFrameRate));
    }
}
