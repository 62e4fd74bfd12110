using System.Text.Json.Serialization;

namespace Kestrane.Game.Core.Events.LiveEvents.Schedules;

/// <summary>One run of an event. An event that needs more of a run, such as its stages, derives its own entry.</summary>
public record ScheduleEntry : TickWindow
{
    static readonly PerGame<Func<DateTime>?> testTimeProvider = new(() => null);

    /// <summary>A new id starts the player's progress afresh.</summary>
    public string? eventId;

    /// <summary>Replaces the game's clock in the entries' own time tests; weekly rules keep to the game's clock.</summary>
    public static Func<DateTime>? TestTimeProvider { get => testTimeProvider.Value; set => testTimeProvider.Value = value; }

    [JsonIgnore]
    public bool IsActive => !IsUpcoming && !HasEnded;

    [JsonIgnore]
    public bool IsUpcoming => Now < StartTime;

    [JsonIgnore]
    public bool HasEnded => Now >= EndTime;

    /// <summary>Null unless it is active.</summary>
    [JsonIgnore]
    public TimeSpan? TimeRemaining => IsActive ? EndTime - Now : null;

    /// <summary>Null once it has begun.</summary>
    [JsonIgnore]
    public TimeSpan? TimeUntilStart => IsUpcoming ? StartTime - Now : null;

    static DateTime Now => TestTimeProvider?.Invoke() ?? GameTime.UtcNow;
}
