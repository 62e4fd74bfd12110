/*
 * Checks the text in which ad timings are summed up and the moment at which it is reported. Two
 * tests hand times straight to the calculation; the others feed the shared tracker through focus
 * changes or counted seconds, restart the game and read the report from the event journal. The
 * tracker outlives a restart of the stage, so what it counted before is what the next start
 * reports or drops.
 */
using System.Text.Json.Nodes;
using Kestrane.Game.Core.Commerce.Ads.Tracking;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Services;

namespace Kestrane.Game.Tests.Core.Commerce.Ads;

public class AdsTrackingTests
{
    /// <summary>
    /// Negative numbers become times away: 12, -30, 87 is passed as 12 s, "x30", 87 s. The last ad
    /// counts from the one before, 87 - 12 = 75, and hangs on the time away by a hyphen. The null
    /// and "soon" added to each row must leave no trace.
    /// </summary>
    [Theory]
    [InlineData("12_x30-75", 12, -30, 87)]
    [InlineData("x5-_x7-20", -5, -7, 20)]
    [InlineData("")]
    public void Ads_are_timed_from_one_to_the_next(string expected, params int[] seconds)
    {
        using var stage = Stage.Start();
        var times = seconds.Select(each => each < 0 ? (JsonNode)$"x{-each}" : each * TimeSpan.TicksPerSecond);
        Assert.Equal(expected, AdsTracking.Instance.CalculateTimeDifferences([.. times, null, "soon"]));
    }

    [Fact]
    public void The_next_start_reports_the_time_away_and_ignores_a_return_without_leaving()
    {
        using var stage = WordStage.StartWithAds(level: 3, configuration: "\"sendADIssueTrackingEvent\": true");
        AdsTracking.Instance.OnAppFocusChanged(true);
        AdsTracking.Instance.OnAppFocusChanged(false);
        stage.Clock.Advance(TimeSpan.FromSeconds(30));
        AdsTracking.Instance.OnAppFocusChanged(true);
        AdsTracking.Instance.ShowRewardedCalled();
        Assert.DoesNotContain(EventJournal.Recent, IsReport);

        stage.Restart().UntilSeen("Level 4").Seconds(1);

        Assert.Equal("x30-", Assert.Single(EventJournal.Recent, IsReport).Field("counter"));
    }

    [Fact]
    public void What_was_counted_is_forgotten_by_a_start_that_may_not_report_it()
    {
        const string isOn = "\"sendADIssueTrackingEvent\": true";
        using var stage = WordStage.Start(level: 3, configuration: isOn).Seconds(1);
        AdsTracking.Instance.UpdateBackgroundTime(30);
        AdsTracking.Instance.ShowRewardedCalled();

        stage.Configure("").Restart().UntilSeen("Level 4").Seconds(1);
        stage.Configure(isOn).Restart().UntilSeen("Level 4").Seconds(1);

        // The single report comes from the second restart; its empty counter shows that the start
        // without the setting dropped the 30 seconds.
        Assert.Equal("", Assert.Single(EventJournal.Recent, IsReport).Field("counter"));
    }

    [Fact]
    public void Long_reports_end_with_a_whole_part()
    {
        using var stage = Stage.Start();
        var times = Enumerable.Range(1, 60).Select(each => (JsonNode)(each * 10 * TimeSpan.TicksPerSecond));
        // 33 parts and 32 separators make 98 characters; a 34th part would make 101.
        Assert.Equal(string.Join('_', Enumerable.Repeat("10", 33)), AdsTracking.Instance.CalculateTimeDifferences(times));
    }

    static bool IsReport(ServiceRecord record) => record.Name == "ad_fail_data";
}
