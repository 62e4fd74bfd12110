/*
 * Starts the event, derives its state from the configuration and the saved data, and moves the
 * progress from one run to the next. Initialize stores the callbacks and loads the configuration;
 * Begin then turns to the active run, resumes a reward that was cut short, and raises
 * OnInitialized last, so that listeners find everything in place. Config and callbacks live in one
 * State object, which is replaced whole to start over, while the progress itself is kept in
 * VialSortUserData.
 */
using Data = Kestrane.Game.Features.Events.VialSort.VialSortUserData;

namespace Kestrane.Game.Features.Events.VialSort;

/// <summary>
/// The vial sort event: its start, its state, and the change from one run to the next. Until a host starts it, it is locked.
/// </summary>
public static partial class VialSortManager
{
    public static readonly Signal<bool> OnInitialized = new();

    static readonly PerGame<State> state = new(() => new());

    /// <summary>Null until the event is started.</summary>
    public static VialSortConfig? Config => state.Value.Config;

    public static bool IsInitialized => Config is not null;

    /// <summary>
    /// The callbacks are asked only once there is a config, which exists only in a state that has
    /// them.
    /// </summary>
    public static bool IsUnlocked => Config is { } config && Callbacks.GetPlayerLevel() >= config.unlockLevel;

    /// <summary>
    /// IsUnlocked implies a config, hence the "!".
    /// </summary>
    public static bool IsEventActive => IsUnlocked && Config!.IsEventActive();

    /// <summary>
    /// The order matters: the first arm also catches the missing config, and the last is reached
    /// only while a run is active. With 15 stages, level 15 is Active and level 16 is Completed.
    /// </summary>
    public static VialSortEventState CurrentState => Config switch
    {
        _ when !IsUnlocked => VialSortEventState.Locked,
        { } config when config.IsBetweenEvents() => VialSortEventState.BetweenEvents,
        { } config when !config.IsEventActive() => VialSortEventState.Expired,
        _ => Data.CurrentLevel > TotalStages ? VialSortEventState.Completed : VialSortEventState.Active,
    };

    public static int Points => Data.Points;

    public static int CurrentLevelNumber => Data.CurrentLevel;

    public static int TotalStages => Config?.totalLevels ?? 0;

    public static VialSortLevelDefinition? CurrentLevelDefinition => Config?.GetLevelDefinition(Data.CurrentLevel);

    public static VialSortScheduleEntry? ActiveScheduleEntry => Config?.GetActiveEvent();

    /// <summary>
    /// The last reward is claimed before its popup is dismissed, and CurrentLevel moves on only
    /// after that. In between, the claimed rewards alone show that all is done.
    /// </summary>
    public static bool HasCompletedAllLevels =>
        IsInitialized
            && (Data.CurrentLevel > TotalStages || Enumerable.Range(1, Math.Max(0, TotalStages)).All(Data.IsLevelRewardClaimed));

    /// <summary>
    /// Null until Initialize was called, so use it only after that.
    /// </summary>
    static IVialSortCallbacks Callbacks => state.Value.Callbacks!;

    public static void Initialize(IVialSortCallbacks callbacks)
    {
        ArgumentNullException.ThrowIfNull(callbacks);
        if (state.Value.Callbacks is not null)
        {
            Log.Warning("[VialSort] Already initialized or initializing");
            return;
        }
        // The callbacks are in place before the load starts, so a second call is turned away
        // during the load as well.
        var starting = state.Value = new() { Callbacks = callbacks };
        callbacks.LoadConfig(config =>
        {
            // A load that ends after the state was replaced belongs to an earlier start and is
            // dropped.
            if (state.Value == starting)
                Begin(config);
        });
    }

    /// <summary>Begins the run that is active afresh, without reporting a start.</summary>
    public static void ResetProgress()
    {
        Data.ResetAllData();
        if (Config is { } config)
            Data.ResetForNewEvent(config.GetEffectiveEventId() ?? "", config.startingPoints);
    }

    /// <summary>Starts the progress afresh when a run with another id has opened.</summary>
    public static void RefreshEventTransition()
    {
        // Without a schedule the configuration's own id names the run. With a schedule but no
        // active entry the id is null, and the progress stays as it is.
        var id = ActiveScheduleEntry?.eventId ?? (Config?.HasSchedule() == false ? Config.eventId : null);
        if (string.IsNullOrEmpty(id) || id == Data.CurrentEventId || !Data.Runs.MayTurnTo(id))
            return;
        // Must come before the turn, whose reset replaces the id, start and counts that the report
        // reads.
        ReportEnd(HasCompletedAllLevels);
        if (Data.Runs.TurnTo(id, () => Data.ResetForNewEvent(id, Config!.startingPoints)))
            Callbacks.TrackEventStarted(id, TotalStages);
    }

    public static bool TryGetEndedSavedEventId(out string eventId)
    {
        // Empty too while the event is locked, or when the schedule no longer has the saved run.
        eventId = IsUnlocked && Config!.GetScheduleEntry(Data.CurrentEventId) is { HasEnded: true } ? Data.CurrentEventId : "";
        return eventId.Length > 0;
    }

    /// <summary>
    /// Reports the end of the run that the progress belongs to, if it is over, and clears that progress with its points.
    /// </summary>
    public static bool TryHandleEndedSavedEvent(out EndedEventHandlingResult result)
    {
        result = default;
        if (!TryGetEndedSavedEventId(out var id))
            return false;
        // Both are read first, because marking the popup and clearing the data below would change
        // the answers.
        var (isComplete, wasShown) = (HasCompletedAllLevels, Data.HasShownEventEndedPopup(id));
        var showsPopup = !isComplete && !wasShown;
        ReportEnd(isComplete);
        if (showsPopup)
            Data.MarkEventEndedPopupShown(id);

        result = new(id, showsPopup, isComplete, wasShown, Data.ClearEndedEventData(id));
        return true;
    }

    static void Begin(VialSortConfig? config)
    {
        if (config is null)
        {
            Log.Error("[VialSort] Failed to load config");
            // A fresh state has no callbacks, so Initialize can be called again after a failed
            // load.
            state.Value = new();
            OnInitialized.Raise(false);
            return;
        }
        state.Value.Config = config;
        // The turn comes first, so that only a solved stage of the present run is resumed.
        RefreshEventTransition();
        ResumePendingCompletedLevel();
        Log.Info($"[VialSort] Initialized - Event: {config.GetEffectiveEventId()}, Level: {Data.CurrentLevel}, Points: {Points}");
        OnInitialized.Raise(true);
    }

    static void ReportEnd(bool success)
    {
        // Each end is reported once: solving the last stage reports it with success, and the mark
        // then keeps the later calls for the same id silent.
        var id = Data.CurrentEventId;
        if (id.Length == 0 || Data.HasTrackedEventEnd(id))
            return;
        Callbacks.TrackEventEnded(id, success, TotalStages, Data.TotalGuessesMade, Data.EventStartedTicks);
        Data.MarkEventEndTracked(id);
    }

    public readonly record struct EndedEventHandlingResult(
        string eventId, bool shouldShowIncompletePopup, bool completedAllLevels, bool wasAlreadyShown, bool clearedData);

    sealed class State
    {
        public IVialSortCallbacks? Callbacks { get; init; }

        public VialSortConfig? Config { get; set; }
    }
}
