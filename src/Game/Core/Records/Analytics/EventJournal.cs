using Kestrane.Game.Core.Start.Manager;
using Kestrane.Services;

namespace Kestrane.Game.Core.Records.Analytics;

/// <summary>The delivered events as testers read them in the console: where each went, and the fields that it fills.</summary>
public static class EventJournal
{
    public const string Service = "events";

    /// <summary>The newest events, the last one last.</summary>
    public static IReadOnlyList<ServiceRecord> Recent => [.. ServiceRecords.Recent.Where(record => record.Service == Service)];

    internal static void Add(string name, PlayerStat stat, IEnumerable<(string, object)> outcomes) => ServiceRecords.Add(
        Service,
        name,
        [.. outcomes,
            .. stat.Fields.Where(each => each.Value is not (null or 0 or 0f)).Select(each => (each.Name, each.Value!))]);

    [DebugOption("Analytics", "Send \"View\"")]
    static void SendView() => GameAnalyticsEvents.SendView("console", "trial");

    [DebugOption("Analytics")]
    static bool SendExcludedEventsToAdjust
    {
        get => QVGameManager.Available && QVGameManager.Instance.SendExcludedEventsToAdjust;
        set => QVGameManager.Instance.Configuration.Set("sendExcludedEventsToAdjust", value);
    }
}
