using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Profile;
using Run = Kestrane.Game.Features.Events.SurvivalRun.SurvivalRunUserData;

namespace Kestrane.Game.Features.Events.SurvivalRun;

/// <content>A run from the lobby to the prize.</content>
public static partial class SurvivalRunManager
{
    public static void BeginLobbyFill()
    {
        if (!IsIn(SurvivalRunState.NotStarted))
            return;

        // A game left open into a new window would else store the run under the old id, and wipe it at the next start.
        EnterCurrentEvent();
        Run.State = SurvivalRunState.WaitingForLobby;
    }

    public static void GenerateAndPersistNicknames()
    {
        if (!IsInitialized)
            return;
        var rivals = Math.Max(0, Config.totalUsersRequired - 1);
        Run.FakeUserNicknames.Clear();
        Run.FakeUserNicknames.AddRange(Enumerable.Range(0, rivals).Select(_ => NicknameGenerator.GenerateRandomName()));
    }

    public static void StartRun()
    {
        if (!IsInitialized || !Config.IsEventActive()
            || Run.State is not (SurvivalRunState.WaitingForLobby or SurvivalRunState.OnCooldown))
            return;
        if (Run.FakeUserNicknames.Count == 0)
            GenerateAndPersistNicknames();
        var (least, most) = (Config.targetSurvivorsMin, Math.Max(Config.targetSurvivorsMin, Config.targetSurvivorsMax));
        var target = Config.HasSurvivorTarget ? Rng.Shared.Range(least, most + 1) : 0;
        Run.StartRun(Config.totalUsersRequired, target);
        Run.CurrentEventId = EventId;
        if (Config.GetActiveEvent() is { } window)
            Run.EventEndTicks = window.EndTicksValue;
        Host.TrackRunStarted(EventId);
        Log.Info($"[SurvivalRun] Run started — {RemainingUsers} users, {LevelsRequired} levels required, "
            + $"target survivors: {target}");
    }

    public static void OnWordLevelCompleted(int levelNumber, int categoryCount)
    {
        if (!IsIn(SurvivalRunState.InProgress) || PendingResult == SurvivalRunPendingResult.LevelLost)
            return;

        // The run rests while the clock lies before its window.
        if (Run.RunStartedTicks > GameTime.UtcNow.Ticks && !IsInWindow)
            return;

        // A run that was completed in time stays won, however late the player looks at it.
        if (IsInWindow || IsRunComplete)
            RecordWin();
        else
            Run.MarkTimedOut();
        OnLevelResultPending.Raise();
    }

    /// <summary>Lets the rivals of a round leave, once.</summary>
    /// <param name="round">The won level, from 1; below 0 for the current one.</param>
    /// <returns>How many left, and how many icons of the crowd stand for them.</returns>
    public static (int TotalEliminated, int DisplayedEliminated) RollAndApplyEliminations(int round = -1)
    {
        round = round < 0 ? CurrentLevel : round;
        if (round <= Run.LastEliminationRound)
        {
            Log.Warning($"[SurvivalRun] RollAndApplyEliminations already fired for round {round}, skipping");
            return (0, 0);
        }
        var before = RemainingUsers;
        var eliminated = Eliminations.Roll(before, Run.TargetSurvivors, LevelsRequired - round + 1, Rng.Shared);
        Run.LastEliminationRound = round;
        Run.EliminateUsers(eliminated);
        Log.Info($"[SurvivalRun] Elimination round {round}/{LevelsRequired}: {eliminated} eliminated "
            + $"(target={Run.TargetSurvivors}), {before} → {RemainingUsers} remaining");
        return (eliminated, Eliminations.Shown(eliminated, before, Config!.displayedUserCount));
    }

    /// <summary>Takes the won levels as shown, and pays the run if they complete it.</summary>
    public static void CommitWonLevels()
    {
        if (PendingResult != SurvivalRunPendingResult.LevelWon)
            return;
        RollOpenRounds();
        if (IsRunComplete)
            FinalizeWin();
        ClearPendingResult();
    }

    public static void ClearPendingResult() => Run.ClearPendingResult();

    /// <summary>Takes the player out of the run, until the cooldown is over.</summary>
    public static void DeclineRevive()
    {
        if (!IsInitialized)
            return;
        Host.TrackRunLost(EventId, CurrentLevel);
        Run.StartCooldown(Config.cooldownMinutes);
        OnCooldownStarted.Raise();
        OnPlayerEliminated.Raise();
    }

    public static void ClearCooldown()
    {
        if (Run.State == SurvivalRunState.OnCooldown)
            (Run.State, Run.CooldownEndTicks) = (SurvivalRunState.NotStarted, 0);
    }

    /// <summary>Pays the prize; claiming it later only shows it.</summary>
    public static void FinalizeWin()
    {
        if (!IsIn(SurvivalRunState.InProgress))
            return;
        CurrencyController.WithoutReports(() => Pay($"survival_run_{EventId}"));
        Host.TrackRunWon(EventId, Run.CoinsEarnedLastRun, RemainingUsers);
        Log.Info($"[SurvivalRun] Win finalized — {Run.CoinsEarnedLastRun} coins granted immediately");
    }

    public static void ClaimReward(Action? onDismissed = null)
    {
        if (!IsInitialized || Run.RewardClaimed)
            return;
        Run.ClaimReward();
        Host.ShowRewardPopup(Run.CoinsEarnedLastRun, $"{Config.GetDisplayName()} Complete!", onDismissed);
    }

    static void RecordWin()
    {
        Run.RecordLevelWon();
        Host.TrackLevelCompleted(CurrentLevel, EventId);
        if (CurrentLevel != LevelsRequired)
            return;
        Run.CoinsEarnedLastRun = Config!.ComputePlayerReward(RemainingUsers);
        OnRunWon.Raise();
    }

    // Rounds that nobody watched count too, or closing the path early would share the pool among a hundred.
    // The winning level eliminates nobody.
    static void RollOpenRounds()
    {
        while (Run.LastEliminationRound < Math.Min(CurrentLevel, LevelsRequired - 1))
            RollAndApplyEliminations(Run.LastEliminationRound + 1);
    }

    static void Pay(string source) =>
        SaveTransaction.Run(() =>
        {
            RollOpenRounds();
            Run.MarkWon(Run.CoinsEarnedLastRun);
            Run.RewardGranted = true;
            Host.GrantCoinReward(Run.CoinsEarnedLastRun, source);
        });
}
