/*
 * Covers two device services: time and country asked from a web server, and the battery report. A
 * local folder server stands in for the web, and the settings are pointed at its addresses before
 * the stage starts.
 */
using Kestrane.ContentServer;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Dormant.Core.Start.Devices;
using Kestrane.Game.Dormant.Foundation.Connection;

namespace Kestrane.Game.Tests.Dormant.Foundation;

public class ClockTests
{
    [Fact]
    public void A_web_server_tells_the_time_and_the_country()
    {
        var folder = Directory.CreateTempSubdirectory("served-").FullName;
        File.WriteAllText(Path.Combine(folder, "address"), "10.0.0.7");
        // The line break must be stripped from the answer, as the code is compared with plain
        // "NZ".
        File.WriteAllText(Path.Combine(folder, "country"), "NZ\n");
        using var server = new FolderServer(folder);
        var (echo, lookup) = (server.Address + "address", server.Address + "of");
        using var content = new ChangedContent(
            ("Settings", $$"""{ "SavePassword": "any", "AddressEcho": "{{echo}}", "CountryLookup": "{{lookup}}" }"""));
        using var stage = Stage.Start(options: content.Use);
        // The server runs on real time, so the answer is compared with the system clock and not
        // with the stage's.
        Assert.Equal(DateTime.UtcNow, QVTime.GetTimeFromHttp(echo), TimeSpan.FromMinutes(1));

        NetworkInfo.Instance.Run(Geoloc.SetCountry());
        stage.Until(() => Geoloc.CountryCode is not null);
        Assert.Equal("NZ", Geoloc.CountryCode);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_quarter_of_an_hour_on_the_battery_is_reported()
    {
        using var stage = StartStage.Open().UntilStage(LoadingStage.EndOfStartup);
        // 90 samples of 10 seconds make the 15 minutes of the report. The charge falls once, from
        // 0.75 to 0.5, which gives the 0.25. Single also demands that no second report is sent.
        for (var sample = 0; sample < 90; sample++)
        {
            stage.Host.Battery = sample < 45 ? 0.75f : 0.5f;
            stage.Clock.Advance(TimeSpan.FromSeconds(10));
            stage.Frames();
            BatteryUsage.LogNewUpdate();
        }
        var report = EventJournal.Recent.Single(sent => Equals(sent.Field("counter"), "battery level"));
        Assert.Equal(("15", "0.25"), (report.Field("type"), report.Field("type_2")));
    }
}
