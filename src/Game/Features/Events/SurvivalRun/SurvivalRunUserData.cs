/*
 * Keeps the run in one save file, where each property reads and writes its own key, so a change is
 * seen by the next reader without a separate load. StartRun clears the last run's progress and
 * sets InProgress; won levels and eliminations then move the counters until End stores how the run
 * finished. The manager checks whether a step is allowed, as the methods here mostly just write.
 * ResetForNewEvent empties the record when another event window begins.
 */
using Kestrane.Game.Core.Events.LiveEvents.Schedules;

namespace Kestrane.Game.Features.Events.SurvivalRun;

/// <summary>The player's run, as it is saved.</summary>
public static partial class SurvivalRunUserData
{
    public const string FILE_NAME = "survival_run";

    static readonly PerGame<SaveList<string>> nicknames = new(() => new("sr_fakeUserNicknames", FILE_NAME));

    /// <summary>
    /// The tutorial key is singled out here, which is how ResetForNewEvent can clear the rest and
    /// still keep it.
    /// </summary>
    static readonly PerGame<PeriodProgress> windows = new(() => new(
        FILE_NAME, "sr_keptPeriods", () => new(CurrentEventId, EventStartedTicks, State == SurvivalRunState.NotStarted),
        key => key is "sr_hasSeenTutorial"));

    /// <summary>The runs of earlier event windows, and the turn to another.</summary>
    public static PeriodProgress Windows => windows.Value;

    /// <summary>The event window that the run belongs to.</summary>
    public static string CurrentEventId { get => Get("sr_currentEventId", "") ?? ""; set => Set("sr_currentEventId", value); }

    public static long EventStartedTicks { get => Get("sr_eventStartedTicks", 0L); set => Set("sr_eventStartedTicks", value); }

    public static long EventEndTicks { get => Get("sr_eventEndTicks", 0L); set => Set("sr_eventEndTicks", value); }

    public static SurvivalRunState State { get => Get("sr_state", SurvivalRunState.NotStarted); set => Set("sr_state", value); }

    /// <summary>
    /// In UTC ticks. OnWordLevelCompleted compares it with the present to notice a clock that now
    /// lies before the start of the run.
    /// </summary>
    public static long RunStartedTicks { get => Get("sr_runStartedTicks", 0L); set => Set("sr_runStartedTicks", value); }

    /// <summary>
    /// Built on ClockHistory's mark and not on GameTime; CooldownRemaining subtracts the cooldown's
    /// length again to find when it began.
    /// </summary>
    public static long CooldownEndTicks { get => Get("sr_cooldownEndTicks", 0L); set => Set("sr_cooldownEndTicks", value); }

    /// <summary>How many levels of the run are won.</summary>
    public static int CurrentLevel { get => Get("sr_currentLevel", 0); set => Set("sr_currentLevel", value); }

    /// <summary>How many of them the path has shown.</summary>
    public static int LastAnimatedLevel
    {
        // With nothing stored, -1 leads to a value worked out from the won levels, which this read
        // also saves: 3 won with the last still pending gives 2, and 3 with none pending gives 3.
        get => Get("sr_lastAnimatedLevel", -1) is >= 0 and var stored
            ? stored
            : LastAnimatedLevel = Math.Max(0, CurrentLevel - (PendingResult == SurvivalRunPendingResult.LevelWon ? 1 : 0));
        set => Set("sr_lastAnimatedLevel", value);
    }

    /// <summary>The last round in which rivals left. It is saved so that a replayed animation eliminates nobody twice.</summary>
    public static int LastEliminationRound
    {
        get => Get("sr_lastEliminationRound", 0);
        set => Set("sr_lastEliminationRound", value);
    }

    public static int RevivesUsed { get => Get("sr_revivesUsed", 0); set => Set("sr_revivesUsed", value); }

    public static int TotalUsersAtStart { get => Get("sr_totalUsersAtStart", 0); set => Set("sr_totalUsersAtStart", value); }

    /// <summary>Everybody who is still in the run, the player included.</summary>
    public static int RemainingUsers { get => Get("sr_remainingUsers", 0); set => Set("sr_remainingUsers", value); }

    /// <summary>How many the eliminations steer towards; 0 for no target.</summary>
    public static int TargetSurvivors { get => Get("sr_targetSurvivors", 0); set => Set("sr_targetSurvivors", value); }

