using System.Text.Json.Serialization;

namespace Kestrane.Game.Core.LiveEvents.Schedules;

/// <summary>One run of an event. An event that needs more of a run, such as its stages, derives its own entry.</summary>
public record ScheduleEntry : TickWindow
{
    /// <summary>A new id starts the player's progress afresh.</summary>
    public string? eventId;

    [JsonIgnore]
    public bool IsActive => !IsUpcoming && !HasEnded;

    [JsonIgnore]
    public bool IsUpcoming => GameTime.UtcNow < StartTime;

    [JsonIgnore]
    public bool HasEnded => GameTime.UtcNow >= EndTime;

    /// <summary>Null unless it is active.</summary>
    [JsonIgnore]
    public TimeSpan? TimeRemaining => IsActive ? EndTime - GameTime.UtcNow : null;

    /// <summary>Null once it has begun.</summary>
    [JsonIgnore]
    public TimeSpan? TimeUntilStart => IsUpcoming ? StartTime - GameTime.UtcNow : null;
}
