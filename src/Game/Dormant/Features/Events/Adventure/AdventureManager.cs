/*
 * Picks the day's challenge from the weekday and turns the level results it is told of into
 * progress, rewards, failures and cooldowns. Initialize finds the config, prepares the saved data
 * and works out the state; StartChallenge must then succeed before level results count. Progress
 * and totals are saved through AdventureUserData, but CurrentState is held in memory, so after a
 * restart a running challenge is offered again with its progress kept. News goes to the callbacks
 * first and to the static signals after them.
 */
using static Kestrane.Game.Dormant.Features.Events.Adventure.AdventureChallengeState;
using static Kestrane.Game.Dormant.Features.Events.Adventure.AdventureChallengeType;
using Data = Kestrane.Game.Dormant.Features.Events.Adventure.AdventureUserData;

namespace Kestrane.Game.Dormant.Features.Events.Adventure;

/// <summary>Runs one challenge a day, chosen by the weekday. This game starts it from the console only.</summary>
public sealed class AdventureManager : AbstractSingleton<AdventureManager>
{
    const string Tag = "[DidudivoRararezad]";
    /// <summary>
    /// Stages count from 0, so -1 cannot be mistaken for one.
    /// </summary>
    const int NoStage = -1;

    public static readonly Signal<AdventureChallengeType> OnChallengeStarted = new();
    public static readonly Signal<AdventureChallengeType, int> OnChallengeCompleted = new();
    public static readonly Signal<AdventureChallengeType> OnChallengeFailed = new();
    public static readonly Signal<int, int> OnProgressUpdated = new();
    /// <summary>
    /// Raised for a paid streak stage; a lava quest reports its reward through
    /// OnChallengeCompleted.
    /// </summary>
    public static readonly Signal<int> OnRewardEarned = new();

    IAdventureCallbacks? callbacks;

    public AdventureConfig Config { get; private set; } = new();

    public bool IsInitialized { get; private set; }

    /// <summary>Null on a day without a challenge.</summary>
    public AdventureChallengeType? CurrentChallengeType { get; private set; }

    /// <summary>
    /// Changes only when a method here is called: a cooldown that has run out still reads Cooldown
    /// until CheckForAvailableChallenge or SkipCooldown.
    /// </summary>
    public AdventureChallengeState CurrentState { get; private set; }

    public bool IsChallengeActive => CurrentState == InProgress;

    /// <param name="callbacks">Without them a streak cannot leave a full stage.</param>
    /// <param name="config">By default the content's "AdventureConfig".</param>
    public void Initialize(IAdventureCallbacks? callbacks, AdventureConfig? config = null)
    {
        this.callbacks = callbacks;
        // A config passed in wins over the content's. If neither is there, the method stops before
        // it touches the save or the state.
        if ((config ?? Json.Read<AdventureConfig>(Resources.Text(nameof(AdventureConfig)))) is not { } found)
        {
            Log.Error($"{Tag} No AdventureConfig found! Create one via Assets > Create > DidudivoRararezad > Config");
            return;
        }
        // Migration comes first: the streak check must judge the migrated dates, and a later
        // migration would write the old streak over its result.
        Data.MigrateFromPlayerPrefs();
        Data.CheckAndResetDailyWinStreak();
        (Config, IsInitialized) = (found, true);
        // Has to follow the line that sets IsInitialized, or it would return at once.
        CheckForAvailableChallenge();
        Log.Info($"{Tag} Initialized");
    }

