/*
 * Starts live events in a fixed order and tells listeners how each start ended. Start loads the
 * level gates and then walks the events; TryInitializeGatedSystems repeats the walk when the
 * player may have reached more gates. Each step checks the event's state and level, then hands it
 * to the host, whose answer arrives through a callback or the event's own signal and ends in
 * OnEventInitialized. A game must install its Host before Start, because the default host lists no
 * events. Configuration, host, disabled flags and waiting listeners share one State per game.
 */
using System.Text.Json;
using Kestrane.Game.Core.Player.Rewards.Chests;
using Kestrane.Services.RemoteConfig;

namespace Kestrane.Game.Core.Events.LiveEvents;

/// <summary>
/// Starts the live events that the player's level allows, through the game's host, and answers for their state.
/// </summary>
public static partial class EventSystemManager
{
    public const string REMOTE_CONFIG_KEY = "EventSystemConfig";

    static readonly PerGame<State> state = new(() => new());

    /// <summary>Raised with an event and whether it has started. Every later pass reports running events again.</summary>
    public static readonly Signal<EventType, bool> OnEventInitialized = new();

    public static EventSystemConfig Config => state.Value.Config;

    public static IEventSystemHost Host
    {
        get => state.Value.Host;
        set => state.Value.Host = value;
    }

    public static int GetPlayerLevel() => Host.GetPlayerLevel();

    /// <summary>
    /// A type that was never set counts as enabled.
    /// </summary>
    public static bool IsEventDisabled(EventType type) => state.Value.Disabled.GetValueOrDefault(type);

    /// <summary>
    /// A disabled event answers false here even while its manager runs, and so do the two queries
    /// below.
    /// </summary>
    public static bool IsInitialized(EventType type) => !IsEventDisabled(type) && Find(type)?.IsInitialized() == true;

    public static bool IsEventActive(EventType type) => !IsEventDisabled(type) && Find(type)?.IsActive() == true;

    public static bool IsUnlocked(EventType type) => !IsEventDisabled(type) && Find(type)?.IsUnlocked() == true;

    /// <summary>
    /// Null when the host does not list the type; if it lists one twice, the first counts.
    /// </summary>
    public static LiveEvent? Find(EventType type) => Host.Events.FirstOrDefault(known => known.Type == type);

    /// <summary>Reads the minimum levels, installs the chests and starts the events.</summary>
    public static void Start()
    {
        // The levels must be loaded before the walk, which compares the player's level with them.
        LoadConfig(ConfigurationService.GetValue(REMOTE_CONFIG_KEY));
        ChestManager.InitializeStandalone();
        Say("Starting initialization of all event systems...");
        Walk(EventType.StampCollection, EventType.JigsawPuzzle);
    }

    /// <summary>Starts the events whose level the player has reached since.</summary>
    public static void TryInitializeGatedSystems() => Walk(EventType.JigsawPuzzle, EventType.StampCollection);

    /// <summary>
    /// Replaces the whole configuration. Malformed JSON is logged and leads to the defaults, as
    /// does a result of null, so levels from an earlier load do not survive.
    /// </summary>
    public static void LoadConfig(string? json)
    {
        EventSystemConfig? remote = null;
        try
        {
            remote = Json.Read<EventSystemConfig>(json);
        }
        catch (JsonException e)
        {
            Log.Warning($"[EventSystemManager] Failed to load Remote Config: {e.Message}");
        }

        state.Value.Config = remote ?? EventSystemConfig.CreateDefault();
        Say(remote is null
            ? "Using default config"
            : $"Loaded config from Remote Config: BP>={remote.battlePassMinLevel}, Jigsaw>={remote.jigsawPuzzleMinLevel}, "
                + $"Stamps>={remote.stampCollectionMinLevel}, Cup>={remote.cupModeMinLevel}");
    }

    /// <summary>
    /// The callers choose who follows the battle pass: Start puts stamps before the jigsaw, and
    /// TryInitializeGatedSystems does the reverse.
    /// </summary>
    static void Walk(EventType second, EventType third)
    {
        EventType[] beforeCombo =
        [
            EventType.BattlePass, second, third, EventType.CupMode,
            EventType.VialSort, EventType.SurvivalRun, EventType.HiddenPuzzle,
        ];
        Array.ForEach(beforeCombo, Step);
        Host.InitializeComboStreak();
        // Among the declared types only EndlessTreasure is left for this loop, so it starts after
        // the combo streak. A newly added type would also land here, sorted by its enum value.
        foreach (var other in Host.Events.Select(known => known.Type).Except(beforeCombo).Order())
            Step(other);
    }

