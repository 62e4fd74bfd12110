namespace Kestrane.Game.Core.Events.LiveEvents.Schedules;

/// <summary>What an event's configuration says of when it runs: explicit windows first, then weekly rules.</summary>
/// <typeparam name="TEntry">The event's own kind of window, or plain <see cref="ScheduleEntry"/>.</typeparam>
public abstract record ScheduledConfig<TEntry>
    where TEntry : ScheduleEntry, new()
{
    /// <summary>The id while no window is active.</summary>
    public string? eventId;
    public List<TEntry>? schedule;
    public List<AutoScheduleRule>? autoSchedule;

    /// <summary>For the ids of weekly rules that name no prefix.</summary>
    protected abstract string DefaultPrefix { get; }

    /// <summary>What the log calls the event's weekly rules.</summary>
    protected virtual string RuleName => nameof(AutoScheduleRule);

    IEnumerable<AutoScheduleRule> Rules => (autoSchedule ?? []).Select(rule => rule.Checked(RuleName));

    public bool HasSchedule() => schedule is { Count: > 0 } || autoSchedule is { Count: > 0 };

    public TEntry? GetActiveEvent() =>
        schedule?.Find(entry => entry.IsActive)
        ?? Rules.Select(rule => rule.GetActiveWindow<TEntry>(DefaultPrefix)).FirstOrDefault(entry => entry is not null);

    /// <summary>The window of a run that the player is or was in; null for an earlier one of a weekly rule.</summary>
    public TEntry? GetEvent(string? runId) =>
        (runId == GetEffectiveEventId() ? GetActiveEvent() : null) ?? schedule?.Find(entry => entry.eventId == runId);

    /// <summary>The window that starts next; of two that start together, the explicit one.</summary>
    public TEntry? GetNextEvent() =>
        (schedule ?? []).Where(entry => entry.IsUpcoming)
            .Concat(Rules.Select(rule => rule.GetNextUpcomingWindow<TEntry>(DefaultPrefix)))
            .MinBy(entry => entry.StartTicksValue);

    public bool IsEventActive() => GetActiveEvent() is not null;

    public bool IsBetweenEvents() => !IsEventActive() && GetNextEvent() is not null;

    public string? GetEffectiveEventId() => GetActiveEvent()?.eventId ?? eventId;

    public TimeSpan? GetTimeRemaining() => GetActiveEvent()?.TimeRemaining;

    public TimeSpan? GetTimeUntilNextEvent() => GetNextEvent()?.TimeUntilStart;

    /// <summary>What an event's timer shows: the time left, or between two runs the time until the next.</summary>
    public string FormatCountdown() =>
        GetTimeRemaining() is { } left ? EventTimerHelper.FormatTimeSpan(left)
        : GetTimeUntilNextEvent() is { } wait ? EventTimerHelper.FormatNext(wait)
        : "";
}
