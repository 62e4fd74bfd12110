/*
 * Sends events through PlayerStat and checks what arrives at the separate destinations, as
 * ServiceRecords and AnalyticsService remember it. Configuration, the player's consent and the
 * offline setting decide who gets an event and in which form. Events sent before the services are
 * ready are held back and delivered later, so two tests look both before and after "Level 1"
 * appears.
 */
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Records.Analytics.Delivery;
using Kestrane.Services;
using Kestrane.Services.Consent;

namespace Kestrane.Game.Tests.Core.Records.Analytics;

public class EventDeliveryTests
{
    [Theory]
    [InlineData("", "excluded")]
    [InlineData("\"sendExcludedEventsToAdjust\": true", "token")]
    [InlineData("\"excludedAdjustEventsJson\": \"[]\"", "token")]
    [InlineData("\"LogEventsToMonitoring\": false", "excluded", "not sampled")]
    public void Each_destination_gets_the_event_in_its_own_form(
        string configuration, string attribution, string monitoring = "sent")
    {
        // Without configuration the event is excluded from attribution. Either allowing excluded
        // events or emptying the list of them lets it through with a token.
        using var stage = WordStage.Start(configuration: configuration);
        var stat = new PlayerStat { counter = "trial", currentLevel = 7, ad_unit_id = "abc" };
        stat.SendEvent("View");
        stat.SendEvent("View");

        var analytics = Last("analytics");
        Assert.Equal(("view_item", 25), (analytics.Name, analytics.Fields.Count));
        // Analytics gets the field names in lower case and the number as a long, whereas the
        // engine below keeps currentLevel and the int.
        Assert.Contains(("currentlevel", 7L), analytics.Fields);
        Assert.Contains(("ad_unit_id", "abc_000000"), analytics.Fields);
        Assert.Contains(("type", ""), analytics.Fields);
        Assert.Contains(("currentLevel", 7), Last("engine").Fields);
        // An unset type goes to analytics as empty text but is left out for the engine.
        Assert.DoesNotContain(Last("engine").Fields, field => field.Name == "type");
        Assert.StartsWith(attribution, (string)Last("events").Fields.Single(field => field.Name == "to attribution").Value);
        Assert.Contains(("to monitoring", monitoring), Last("events").Fields);
    }

    [Theory]
    [InlineData("Allow nothing", false)]
    [InlineData("Allow both", true)]
    public void Events_are_kept_only_if_the_player_allows_it(string answer, bool areKept)
    {
        // Forgetting the stored answer makes the consent question appear at the start.
        using var stage = StartStage.Open(prepare: ConsentService.Forget);
        stage.UntilSeen(answer).Seconds(1).Tap(answer).UntilSeen("Level 1").Seconds(1);
        // Even after a refusal the events are remembered in memory. Only the log files depend on
        // the answer.
        Assert.NotEmpty(AnalyticsService.Recent);
        // The game is closed before its log files are looked for.
        stage.Game.Dispose();
        Assert.All(["analytics", "monitoring"], log =>
            Assert.Equal(areKept, File.Exists(Path.Combine(stage.DataFolder, "logs", $"{log}.log"))));
    }

    [Fact]
    public void Early_events_wait_and_then_go_first_as_they_were_sent()
    {
        List<string> told = [];
        using var stage = StartStage.Open(prepare: () =>
        {
            PlayerStat.OnEventSent.Add(told.Add);
            var stat = new PlayerStat { type = "first" };
            stat.SendEvent("Search");
            // The same object is changed and sent again while the first event still waits, so the
            // queue has to hold the values of the moment of sending.
            stat.type = "second";
            stat.SendEvent("Search");
        });
        Assert.Empty(EventJournal.Recent);

        stage.UntilSeen("Level 1");
        Assert.Equal(["first", "second"], EventJournal.Recent.Take(2).Select(sent => sent.Field("type")));
        // Two sends are told four times, so a listener hears of an early event twice.
        Assert.Equal(4, told.Count(name => name == "Search"));
    }

    [Fact]
    public void Without_remote_config_the_analytics_service_gets_nothing()
    {
        using var stage = WordStage.Start(services: "\"Offline\": true");
        new PlayerStat().SendEvent("Search");
        Assert.Empty(AnalyticsService.Recent);
        // The engine still gets the event, so being offline silences only the analytics service.
        Assert.Equal("Search", Last("engine").Name);
    }

    [Fact]
    public void Names_are_mapped_or_cleaned_once_the_service_is_ready()
    {
        using var stage = StartStage.Open().Expect("Event name ");
        // Before the service is ready a name comes back unchanged, where later the same one
        // becomes "level_end".
        Assert.Equal("Level Complete", FirebaseEventName.GetFirebaseEventFromAttributionPartnerEvent("Level Complete"));
        stage.UntilSeen("Level 1");
        (string Name, string Sent)[] names =
        [
            ("Level Complete", "level_end"), ("5Purchase", "purchase_5"), ("Level Up!", "level_up"), ("my-event", "myevent"),
            ("123", "_123"), ("  Level", "level"), ("ga_x", "invalid_event_prefix_scrubbed"), ("Ga_x", "ga_x"),
            ("", "invalid_event_empty_name"), ("ga_" + new string('A', 38), "ga_" + new string('A', 37)),
        ];
        // Leading digits move behind the name, or get an underscore if nothing else is left. The
        // reserved prefix is matched by case, so "Ga_x" passes. The last name has 41 characters
        // and is only cut to 40: its capitals and prefix stay.
        Assert.All(
            names, each => Assert.Equal(each.Sent, FirebaseEventName.GetFirebaseEventFromAttributionPartnerEvent(each.Name)));
    }

    /// <summary>
    /// Takes the newest record of a service, and throws if there is none.
    /// </summary>
    static ServiceRecord Last(string service) => ServiceRecords.Recent.Last(record => record.Service == service);
}
