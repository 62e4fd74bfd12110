using static Kestrane.Game.Features.Events.EndlessTreasure.EndlessTreasureUserData;

namespace Kestrane.Game.Features.Events.EndlessTreasure;

/// <summary>The endless treasure: a chain of free and paid deals, of which each opens the next. A run lasts one window.</summary>
public static partial class EndlessTreasureManager
{
    const string Tag = "[EndlessTreasureManager]";

    static readonly PerGame<State> state = new(() => new());

    public static readonly Signal<bool> OnInitialized = new();

    public static EndlessTreasureConfig? Config => state.Value.Config;

    public static bool IsInitialized => Config is not null;

    public static bool IsUnlocked => Config is { } config && Callbacks.GetPlayerLevel() >= config.unlockLevel;

    public static bool IsEventActive => Config?.IsEventActiveNow() == true;

    public static EndlessTreasureEventState EventState =>
        !IsUnlocked ? EndlessTreasureEventState.Locked
        : RunCompleted ? EndlessTreasureEventState.Completed
        : IsEventActive && IsInRun ? EndlessTreasureEventState.Active
        : EndlessTreasureEventState.Expired;

    public static TimeSpan TimeRemaining => Config?.GetActiveWindow()?.TimeRemaining ?? TimeSpan.Zero;

    // Not so while a clock that runs behind names a run before the player's.
    static bool IsInRun => CurrentEventId == Config!.GetEffectiveEventId();

    static IEndlessTreasureCallbacks Callbacks => state.Value.Callbacks!;

    public static void Initialize(IEndlessTreasureCallbacks callbacks)
    {
        ArgumentNullException.ThrowIfNull(callbacks);
        if (IsInitialized || state.Value.IsInitializing)
        {
            Log.Warning($"{Tag} Already initialized or initializing");
            return;
        }

        (state.Value.Callbacks, state.Value.IsInitializing) = (callbacks, true);
        Log.Info($"{Tag} Loading config...");
        callbacks.LoadConfig(OnConfigLoaded);
    }

    /// <summary>
    /// Begins the run whose window has opened while the game was running. Otherwise its deals would count for the last
    /// run, and be offered again at the next start.
    /// </summary>
    public static void FollowSchedule()
    {
        if (IsEventActive && !IsInRun)
            BeginRun();
    }

    /// <summary>True once in a run, while a free deal waits: the caller then opens the window.</summary>
    public static bool TryAutoOpen()
    {
        if (!HasUnclaimedFreeDeal() || HasSeenAutoOpen)
            return false;
        HasSeenAutoOpen = true;
        return true;
    }

    public static void OnOfferDismissed() => LastDismissedTicks = GameTime.UtcNow.Ticks;

    public static void ResetProgress()
    {
        ResetAllData();
        FollowSchedule();
    }

    static void OnConfigLoaded(EndlessTreasureConfig? config)
    {
        (state.Value.Config, state.Value.IsInitializing) = (config?.EnsureAutoSchedule(), false);
        if (config is null)
        {
            Log.Error($"{Tag} Failed to load config");
            OnInitialized.Raise(false);
            return;
        }

        CheckEventTransition();
        Log.Info($"{Tag} Initialized — eventId: {config.GetEffectiveEventId()}, state: {EventState}");
        OnInitialized.Raise(true);
    }

    static void CheckEventTransition()
    {
        if (!IsEventActive)
        {
            if (TryEndOpenRun())
                Log.Info($"{Tag} Event expired — run marked completed, analytics sent");
        }
        else if (!IsInRun)
        {
            BeginRun();
        }
        else if (WindowClosed)
        {
            ReopenRun();
        }
        else if (RunCompleted && HasUncompletedDeals())
        {
            Log.Info($"{Tag} Config changed mid-run — resetting to new run");
            StartRun(LookBack());
        }
    }

    static bool TryEndOpenRun()
    {
        if (CurrentEventId == "" || RunCompleted)
            return false;

        RunCompleted = WindowClosed = true;
        Callbacks.TrackEventCompleted(CurrentEventId, PurchasedPaidDeals.Count);
        return true;
    }

    static void BeginRun()
    {
        var runId = Config!.GetEffectiveEventId()!;
        if (!Runs.MayTurnTo(runId))
            return;
        if (TryEndOpenRun())
            Log.Info($"{Tag} Previous run ended (rolled to new event) — analytics sent for {CurrentEventId}");
        var last = LookBack();
        if (!Runs.TurnTo(runId, () => StartRun(last)))
            ReopenRun();
    }

    // What the next run needs to know of the last one, whose values are gone by then.
    static (int Paid, int Free, int NextPriceTier) LookBack() =>
        (PurchasedPaidDeals.Count, ClaimedDeals.Count, ComputeStartPriceTierIndex(TotalHistoricPaidDealCount));

    static void StartRun((int Paid, int Free, int NextPriceTier) last)
    {
        var runId = Config!.GetEffectiveEventId()!;
        StartNewRun(runId, last.Paid, last.Free, last.NextPriceTier);
        Log.Info($"{Tag} New run started — event: {runId}, priceTierIndex: {StartPriceTierIndex}");

        // A player who has paid since the last load may get another chain.
        LoadChain(() =>
        {
            FirstPaidDealPrice = ComputeFirstPaidDealPrice();
            Callbacks.TrackNewRunStarted(runId, TotalHistoricPaidDealCount, last.Paid, last.Free, FirstPaidDealPrice);
        });
    }

    // Only a wrong clock had closed its window.
    static void ReopenRun()
    {
        (RunCompleted, WindowClosed) = (RunCompleted && !WindowClosed, false);
        LoadChain();
    }

    static void LoadChain(Action? then = null) =>
        Callbacks.LoadConfig(config =>
        {
            state.Value.Config = config?.EnsureAutoSchedule() ?? Config;
            then?.Invoke();
        });

    static int ComputeStartPriceTierIndex(int prevPaidCount) =>
        LastRunPaidDealCount < prevPaidCount
            ? Math.Min(StartPriceTierIndex + 1, Math.Max(0, Callbacks.GetPriceTiers().Count - 1))
            : Math.Max(StartPriceTierIndex - 1, 0);

    static string ComputeFirstPaidDealPrice() =>
        Deals.Select(TierOf).FirstOrDefault(tier => tier is not null)?.displayPrice.TrimStart('$') ?? "0";

    sealed class State
    {
        public IEndlessTreasureCallbacks? Callbacks { get; set; }
        public EndlessTreasureConfig? Config { get; set; }
        public bool IsInitializing { get; set; }
    }
}