    /// <summary>
    /// Stays set until the path has shown the result or the run ends, so a result survives a
    /// restart of the game.
    /// </summary>
    public static SurvivalRunPendingResult PendingResult
    {
        get => Get("sr_pendingResult", SurvivalRunPendingResult.None);
        set => Set("sr_pendingResult", value);
    }

    public static bool HasSeenTutorial { get => Get("sr_hasSeenTutorial", false); set => Set("sr_hasSeenTutorial", value); }

    /// <summary>Whether the prize was shown.</summary>
    public static bool RewardClaimed { get => Get("sr_rewardClaimed", false); set => Set("sr_rewardClaimed", value); }

    /// <summary>Whether the prize was paid.</summary>
    public static bool RewardGranted { get => Get("sr_rewardGranted", false); set => Set("sr_rewardGranted", value); }

    /// <summary>
    /// Filled when the last level is won, before the prize is paid, so that RecoverReward still
    /// knows the amount if the payment never came.
    /// </summary>
    public static int CoinsEarnedLastRun { get => Get("sr_coinsEarned", 0); set => Set("sr_coinsEarned", value); }

    /// <summary>The names of the rivals, in the lobby's order.</summary>
    public static SaveList<string> FakeUserNicknames => nicknames.Value;

    public static void StartRun(int totalUsers, int targetSurvivors = 0)
    {
        // Must come before the new values. It leaves the nicknames alone, so the rivals named in
        // the lobby are the ones who take part.
        ClearRun();
        (RunStartedTicks, State) = (GameTime.UtcNow.Ticks, SurvivalRunState.InProgress);
        (TotalUsersAtStart, RemainingUsers, TargetSurvivors) = (totalUsers, totalUsers, targetSurvivors);
    }

    /// <summary>
    /// Both values on the right are read before anything is written: 2 won levels become 3, with
    /// that third one pending.
    /// </summary>
    public static void RecordLevelWon() => (CurrentLevel, PendingResult) = (CurrentLevel + 1, SurvivalRunPendingResult.LevelWon);

    public static void ClearPendingResult() => PendingResult = SurvivalRunPendingResult.None;

    /// <summary>
    /// The player always remains: with 5 left, eliminating 9 leaves 1.
    /// </summary>
    public static void EliminateUsers(int totalEliminated) => RemainingUsers = Math.Max(1, RemainingUsers - totalEliminated);

    public static void StartCooldown(int cooldownMinutes)
    {
        End(SurvivalRunState.OnCooldown);
        CooldownEndTicks = ClockHistory.Mark() + cooldownMinutes * TimeSpan.TicksPerMinute;
    }

    /// <summary>
    /// Does not record the payment; the manager sets RewardGranted and grants the coins in the same
    /// save transaction.
    /// </summary>
    public static void MarkWon(int coinsEarned)
    {
        End(SurvivalRunState.Won);
        CoinsEarnedLastRun = coinsEarned;
    }

    public static void MarkTimedOut() => End(SurvivalRunState.TimedOut);

    public static void ClaimReward() => RewardClaimed = true;

    public static void MarkTutorialSeen() => HasSeenTutorial = true;

    /// <summary>Forgets everything but the tutorial.</summary>
    public static void ResetForNewEvent(string newEventId)
    {
        // Has to run first, or it would wipe the new id and start time as well.
        Windows.Clear();
        (CurrentEventId, EventStartedTicks) = (newEventId, GameTime.UtcNow.Ticks);
    }

    public static void ResetAllData() => ResetForNewEvent("");

    static void ClearRun()
    {
        // LastAnimatedLevel is stored as 0 and not left unset, so its getter returns 0 without
        // working out a value.
        CurrentLevel = LastAnimatedLevel = LastEliminationRound = RevivesUsed = CoinsEarnedLastRun = 0;
        RewardClaimed = RewardGranted = false;
        ClearPendingResult();
    }

    /// <summary>
    /// Drops the pending result along with the state change, so a finished run leaves no level
    /// waiting to be shown.
    /// </summary>
    static void End(SurvivalRunState state) => (State, PendingResult) = (state, SurvivalRunPendingResult.None);

    static T? Get<T>(string key, T fallback) => SaveFileManager.Get(key, fallback, FILE_NAME);

    static void Set<T>(string key, T value) => SaveFileManager.Set(key, value, FILE_NAME);
}