    /// <summary>Works out today's challenge and its state afresh; one that is in progress has to be started again.</summary>
    public void CheckForAvailableChallenge()
    {
        if (!IsInitialized)
            return;
        // One reading of the clock serves both weekday and date, so the two cannot fall on either
        // side of midnight.
        var now = GameTime.UtcNow;
        CurrentChallengeType = Config.GetChallengeTypeForDay(now.DayOfWeek);
        // The order of the cases matters: a challenge finished today stays Completed until
        // midnight UTC, and a cooldown holds back a lava quest but not a streak. Ticks of 0 give a
        // date in the year 1, which is never today.
        CurrentState = CurrentChallengeType switch
        {
            null => Inactive,
            _ when new DateTime(Data.LastChallengeCompletedTicks).Date == now.Date => Completed,
            LavaQuest when Data.IsInCooldown() => Cooldown,
            _ => Available,
        };
        if (CurrentState == Available)
            callbacks?.ShowChallengeButton(CurrentChallengeType!.Value, Available);
        else if (CurrentState == Cooldown)
            callbacks?.ShowCooldownUI((int)Data.GetCooldownRemaining().TotalSeconds);
        else
            callbacks?.HideChallengeButton();
    }

    /// <summary>
    /// Leaves saved progress alone, so a streak goes on from the stage and level it had reached.
    /// </summary>
    public bool StartChallenge()
    {
        if (CurrentChallengeType is not { } type || CurrentState != Available)
        {
            var reason =
                CurrentChallengeType is null ? "not initialized or no challenge available" : $"current state is {CurrentState}";
            Log.Warning($"{Tag} Cannot start challenge - {reason}");
            return false;
        }
        (CurrentState, Data.LastChallengeStartedTicks, Data.HasSeenTutorial) = (InProgress, GameTime.UtcNow.Ticks, true);
        callbacks?.OnChallengeStarted(type);
        OnChallengeStarted.Raise(type);
        return true;
    }

    /// <summary>
    /// A streak counts within its stage, a lava quest over its whole run. With the default config,
    /// three wins in the second stage give (3, 7, 1).
    /// </summary>
    public (int Current, int Total, int Stage) GetProgressInfo() => CurrentChallengeType switch
    {
        Streak => (Data.CurrentStageProgress, Config.GetLevelsForStage(Data.CurrentStage), Data.CurrentStage),
        LavaQuest => (Data.LavaQuestProgress, Config.lavaQuestLevels, NoStage),
        _ => (0, 0, NoStage),
    };

    public void OnLevelCompleted()
    {
        if (ActiveType(nameof(OnLevelCompleted)) is not { } type)
            return;
        if (type == Streak)
            Data.CurrentStageProgress++;
        else
            Data.LavaQuestProgress++;
        // Read after the count has gone up, so the win just made is included.
        var (current, total, stage) = GetProgressInfo();
        callbacks?.OnLevelCompleted(type, current, total);
        OnProgressUpdated.Raise(current, total);
        // With the default config the fifth win of stage 0 makes 5 of 5 and opens the reward game.
        // The stage is paid only when that answers, and the captured stage number lets
        // CompleteStage recognise a late answer. A lava quest has no such game and completes here,
        // at 7 of 7.
        if (current < total)
            callbacks?.ShowProgressUI(type, current, total, stage);
        else if (type == Streak)
            callbacks?.ShowRewardMiniGame(tier => CompleteStage(stage, tier));
        else
            CompleteLavaQuest();
    }

    /// <summary>
    /// A lost level leaves a streak's saved progress as it is; it only has to be started again. A
    /// lava quest loses its whole run.
    /// </summary>
    public void OnLevelFailed()
    {
        var type = ActiveType(nameof(OnLevelFailed));
        if (type == Streak)
            FailStreak(isEliminated: false);
        else if (type == LavaQuest)
            FailLavaQuest();
    }

    /// <summary>A lava quest takes no notice of it.</summary>
    public void OnLevelQuit()
    {
        if (!IsChallengeActive || CurrentChallengeType != Streak)
            return;
        // At 4 of 7 in stage 1, a quit leads to 0 in stage 1 if allowStageRestart is set,
        // otherwise to 0 in stage 0. It comes before FailStreak so that listeners find the new
        // progress.
        Data.ResetStreakProgress(fullReset: !Config.allowStageRestart);
        FailStreak(isEliminated: true);
    }

