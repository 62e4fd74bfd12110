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
        : IsEventActive ? EndlessTreasureEventState.Active
        : EndlessTreasureEventState.Expired;

    public static TimeSpan TimeRemaining => Config?.GetTimeRemaining() ?? TimeSpan.Zero;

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
        callbacks.LoadConfig(OnConfigLoaded);
    }

    /// <summary>
    /// Begins the run whose window has opened while the game was running. Its deals would else be taken in the name of the last
    /// run, and be offered again at the next start.
    /// </summary>
    public static void FollowSchedule()
    {
        if (IsEventActive && CurrentEventId != Config!.GetEffectiveEventId())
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

        if (!IsEventActive)
            EndOpenRun();
        else if (CurrentEventId != config.GetEffectiveEventId() || (RunCompleted && HasUncompletedDeals()))
            BeginRun();
        Log.Info($"{Tag} Initialized — eventId: {config.GetEffectiveEventId()}, state: {EventState}");
        OnInitialized.Raise(true);
    }

    static void EndOpenRun()
    {
        if (CurrentEventId == "" || RunCompleted)
            return;
        RunCompleted = true;
        Callbacks.TrackEventCompleted(CurrentEventId, PurchasedPaidDeals.Count);
    }

    static void BeginRun()
    {
        var runId = Config!.GetEffectiveEventId()!;
        EndOpenRun();
        StartNewRun(runId, NextStartPriceTierIndex());
        Log.Info($"{Tag} New run started — event: {runId}, priceTierIndex: {StartPriceTierIndex}");

        // The player's new standing may call for another chain.
        Callbacks.LoadConfig(config =>
        {
            state.Value.Config = config?.EnsureAutoSchedule() ?? Config;
            var firstTier = Deals.Select(TierOf).FirstOrDefault(tier => tier is not null);
            FirstPaidDealPrice = firstTier?.DisplayPrice.TrimStart('$') ?? "0";
            Callbacks.TrackNewRunStarted(
                runId, TotalHistoricPaidDealCount, LastRunPaidDealCount, LastRunFreeClaimedCount, FirstPaidDealPrice);
        });
    }

    static int NextStartPriceTierIndex() =>
        LastRunPaidDealCount < TotalHistoricPaidDealCount
            ? Math.Min(StartPriceTierIndex + 1, Math.Max(0, Callbacks.GetPriceTiers().Count - 1))
            : Math.Max(StartPriceTierIndex - 1, 0);

    sealed class State
    {
        public IEndlessTreasureCallbacks? Callbacks { get; set; }
        public EndlessTreasureConfig? Config { get; set; }
        public bool IsInitializing { get; set; }
    }
}
