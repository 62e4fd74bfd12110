using Kestrane.Game.Core.Player.Rewards;
using UserData = Kestrane.Game.Features.Events.Jigsaw.JigsawPuzzleUserData;

namespace Kestrane.Game.Features.Events.Jigsaw;

/// <summary>
/// The rules of the jigsaw: won levels pay points, a point pays for one drop of a piece, a whole picture pays its reward. Reading
/// its state is what notices that one event has given way to the next.
/// </summary>
public static partial class JigsawPuzzleManager
{
    static readonly PerGame<State> state = new(() => new());

    public static readonly Signal<bool> OnInitialized = new();

    /// <summary>Reports what a won level has added, and the new balance.</summary>
    public static readonly Signal<int, int> OnPointsEarned = new();

    public static bool IsInitialized => Config is not null;

    public static JigsawPuzzleConfig? Config => state.Value.Config;

    public static IJigsawPuzzleCallbacks? Callbacks => state.Value.Callbacks;

    public static bool IsUnlocked => Config is { } config && Callbacks!.GetPlayerLevel() >= config.unlockLevel;

    public static bool IsEventActive => HasParticipated && IsUnlocked && Config!.IsEventActive();

    public static JigsawEventState CurrentState =>
        Refreshed() is not { } config || !IsUnlocked ? JigsawEventState.Locked
        : config.IsBetweenEvents() ? JigsawEventState.BetweenEvents
        : !IsEventActive ? JigsawEventState.Expired
        : UserData.CurrentStage > config.totalStages ? JigsawEventState.Completed
        : JigsawEventState.Active;

    public static int PuzzlePoints => Refreshed() is null ? 0 : UserData.PuzzlePoints;

    public static int CurrentStageNumber => Refreshed() is null ? 0 : UserData.CurrentStage;

    /// <summary>That of the run which the progress belongs to, also when another has opened.</summary>
    public static JigsawStageDefinition? CurrentStage =>
        Refreshed()?.GetStage(UserData.CurrentStage, UserData.CurrentEventId);

    public static bool HasParticipated => Refreshed() is not null && UserData.CurrentEventId == EventId;

    static string EventId => Config?.GetEffectiveEventId() ?? "";

    public static void Initialize(IJigsawPuzzleCallbacks callbacks)
    {
        if (IsInitialized || state.Value.IsInitializing)
        {
            Log.Warning("[JigsawPuzzle] Already initialized or initializing");
            return;
        }
        ArgumentNullException.ThrowIfNull(callbacks);
        (state.Value.Callbacks, state.Value.IsInitializing) = (callbacks, true);
        callbacks.LoadConfig(config =>
        {
            state.Value.IsInitializing = false;
            if (Adopt(config))
                Log.Info($"[JigsawPuzzle] Initialized - Event: {EventId}, Stage: {CurrentStageNumber}, Points: {PuzzlePoints}");
            else
                Log.Error("[JigsawPuzzle] Failed to load config");
            OnInitialized.Raise(IsInitialized);
        });
    }

    /// <summary>Starts again with other callbacks. Listeners and stored progress stay.</summary>
    public static void ForceReinitialize(IJigsawPuzzleCallbacks callbacks)
    {
        state.Value = new();
        Initialize(callbacks);
    }

    public static void OnLevelCompleted(int levelNumber, int categoryCount)
    {
        if (IsEventActive)
            EarnPoints(Config!.CalculatePointsForLevel(categoryCount));
    }

    public static void ResetProgress()
    {
        UserData.ResetAllData();
        if (Config is { } config)
            UserData.StartEvent(EventId, config.startingPoints);
        RebuildPieceQueue();
    }

    internal static void EarnPoints(int amount)
    {
        UserData.AddPoints(amount);
        OnPointsEarned.Raise(amount, UserData.PuzzlePoints);
    }

    static bool Adopt(JigsawPuzzleConfig? config)
    {
        if (config is null)
            return false;
        state.Value.Config = config;
        RebuildPieceQueue();
        return true;
    }

    /// <summary>The configuration, after the progress has turned to the run that is open now.</summary>
    static JigsawPuzzleConfig? Refreshed()
    {
        var now = state.Value;
        if (now.Config is not { } config || now.IsRefreshing || !config.IsEventActive()
            || UserData.CurrentEventId == EventId || !UserData.Runs.MayTurnTo(EventId))
        {
            return now.Config;
        }

        // The callbacks may read the state themselves.
        now.IsRefreshing = true;
        try
        {
            BeginEvent(config, now.Callbacks!);
        }
        finally
        {
            now.IsRefreshing = false;
        }
        return config;
    }

    static void BeginEvent(JigsawPuzzleConfig config, IJigsawPuzzleCallbacks callbacks)
    {
        if (IsStageFull)
            RewardHelper.PayMissedRewards(CurrentStage!.rewards, () => Pay(CurrentStage!));
        if (UserData.CurrentEventId != "")
            callbacks.TrackEventSummary(UserData.CurrentEventId);
        var isNew = UserData.StartEvent(EventId, config.startingPoints);
        RebuildPieceQueue();
        if (!isNew || !IsUnlocked)
            return;
        callbacks.TrackAnalyticsEvent("puzzle_free_piece", new Dictionary<string, object?>
        {
            ["puzzleId"] = CurrentStage?.imageName ?? "",
            ["puzzleCollectionId"] = EventId,
            ["currentBalanceBeforeGrant"] = 0,
            ["grantedPieces"] = config.startingPoints,
        });
    }

    sealed class State
    {
        public IJigsawPuzzleCallbacks? Callbacks { get; set; }

        public JigsawPuzzleConfig? Config { get; set; }

        public bool IsInitializing { get; set; }

        public bool IsRefreshing { get; set; }

        /// <summary>The pieces that are not placed yet, as they will be offered. It is drawn anew at every start.</summary>
        public List<int> PieceQueue { get; set; } = [];
    }
}
