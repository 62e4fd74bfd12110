/*
 * Sends one event to analytics and, unless it is meant for Firebase only, to attribution, the
 * engine and monitoring too. EventQueue calls in once an event need not be held any longer. Values
 * are checked first, then each destination runs under its own guard and returns a short text on
 * what it did. The texts go into the EventJournal together with the event, so it also shows what
 * was skipped or failed.
 */
using System.Text.Json;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Services;
using Kestrane.Services.Attribution;

namespace Kestrane.Game.Core.Records.Analytics.Delivery;

/// <summary>Hands one event to each of its destinations. One that fails keeps the event from none of the others.</summary>
static class EventFanOut
{
    /// <summary>
    /// The names last parsed, with the JSON they came from, so that the text is parsed again only
    /// when it changes.
    /// </summary>
    static readonly PerGame<(string Json, HashSet<string> Names)> excluded = new(() => ("", []));

    public static void SendEventAfterHoldCheck(HeldEvent sent)
    {
        var (stat, name) = (sent.Stat, sent.Name);
        stat.SanityCheckValues();
        if (GameInstance.Current.Options.Development) // Other builds drop these lines, and the payload is costly.
        {
            Log.Info($"Sending In Game Event: {name}");
            Log.Info($"Event Payload: {Payload(stat)}");
        }
        AndroidANRInfo.Instance.NewPlayerStatEvent(name);
        // Changes the event itself: a second pass with the same object would add the tag twice.
        // The payload logged above does not have it yet, the destinations below do.
        stat.ad_unit_id += $"_{PlayerStat.NoIDTag}";

        List<(string, object)> outcomes = [Try("analytics", SendEventToFirebase)];
        if (!sent.FirebaseOnly)
            outcomes.AddRange(
                Try("attribution", SendEventToAdjust),
                Try("engine", SendEventToEngine),
                Try("monitoring", SendEventToMonitoring));
        EventJournal.Add(name, stat, outcomes);

        (string, object) Try(string destination, Func<PlayerStat, string, string> send)
        {
            // Stays like this when send throws, as the assignment in the guard is then never
            // reached.
            var outcome = "failed";
            Log.Guard("[Analytics]", () => outcome = send(stat, name));
            return ($"to {destination}", outcome);
        }
    }

    static string Payload(PlayerStat stat)
    {
        var fields = new Dictionary<string, object?>();
        // Assigned by key, so a field name that comes twice keeps its last value instead of
        // throwing.
        foreach (var (name, value) in stat.Fields)
            fields[name] = value;
        return Json.Write(fields);
    }

    static string SendEventToFirebase(PlayerStat stat, string name)
    {
        // Availability is asked first, so the instance is not touched when there is no manager.
        if (!QVGameManager.Available || QVGameManager.Instance.RemoteConfigInitialized != RemoteConfigStatus.Success)
            return "nothing without remote config";
        var mapped = FirebaseEventName.GetFirebaseEventFromAttributionPartnerEvent(name);
        // The parameters need the attribution id, so they are built in the callback. The name
        // returned tells what the event is called there, not that it has gone out.
        AttributionService.GetAdid(id =>
            AnalyticsService.Send(
                mapped, stat.getFBParams(id, PlayerStat.ADJUST_LOCAL_DEVICE_1, PlayerStat.ADJUST_LOCAL_DEVICE_2)));
        return mapped;
    }

    static string SendEventToAdjust(PlayerStat stat, string name)
    {
        var outcome = "excluded";
        // Only the tracked event depends on the exclusion; SendAppsflyerEvent below runs for
        // excluded names as well.
        if (ShouldSendToAdjust(name))
        {
            var token = AdjustEventTokenProvider.Instance?.GetEventToken(name) ?? "";
            AttributionService.TrackEvent(token, stat.GetPartnerParameters());
            outcome = $"token '{token}'";
        }
        else
        {
            Log.Info($"Not sending event {name} to Adjust as it's excluded.");
        }
        stat.SendAppsflyerEvent(name);
        return outcome;
    }

    static string SendEventToEngine(PlayerStat stat, string name)
    {
        TelemetryInbox.Add("engine", name, [.. stat.getDictionary().Select(each => (each.Key, each.Value))]);
        return "sent";
    }

    static string SendEventToMonitoring(PlayerStat stat, string name)
    {
        var manager = QVGameManager.Instance;
        // An event without an entry has probability 1. With 0.25, a draw of 0.2 is sent and one of
        // 0.3 is not; the switch LogEventsToMonitoring must be on in both cases.
        var probability = manager.EventSendProbability.GetValueOrDefault(name, 1);
        var draw = Rng.Effects.Unit(); // Reporting must not move the game's own sequence.
        if (manager.LogEventsToMonitoring && draw <= probability)
        {
            QVNetworkUtils.YeetEventToMonitoringDb(name);
            return "sent";
        }
        Log.Info(
            $"Debug: Not logging event {name} to monitoring db because either LogEventsToMonitoring "
            + $"({manager.LogEventsToMonitoring}) is false or {draw} > "
            + $"EventSendProbability.GetOrDefault({name}, 1) ({probability})");
        return "not sampled";
    }

    static bool ShouldSendToAdjust(string name)
    {
        var manager = QVGameManager.Instance;
        // A text that cannot be parsed is remembered too, with an empty set, so its error is
        // logged once and not at every event.
        if (excluded.Value.Json != manager.ExcludedAdjustEventsJson)
            excluded.Value = (manager.ExcludedAdjustEventsJson, ReadNames(manager.ExcludedAdjustEventsJson));
        return manager.SendExcludedEventsToAdjust || !excluded.Value.Names.Contains(name);
    }

    static HashSet<string> ReadNames(string json)
    {
        try
        {
            return Json.Read<HashSet<string>>(json) ?? [];
        }
        catch (JsonException e)
        {
            Log.Error($"Failed to parse excludedAdjustEventsJson: {e.Message}. Using empty exclusion list.");
            return [];
        }
    }
}