    /// <summary>Ends a cooldown at once; what that costs is the game's business.</summary>
    public void SkipCooldown()
    {
        // Only a lava quest reaches Cooldown, which is why the button below can name that type
        // outright.
        if (CurrentState != Cooldown)
            return;
        (Data.LavaQuestCooldownEndTicks, Data.LavaQuestEliminated, CurrentState) = (0, false, Available);
        callbacks?.OnCooldownEnded();
        callbacks?.ShowChallengeButton(LavaQuest, Available);
    }

    AdventureChallengeType? ActiveType(string caller)
    {
        if (!IsChallengeActive)
            Log.Warning($"{Tag} {caller} called but no active challenge");
        return IsChallengeActive ? CurrentChallengeType : null;
    }

    void CompleteStage(int stage, MiniGameRewardTier tier)
    {
        // The progress check catches what the stage number misses: a streak of a single stage
        // wraps round to stage 0, and a quit may have cleared this same stage.
        if (stage != Data.CurrentStage || Data.CurrentStageProgress == 0) // A second answer for a stage that is paid.
            return;
        // With the default config, silver in stage 1 pays 300 * 1.5 = 450, and stage 2 is the last
        // of three.
        var (reward, isLast) = (Config.CalculateReward(stage, tier), stage >= Config.TotalStages - 1);
        // The save moves on before anyone is told, so a callback that answers twice or reads the
        // progress finds the stage already paid.
        Data.TotalRewardsEarned += reward;
        (Data.CurrentStage, Data.CurrentStageProgress) = (isLast ? 0 : stage + 1, 0);
        callbacks?.OnStageCompleted(stage, reward, isLast);
        OnRewardEarned.Raise(reward);
        if (!isLast)
        {
            callbacks?.ShowProgressUI(Streak, 0, Config.GetLevelsForStage(stage + 1), stage + 1);
            return;
        }
        Data.TotalStreakChallengesCompleted++;
        Data.UpdateDailyWinStreak();
        Complete(Streak, Data.TotalRewardsEarned);
    }

    void CompleteLavaQuest()
    {
        var reward = Config.totalRewardPool / 10;
        Data.TotalLavaQuestCompleted++;
        Data.TotalRewardsEarned += reward;
        // Clears the run so that the next lava quest starts from 0.
        Data.ResetLavaQuestProgress();
        Complete(LavaQuest, reward);
    }

    /// <summary>
    /// The saved time is what keeps the challenge Completed for the rest of the UTC day, even after
    /// a restart.
    /// </summary>
    void Complete(AdventureChallengeType type, int reward)
    {
        (CurrentState, Data.LastChallengeCompletedTicks) = (Completed, GameTime.UtcNow.Ticks);
        callbacks?.OnChallengeCompleted(type, reward);
        callbacks?.HideChallengeButton();
        OnChallengeCompleted.Raise(type, reward);
    }

    /// <summary>
    /// Back to Available with no wait, so the streak can be started again the same day;
    /// isEliminated only reaches the callback.
    /// </summary>
    void FailStreak(bool isEliminated)
    {
        CurrentState = Available;
        callbacks?.OnChallengeFailed(Streak, isEliminated, 0);
        OnChallengeFailed.Raise(Streak);
    }

    /// <summary>
    /// The default 30 minutes make 1800 seconds. The end is saved as a point in time, so the wait
    /// goes on while the game is closed.
    /// </summary>
    void FailLavaQuest()
    {
        var seconds = Config.failureCooldownMinutes * 60;
        Data.TotalLavaQuestFailed++;
        (Data.LavaQuestEliminated, Data.LavaQuestProgress, CurrentState) = (true, 0, Cooldown);
        Data.LavaQuestCooldownEndTicks = GameTime.UtcNow.AddSeconds(seconds).Ticks;
        callbacks?.OnChallengeFailed(LavaQuest, isEliminated: true, seconds);
        callbacks?.ShowCooldownUI(seconds);
        OnChallengeFailed.Raise(LavaQuest);
    }
}
