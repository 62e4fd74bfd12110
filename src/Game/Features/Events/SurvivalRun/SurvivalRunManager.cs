using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Rewards;
using Run = Kestrane.Game.Features.Events.SurvivalRun.SurvivalRunUserData;

namespace Kestrane.Game.Features.Events.SurvivalRun;

/// <summary>
/// The survival run: the player wins a row of levels while simulated rivals drop out, and the survivors share a pool of coins.
/// This part starts the event and tells its state; the other one moves the run.
/// </summary>
public static partial class SurvivalRunManager
{
    /// <summary>The news that a run has ended with its window, and in which state.</summary>
    public const string EndNews = "survival_run_end";

    /// <summary>Reports whether a configuration could be loaded.</summary>
    public static readonly Signal<bool> OnInitialized = new();

    public static readonly Signal OnLevelResultPending = new();
    public static readonly Signal OnPlayerEliminated = new();
    public static readonly Signal OnRunWon = new();
    public static readonly Signal OnCooldownStarted = new();

    /// <summary>Raised when the player leaves the run's screens.</summary>
    public static readonly Signal OnPopupDismissed = new();

    static readonly PerGame<ISurvivalRunCallbacks?> callbacks = new(() => null);
    static readonly PerGame<SurvivalRunConfig?> config = new(() => null);

    /// <summary>Null until the event is initialized.</summary>
    public static SurvivalRunConfig? Config => config.Value;

    [System.Diagnostics.CodeAnalysis.MemberNotNullWhen(true, nameof(Config))]
    public static bool IsInitialized => Config is not null;

    public static bool IsUnlocked => IsInitialized && Host.GetPlayerLevel() >= Config.unlockLevel;

    public static bool IsEventActive => IsUnlocked && IsInWindow;

    public static int CurrentLevel => Run.CurrentLevel;

    public static int RemainingUsers => Run.RemainingUsers;

    public static SurvivalRunPendingResult PendingResult => Run.PendingResult;

    public static int LevelsRequired => Config?.levelsRequired ?? 0;

    /// <summary>Whether all levels are won and the prize is still to be paid.</summary>
    public static bool IsRunComplete => IsIn(SurvivalRunState.InProgress) && CurrentLevel >= LevelsRequired;

    public static TimeSpan? EventTimeRemaining => IsInitialized && IsInWindow ? Config.GetTimeRemaining() : null;

    public static TimeSpan? CooldownRemaining
    {
        get
        {
            if (!IsIn(SurvivalRunState.OnCooldown))
                return null;
            var length = TimeSpan.FromMinutes(Config!.cooldownMinutes);
            var passed = ClockHistory.Since(Run.CooldownEndTicks - length.Ticks);
            return passed < length ? length - passed : TimeSpan.Zero;
        }
    }

    /// <summary>Reading it ends a cooldown that has run out.</summary>
    public static SurvivalRunEventState EventState
    {
        get
        {
            if (!IsUnlocked)
                return SurvivalRunEventState.Locked;
            if (CooldownRemaining == TimeSpan.Zero)
                ClearCooldown();
            return Run.State switch
            {
                SurvivalRunState.TimedOut => SurvivalRunEventState.TimedOut,
                SurvivalRunState.Won => SurvivalRunEventState.Won,
                SurvivalRunState.OnCooldown => SurvivalRunEventState.OnCooldown,
                _ when IsInWindow => SurvivalRunEventState.Active,
                _ => Config!.IsBetweenEvents() ? SurvivalRunEventState.BetweenEvents : SurvivalRunEventState.Expired,
            };
        }
    }

    static ISurvivalRunCallbacks Host => callbacks.Value!;

    static string EventId => Config!.GetEffectiveEventId() ?? "";

    // Not so while a clock that runs behind names a window before the player's.
    static bool IsInWindow => Config!.IsEventActive() && Run.CurrentEventId == EventId;

    public static void Initialize(ISurvivalRunCallbacks callbacks)
    {
        if (SurvivalRunManager.callbacks.Value is not null)
        {
            Log.Warning("[SurvivalRun] Already initialized or initializing");
            return;
        }
        ArgumentNullException.ThrowIfNull(callbacks);
        SurvivalRunManager.callbacks.Value = callbacks;
        callbacks.LoadConfig(Begin);
    }

    /// <summary>
    /// Ends the run whose window has closed while the game was left open. A complete run is shown and paid first.
    /// </summary>
    public static void FollowSchedule()
    {
        if (IsUnlocked && !IsRunComplete)
            EnterCurrentEvent();
    }

    public static void Cleanup() => (callbacks.Value, config.Value) = (null, null);

    public static void NotifyPopupDismissed() => OnPopupDismissed.Raise();

    static bool IsIn(SurvivalRunState state) => IsInitialized && Run.State == state;

    static void Begin(SurvivalRunConfig? loaded)
    {
        if (loaded is null)
        {
            Log.Error("[SurvivalRun] Failed to load config");
            Cleanup();
        }
        else
        {
            config.Value = loaded;
            RecoverReward();
            EnterCurrentEvent();
            Log.Info($"[SurvivalRun] Initialized — EventId: {EventId}, State: {Run.State}, Level: {CurrentLevel}");
        }
        OnInitialized.Raise(IsInitialized);
    }

    // Every window starts the player afresh, and so does the time after it, unless a wrong clock only leads back into it.
    static void EnterCurrentEvent()
    {
        var id = EventId;
        if (Run.CurrentEventId == id || !Run.Windows.MayTurnTo(id))
            return;
        PlayMark.Ignore(() => SaveTransaction.Run(() =>
        {
            TellOfEnd();
            if (Run.CurrentEventId.Length > 0)
                Host.TrackRunLost(Run.CurrentEventId, CurrentLevel);
            Run.Windows.TurnTo(id, () => Run.ResetForNewEvent(id));
        }));
    }

    static void TellOfEnd()
    {
        if (Run.State == SurvivalRunState.Won && !Run.RewardClaimed)
        {
            Run.ClaimReward();
            RewardHelper.ShowMissedRewards([new("coins", Run.CoinsEarnedLastRun)]);
        }
        else if (Run.State is SurvivalRunState.InProgress or SurvivalRunState.TimedOut)
        {
            News.Add(EndNews, Run.State);
        }
    }

    // Pays a win that would otherwise be lost: one marked as won, or one the player has not seen before its window ended.
    static void RecoverReward()
    {
        var isWon = Run.State == SurvivalRunState.Won || (IsRunComplete && Run.CurrentEventId != EventId);
        if (!isWon || Run.RewardGranted || Run.CoinsEarnedLastRun < 1)
            return;
        PlayMark.Ignore(() => Pay($"survival_run_{Run.CurrentEventId}_recovery"));
        Log.Info($"[SurvivalRun] Recovery: granted {Run.CoinsEarnedLastRun} unclaimed coins from won run");
    }
}
