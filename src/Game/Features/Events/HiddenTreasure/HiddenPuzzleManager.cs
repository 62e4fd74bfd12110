using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Features.Events.HiddenTreasure.Definitions;

namespace Kestrane.Game.Features.Events.HiddenTreasure;

/// <summary>
/// The hidden treasure: won levels pay picks, picks uncover tiles, and a stage whose gems are all found pays a reward.
/// </summary>
public static partial class HiddenPuzzleManager
{
    static readonly PerGame<State> state = new(() => new());

    public static readonly Signal<bool> OnInitialized = new();

    /// <summary>The amount and the new balance.</summary>
    public static readonly Signal<int, int> OnPicksEarned = new();

    public static readonly Signal<int> OnRewardClaimed = new();

    /// <summary>Null until the event is initialized.</summary>
    public static HiddenPuzzleConfig? Config => state.Value.Config;

    public static bool IsInitialized => Config is not null;

    public static bool IsUnlocked => Config is { } config && Callbacks!.GetPlayerLevel() >= config.unlockLevel;

    public static bool IsEventActive => IsUnlocked && IsInRun;

    public static HiddenEventState CurrentState =>
        !IsUnlocked ? HiddenEventState.Locked
        : Config!.IsBetweenEvents() ? HiddenEventState.BetweenEvents
        : !IsInRun ? HiddenEventState.Expired
        : CurrentStageNumber > Config.totalStages ? HiddenEventState.Completed
        : HiddenEventState.Active;

    public static int Picks => HiddenPuzzleUserData.Picks;

    public static int CurrentStageNumber => HiddenPuzzleUserData.CurrentStage;

    /// <summary>That of the run which the progress belongs to, also when another has opened.</summary>
    public static HiddenStageDefinition? CurrentStage =>
        Config?.GetStage(CurrentStageNumber, HiddenPuzzleUserData.CurrentEventId);

    public static bool AreAllRewardsClaimed =>
        Config is { } config
            && Enumerable.Range(1, Math.Max(0, config.totalStages)).All(HiddenPuzzleUserData.IsStageRewardClaimed);

    public static TimeSpan? TimeRemaining => Config?.GetTimeRemaining();

    public static HiddenScheduleEntry? ActiveScheduleEntry => Config?.GetActiveEvent();

    static IHiddenPuzzleCallbacks? Callbacks => state.Value.Callbacks;

    static string EffectiveEventId => Config?.GetEffectiveEventId() ?? "";

    // Not so while a clock that runs behind names a run before the player's.
    static bool IsInRun => Config?.IsEventActive() == true && HiddenPuzzleUserData.CurrentEventId == EffectiveEventId;

    public static void Initialize(IHiddenPuzzleCallbacks callbacks)
    {
        ArgumentNullException.ThrowIfNull(callbacks);
        if (IsInitialized || state.Value.IsInitializing)
        {
            Log.Warning("[HiddenPuzzle] Already initialized or initializing");
            return;
        }
        (state.Value.Callbacks, state.Value.IsInitializing) = (callbacks, true);
        callbacks.LoadConfig(OnConfigLoaded);
    }

    /// <summary>
    /// Turns to the run that has opened since the progress was stored. The game may stay open for days, so whatever adds to the
    /// progress or shows it calls this first.
    /// </summary>
    public static void FollowSchedule()
    {
        if (ActiveScheduleEntry is null || IsInRun || !HiddenPuzzleUserData.Runs.MayTurnTo(EffectiveEventId))
            return;
        SettleStage();
        if (HiddenPuzzleUserData.CurrentEventId is { Length: > 0 } left)
            Callbacks!.TrackEventSummary(left);
        HiddenPuzzleUserData.StartEvent(EffectiveEventId, Config!.GetStartingPicks(HiddenPuzzleUserData.TotalEventsParticipated));
        EnsureBoardLayout();
    }

