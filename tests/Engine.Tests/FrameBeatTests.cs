/*
 * Checks the frame times that FrameBeat gives out, with a stepped clock that the tests advance by
 * hand through Pass, so each wait has a known length.
 */
using Kestrane.Engine.Windowing;

namespace Kestrane.Engine.Tests;

public class FrameBeatTests
{
    readonly SteppedClock clock = new(default);

    [Fact]
    public void Frames_are_even_and_keep_up_with_the_clock()
    {
        var beat = new FrameBeat(clock) { Period = 0.020 };
        var played = beat.Begin();
        for (var frame = 1; frame <= 500; frame++)
        {
            // The system wakes the program late by up to a millisecond.
            Pass(beat.MillisecondsLeft + frame % 3 * 0.5);
            // The wakes come 0.5, 1 and 0 ms late in turn, yet a length may stray only 0.3 ms from
            // the period of 20 ms.
            var length = beat.Begin();
            Assert.InRange(length, 0.0197, 0.0203);
            played += length;
        }
        Assert.Equal(clock.GetTimestamp() / 1e7, played, 0.002);
        Assert.Equal(10, played, 0.002);
    }

    [Fact]
    public void After_a_halt_the_game_goes_on_where_it_stood()
    {
        var beat = new FrameBeat(clock);
        beat.Begin();
        Pass(60_000);
        // A minute's halt counts as a tenth of a second of play.
        Assert.Equal(0.1, beat.Begin(), 0.001);
    }

    [Fact]
    public void A_touch_does_not_wait_for_the_beat()
    {
        var beat = new FrameBeat(clock);
        beat.Begin();
        Pass(5);
        beat.Hurry();
        Assert.Equal(4, beat.MillisecondsLeft);
        Pass(4);
        // 5 ms passed before Hurry and 4 ms after it, which makes 9 ms.
        Assert.Equal(0.009, beat.Begin(), 0.0001);
        Assert.Equal(17, beat.MillisecondsLeft);
    }

    void Pass(double milliseconds) => clock.Advance(TimeSpan.FromMilliseconds(milliseconds));
}