    // One event that fails must not keep those behind it from starting.
    static void Step(EventType type)
    {
        // A type that the host does not list is passed over without a log line or a signal.
        if (Find(type) is { } liveEvent)
            Log.Guard("[EventSystemManager]", () => Step(liveEvent));
    }

    /// <summary>
    /// The order of the tests matters. The cup skips the "already initialized" answer so that
    /// StartCup can configure it again on each pass. An event below its level is only logged: at
    /// level 13 a gate of 14 raises no signal, and a later pass at 14 goes on to the start.
    /// </summary>
    static void Step(LiveEvent liveEvent)
    {
        var type = liveEvent.Type;
        if (type == EventType.EndlessTreasure && IsEventDisabled(type))
            Report(type, false, "skipped — disabled by game configuration");
        else if (type != EventType.CupMode && liveEvent.IsInitialized() && !Host.ShouldReinitialize(liveEvent))
            Report(type, true, "already initialized");
        else if (GetPlayerLevel() < MinLevelOf(liveEvent))
            Say($"{type} skipped — player level {GetPlayerLevel()} < {MinLevelOf(liveEvent)}");
        else if (type == EventType.CupMode)
            StartCup(liveEvent);
        else
            HandOver(liveEvent);
    }

    // The manager may report within the host's call, so the listener comes first.
    static void HandOver(LiveEvent liveEvent)
    {
        // Drops a listener left by an earlier pass that got no answer, or one result would be
        // reported twice.
        StopWaiting(liveEvent);
        // The delegate is kept because StopWaiting must remove the very one that was added.
        var listener = state.Value.Waiting[liveEvent.Type] = success => Finish(liveEvent, success);
        liveEvent.OnInitialized?.Add(listener);
        var isTaken = Host.TryInitialize(liveEvent, listener);
        // After a refusal no answer is due, so the listener goes and no result is raised.
        if (!isTaken)
            StopWaiting(liveEvent);
        Say($"{liveEvent.Type} {(isTaken ? "initialization handed to host" : "skipped — no host override registered")}");
    }

    /// <summary>
    /// The cup's state is read right after the host's call, so the callback does nothing. If the
    /// host refuses but the cup exists, it is configured and reported as started; otherwise
    /// listeners hear nothing.
    /// </summary>
    static void StartCup(LiveEvent cup)
    {
        if (Host.TryInitialize(cup, _ => { }))
        {
            Report(cup.Type, cup.IsInitialized(), $"initialization handed to host (available={cup.IsInitialized()})");
        }
        else if (cup.IsInitialized())
        {
            cup.Configure?.Invoke();
            OnEventInitialized.Raise(cup.Type, true);
        }
        else
        {
            Say("CupMode not yet available; it will be started by its own scene object");
        }
    }

    static void Finish(LiveEvent liveEvent, bool success)
    {
        // Must precede the report: a listener that begins another pass may register a new wait,
        // which a later removal would delete.
        StopWaiting(liveEvent);
        var isPass = liveEvent.Type == EventType.BattlePass;
        // The chests are initialized again once the battle pass has answered, successfully or not,
        // and before listeners are told.
        if (isPass)
            ChestManager.InitializeStandalone();
        Report(liveEvent.Type, success, isPass ? $"initialized by host: {success}" : $"initialized: {success}");
    }

    /// <summary>
    /// Does nothing when no listener waits, so it may be called before, during or after a start.
    /// </summary>
    static void StopWaiting(LiveEvent liveEvent)
    {
        if (state.Value.Waiting.Remove(liveEvent.Type, out var listener))
            liveEvent.OnInitialized?.Remove(listener);
    }

    /// <summary>
    /// The configured level is only a proposal; the host's answer decides.
    /// </summary>
    static int MinLevelOf(LiveEvent liveEvent) => Host.GetUnlockLevel(liveEvent, Config.MinLevelOf(liveEvent.Type));

    static void Report(EventType type, bool success, string what)
    {
        Say($"{type} {what}");
        OnEventInitialized.Raise(type, success);
    }

    static void Say(string message) => Log.Info($"[EventSystemManager] {message}");

    sealed class State
    {
        public EventSystemConfig Config { get; set; } = new();

        public IEventSystemHost Host { get; set; } = new EventSystemHostBase();

        public Dictionary<EventType, bool> Disabled { get; } = [];

        /// <summary>
        /// Holds at most one listener per type, from the hand-over until an answer, a refusal or
        /// the next attempt.
        /// </summary>
        public Dictionary<EventType, Action<bool>> Waiting { get; } = [];
    }
}
