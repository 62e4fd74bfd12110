using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Manager;
using static Kestrane.Game.Features.Rush.RushModePrefs;

namespace Kestrane.Game.Features.Rush;

/// <summary>
/// Runs the rush: a cooldown, then a window in which a run can be started, then the run. All of it goes by the wall clock, also
/// while the game is closed; only the bots stand still then.
/// </summary>
public sealed partial class QVRushModeController : Singleton<QVRushModeController>
{
    public static readonly Signal<bool> OnRushModeEnabled = new();
    public static readonly Signal OnRushModeStarted = new();

    /// <summary>Hands over the run's analytics record before it is sent.</summary>
    public static readonly Signal<PlayerStat> OnRushModeEnds = new();

    RushModeConfig config = new();
    string configText = "";

    /// <summary>Whether there is a config that allows a rush.</summary>
    public bool Ready { get; private set; }

    public bool RushEnabled => Ready && CurrentGameLevel >= config.StartingLevel;

    public bool HasRushModeStarted => Ready && RushModePrefs.HasRushModeStarted;

    public bool HasRushModeWindowCountdownStarted => Ready && HasTimeWindowCountdownStarted;

    /// <summary>Whether the config came from the remote text and no run has been started under it.</summary>
    public bool IsRushModeRestarted { get; private set; }

    public RushModeConfig Config => config;

    /// <summary>Of the run that is going on, or of the last one.</summary>
    public static int LatestRushScore => RushGameScore;

    /// <summary>Whole seconds; -1 outside a run.</summary>
    public int RushModeTimeLeft =>
        HasRushModeStarted
            ? config.DurationSeconds + PausedSeconds - (int)ClockHistory.Since(RushModeStartTime.Ticks).TotalSeconds
            : -1;

    static DateTime Now => GameTime.UtcNow;

    static LeaderboardBotHandler Bots => LeaderboardBotHandler.Instance;

    public static void SetCurrentLevel(int level) => CurrentGameLevel = level;

    public static int GetPlayerRank() => Bots.FindPlayerRank(LatestRushScore);

    /// <summary>That of the last run, from 0; -1 during a run.</summary>
    public static int GetPlayerFinalRank() => PlayerFinalRank;

    /// <summary>What the last run has won.</summary>
    public static RushModeConfig.Reward GetFinalReward() => PlayerReward;

    public static List<BotInfo> GetLeaderBoardData(string playerName) =>
        LeaderboardBotHandler.GetAllLeaderboardList(
            Bots.BotList, new() { botname = playerName, botScore = LatestRushScore, isPlayer = true });

    /// <summary>Pays the reward that waits, once.</summary>
    public static void CollectReward() =>
        SaveTransaction.Run(() =>
        {
            if (IsPendingRewards)
            {
                RushLog.Info("Collect Pressed!");
                CurrencyController.CreditBalance(GetFinalReward().amount, "level_end_coins");
            }

            IsPendingRewards = Prefs.HasRushLevelCompleteEventSent = false;
        });

    /// <summary>The prizes of the first places.</summary>
    public IReadOnlyList<RushModeConfig.Reward> GetRewards() => config.RankedRewards;

    /// <summary>The prize of all other places.</summary>
    public RushModeConfig.Reward GetDefaultReward() => config.ParticipationRewards;

    /// <summary>What the player's present place wins.</summary>
    public RushModeConfig.Reward GetPlayerReward() => config.RewardOf(GetPlayerRank());

    public bool ShouldShowInterstitialOnWin()
    {
        var show = !HasRushModeStarted || config.EnableInterstitial;
        RushLog.Info($"Show interstitial on rush game win? {show}");
        return show;
    }

    public bool ShouldShowRushButtonDuringCooldown() =>
        Ready && (HasRushModeStarted || HasTimeWindowCountdownStarted || QVGameManager.Instance.ShowRushBtnDuringCooldown);

    public void StartRushMode()
    {
        if (WhyNoRunStarts() is { } reason)
        {
            RushLog.Info(reason);
            return;
        }

        (RushModePrefs.HasRushModeStarted, HasTimeWindowCountdownStarted, IsRushModeRestarted) = (true, false, false);
        (RushModeStartTime, PausedSeconds, CurrentRushConfig, Prefs.RushStartedLevel) =
            (new(ClockHistory.Mark()), 0, configText, Prefs.UnlockedLevel);
        ClearResult();
        Bots.Init(loadBotState: false);
        Bots.SetGoalScore(config.ScoreGoal);
        ResumeRushGame();
        RushLog.Info($"started at {Now:u}");
        OnRushModeStarted.Raise();
    }

    public void OnRushScored(int scoreGranted)
    {
        if (HasRushModeStarted)
            RushLog.Info($"current score is {RushGameScore += scoreGranted}");
        else
            RushLog.Info(Ready ? "rush game not started or has ended, not granting rewards" : "not ready for rush game");
    }

    /// <summary>Takes the remote config, unless a run is going on: that ends under the config it began with.</summary>
    internal void InitRushModeState()
    {
        IsRushModeRestarted = !RushModePrefs.HasRushModeStarted || CurrentRushConfig.Length == 0;
        configText = IsRushModeRestarted ? QVGameManager.Instance.RushModeConfig : CurrentRushConfig;
        RushLog.Info($"Load {(IsRushModeRestarted ? "new rush config from remote" : "previous rush config")}\n {configText}");
        var read = RushModeConfig.Parse(configText);
        (config, Ready) = (read ?? new(), read is not null && (read.Enabled || !IsRushModeRestarted));
        if (Ready)
            Bots.Init(loadBotState: true);
        if (Ready && IsRushModeRestarted)
        {
            CurrentRushConfig = configText;
            Bots.SetGoalScore(config.ScoreGoal);
        }

        RushLog.Info(Ready
            ? $"Bot goal set to {LeaderboardBotHandler.GoalScore}"
            : $"disabled, reason {(read is null ? "NOT_INIT" : "DISABLED_BY_CONFIG")}");
        OnRushModeEnabled.Raise(RushEnabled);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        InitRushModeState();
        CheckRushModeStatus();
    }

    string? WhyNoRunStarts() =>
        !Ready ? "not enabled by remote config"
        : !RushEnabled ? $"current level {CurrentGameLevel}, not reaching {config.StartingLevel}"
        : HasRushModeStarted ? $"already started at {RushModeStartTime:u}"
        : IsPendingRewards ? "a new run would wipe the reward of the last"
        : null;

    void CheckToStopRushMode()
    {
        if (!HasRushModeStarted || RushModeTimeLeft > 0)
            return;

        var rank = GetPlayerRank();
        (RushModePrefs.HasRushModeStarted, HasTimeWindowCountdownStarted, PausedSeconds, CurrentRushConfig) =
            (false, false, 0, "");
        (PlayerFinalRank, PlayerReward, IsPendingRewards) = (rank, GetPlayerReward(), true);
        (Prefs.RushEndLevel, Prefs.HasRushLevelCompleteEventSent) = (Prefs.UnlockedLevel, false);
        var record = new PlayerStat(useDefaultValues: true)
        {
            type = "rush_mode_history",
            game_mode = "rush_mode",
            game_mode_2 = $"{RushGameScore}_{rank + 1}",
            score = config.DurationSeconds,
            end_state = $"{Prefs.RushStartedLevel}_{Prefs.RushEndLevel}",
            currentLevel = Prefs.UnlockedLevel,
            currentBalance = CurrencyController.GetBalance(),
        };
        OnRushModeEnds.Raise(record);
        record.SendEvent("Join Group");
        RushLog.Info("rush mode ends!");
    }
}
