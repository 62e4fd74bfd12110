/*
 * Checks the frame times of FramePacer, in seconds from Begin, against a stepped clock that the
 * tests advance by hand. Most waits go through Pass and follow MillisecondsLeft, while the screen
 * test also moves the clock on to the next refresh after each frame.
 */
using Kestrane.Engine.Windowing;

namespace Kestrane.Engine.Tests;

public class FramePacerTests
{
    readonly SteppedClock clock = new(default);

    [Fact]
    public void Frames_are_even_and_keep_up_with_the_clock()
    {
        var pacer = new FramePacer(clock) { Period = 0.020 };
        var played = pacer.Begin();
        for (var frame = 1; frame <= 500; frame++)
        {
            // The system wakes the program late by up to a millisecond.
            Pass(pacer.MillisecondsLeft + frame % 3 * 0.5);
            var length = pacer.Begin();
            Assert.InRange(length, 0.0197, 0.0203);
            played += length;
        }
        Assert.Equal(clock.GetTimestamp() / 1e7, played, 0.002);
        Assert.Equal(10, played, 0.002);
    }

    /// <summary>
    /// At 120 refreshes a second one takes 8.3 ms, and the frames are expected to last two of them,
    /// 16.7 ms. At 50, 60 and 75 a frame lasts a single refresh.
    /// </summary>
    [Theory]
    [InlineData(50, 20)]
    [InlineData(60, 16.7)]
    [InlineData(75, 13.3)]
    [InlineData(120, 16.7)]
    public void Frames_are_even_on_a_screen_that_holds_them_until_its_refresh(int rate, double milliseconds)
    {
        var pacer = new FramePacer(clock) { WaitsForVSync = true };
        var refresh = TimeSpan.TicksPerSecond / rate;
        var lengths = new List<double>();
        for (var frame = 0; frame < 120; frame++)
        {
            Pass(pacer.MillisecondsLeft);
            lengths.Add(pacer.Begin());
            // Goes on to the next multiple of the refresh time, or a whole refresh further when
            // the clock stands exactly on one.
            clock.Advance(TimeSpan.FromTicks(refresh - clock.GetTimestamp() % refresh));
        }
        // The first 20 lengths are left out, so the pacer has time to settle.
        Assert.All(lengths[20..], length => Assert.Equal(milliseconds, length * 1000, 0.1));
    }

    [Fact]
    public void After_a_stall_the_game_continues_where_it_was()
    {
        var pacer = new FramePacer(clock);
        pacer.Begin();
        Pass(60_000);
        Assert.Equal(0.1, pacer.Begin(), 0.001);
    }

    [Fact]
    public void A_touch_does_not_wait_for_the_next_frame_time()
    {
        var pacer = new FramePacer(clock);
        pacer.Begin();
        Pass(5);
        pacer.ScheduleSoon();
        Assert.Equal(4, pacer.MillisecondsLeft);
        Pass(4);
        Assert.Equal(0.009, pacer.Begin(), 0.0001);
        Assert.Equal(17, pacer.MillisecondsLeft);
    }

    void Pass(double milliseconds) => clock.Advance(TimeSpan.FromMilliseconds(milliseconds));
}
