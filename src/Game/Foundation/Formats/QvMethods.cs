using Kestrane.Services;

namespace Kestrane.Game.Foundation.Formats;

/// <summary>Reports events to the analytics service.</summary>
public static class QvMethods
{
    /// <summary>Sends an event with those of its values that are numbers or strings.</summary>
    public static void LogFirebaseEvent(string eventName, IReadOnlyDictionary<string, object?> parameters)
    {
        var lines = string.Concat(parameters.Select(each => $"\n{each.Key}: {each.Value}"));
        Log.Info($"Sending Firebase Event {eventName} with following parameters:{lines}");
        AnalyticsService.Send(
            eventName,
            [.. parameters.Where(each => each.Value is double or float or int or string)
                .Select(each => (each.Key, each.Value!))]);
    }
}
