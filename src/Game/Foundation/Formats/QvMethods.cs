using System.Globalization;
using Kestrane.Services;

namespace Kestrane.Game.Foundation.Formats;

/// <summary>Hashes that are stable across devices and runs.</summary>
public static class QvMethods
{
    /// <summary>A hash of integers and strings. They are concatenated first, so 1 and 23 hash like 123.</summary>
    public static int Hash(params ReadOnlySpan<object?> seeds)
    {
        if (seeds.IsEmpty)
            throw new ArgumentException("Range requires at least one seed value", nameof(seeds));
        var text = "";
        foreach (var seed in seeds)
        {
            var code = seed switch
            {
                null => 0,
                string word => Hash(word),
                _ => seed.GetHashCode(),
            };
            text += code.ToString(CultureInfo.InvariantCulture);
        }
        return Hash(text);
    }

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

    static int Hash(string text)
    {
        uint even = 5381, odd = 5381;
        for (var i = 0; i < text.Length && text[i] != 0; i++)
        {
            ref var lane = ref i % 2 == 0 ? ref even : ref odd;
            lane = (lane * 33) ^ text[i];
        }
        return (int)(even + odd * 1566083941);
    }
}
