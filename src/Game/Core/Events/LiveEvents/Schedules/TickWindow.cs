using System.Globalization;
using System.Text.Json.Serialization;

namespace Kestrane.Game.Core.Events.LiveEvents.Schedules;

/// <summary>A span of time as configurations write it: UTC ticks in decimal texts, the end excluded.</summary>
public abstract record TickWindow
{
    public string? startTicks;
    public string? endTicks;

    /// <summary>0 when the text is no point in time.</summary>
    [JsonIgnore]
    public long StartTicksValue => Parse(startTicks);

    /// <inheritdoc cref="StartTicksValue"/>
    [JsonIgnore]
    public long EndTicksValue => Parse(endTicks);

    [JsonIgnore]
    public DateTime StartTime => new(StartTicksValue, DateTimeKind.Utc);

    [JsonIgnore]
    public DateTime EndTime => new(EndTicksValue, DateTimeKind.Utc);

    public static string TicksOf(DateTime time) => time.Ticks.ToString(CultureInfo.InvariantCulture);

    static long Parse(string? text) =>
        long.TryParse(text, CultureInfo.InvariantCulture, out var ticks) && ticks > 0 && ticks <= DateTime.MaxValue.Ticks
            ? ticks
            : 0;
}