    /// <summary>Pays the picks of a won level, and returns how many these were.</summary>
    /// <param name="categoryCount">The words that were found.</param>
    public static int OnLevelCompleted(int categoryCount)
    {
        FollowSchedule();
        if (!IsEventActive)
            return 0;
        var amount = Config!.CalculatePicksForLevel(categoryCount);
        AddPicks(amount);
        OnPicksEarned.Raise(amount, Picks);
        return amount;
    }

    /// <summary>Adds picks to the run that is open now.</summary>
    public static void AddPicks(int amount)
    {
        FollowSchedule();
        HiddenPuzzleUserData.AddPicks(amount);
    }

    /// <summary>Shows the reward of a cleared stage, and goes on to the next when the player has seen it.</summary>
    public static void ClaimStageRewardAndAdvance(int stageNumber, Action onComplete)
    {
        if (CurrentStageNumber != stageNumber || CurrentStage is not { } stage)
        {
            onComplete();
            return;
        }
        var eventId = HiddenPuzzleUserData.CurrentEventId;
        Pay(stage);
        var title = stageNumber < Config!.totalStages ? $"Stage {stageNumber} Complete!" : "Grand Prize!";
        Callbacks!.ShowRewardPopup(RewardsOf(stage), title, Advance);

        // The next run may have begun while the popup was open.
        void Advance()
        {
            if (eventId == HiddenPuzzleUserData.CurrentEventId && stageNumber == CurrentStageNumber)
                HiddenPuzzleUserData.AdvanceToNextStage();
            EnsureBoardLayout();
            onComplete();
        }
    }

    public static Picture? LoadSprite(string? name) => Callbacks?.LoadSprite(name);

    public static HiddenDoorDefinition? LoadPrefab(string? name) => Callbacks?.LoadPrefab(name);

    public static void ReleaseSprites() => Callbacks?.ReleaseSprites();

    public static void ResetProgress()
    {
        HiddenPuzzleUserData.ResetAllData();
        if (Config is { } config)
            HiddenPuzzleUserData.StartEvent(EffectiveEventId, config.startingPicks);
        EnsureBoardLayout();
    }

    static void OnConfigLoaded(HiddenPuzzleConfig? config)
    {
        (state.Value.Config, state.Value.IsInitializing) = (config, false);
        if (config is null)
        {
            Log.Error("[HiddenPuzzle] Failed to load config");
            OnInitialized.Raise(false);
            return;
        }
        FollowSchedule();
        EnsureBoardLayout();
        Log.Info($"[HiddenPuzzle] Initialized - Event: {EffectiveEventId}, Stage: {CurrentStageNumber}, Picks: {Picks}");
        OnInitialized.Raise(true);
    }

    static List<RewardItem> RewardsOf(HiddenStageDefinition stage) => [.. (stage.rewards ?? []).OfType<RewardItem>()];

    // Once, and before anything is celebrated: the window may be closed meanwhile, or the run end.
    static void Pay(HiddenStageDefinition stage)
    {
        var (number, rewards) = (stage.stageNumber, RewardsOf(stage));
        if (HiddenPuzzleUserData.IsStageRewardClaimed(number))
            return;
        SaveTransaction.Run(() =>
        {
            HiddenPuzzleUserData.ClaimStageReward(number);
            Callbacks!.TrackStageCompleted(number, rewards);
            Callbacks.GrantRewards(rewards, "hidden_puzzle");
        });
        OnRewardClaimed.Raise(number);
    }

    // The run may have ended between the last gem and its reward.
    static void SettleStage()
    {
        if (CurrentStage is not { } stage || StoredBoard(stage) is not { } board)
            return;
        CurrentLayout = board;
        if (AreAllTreasuresFound())
            RewardHelper.PayMissedRewards(RewardsOf(stage), () => Pay(stage));
    }

    sealed class State
    {
        public IHiddenPuzzleCallbacks? Callbacks { get; set; }
        public HiddenPuzzleConfig? Config { get; set; }
        public HiddenBoardLayout? Layout { get; set; }
        public bool IsInitializing { get; set; }
    }
}
