/*
 * Checks that ages measured by ClockHistory come out right after the device's date has been wrong
 * for a while and is corrected.
 */
namespace Kestrane.Game.Tests.Foundation;

public class ClockHistoryTests
{
    /// <summary>Wrong dates, by the days that they are ahead, each for so many days; 0 for a moment only.</summary>
    public static TheoryData<int, int[]> WrongClocks => new()
    {
        { 0, [-3] }, { 0, [-9] }, { 0, [-30] }, { 3, [-3] }, { 3, [-9] }, { 3, [-30] },
        { 0, [3] }, { 0, [9] }, { 0, [30] }, { 3, [3] }, { 3, [9] }, { 3, [30] },
        { 0, [9, -9] }, { 0, [-9, 9] }, { 0, [3, 30] }, { 0, [-3, -9] }, { 0, [-9, -3] }, { 0, [9, 3] },
    };

    [Theory]
    [MemberData(nameof(WrongClocks))]
    public void What_began_at_any_moment_is_as_old_as_it_is_once_the_clock_is_right(int days, int[] wrong)
    {
        using var stage = StartStage.Open();
        stage.Until(() => SaveFileManager.IsLoaded);
        var right = stage.Clock.GetUtcNow();
        List<(DateTimeOffset Begun, long Mark)> begun = [];

        // Right readings frame the wrong ones: 3 days of [9] give 0, 0, 9, 9, 9, 0, 0, 0.
        foreach (var ahead in (int[])[0, 0, .. wrong.SelectMany(ahead => Enumerable.Repeat(ahead, Math.Max(days, 1))), 0, 0, 0])
        {
            right += days == 0 ? TimeSpan.FromMinutes(1) : TimeSpan.FromDays(0.9);
            stage.Clock.SetDate(right.AddDays(ahead));
            begun.Add((right, ClockHistory.Mark()));
        }

        // Ages are compared at the end, with the clock right again. They may fall short by about
        // one step, 0.95 days for steps of 0.9, but hardly exceed the truth.
        Assert.All(begun, thing => Assert.InRange(
            (ClockHistory.Since(thing.Mark) - (right - thing.Begun)).TotalDays, days == 0 ? -0.01 : -0.95, 0.001));
    }
}
