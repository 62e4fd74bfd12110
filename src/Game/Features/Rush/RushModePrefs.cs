using System.Text.Json;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Features.Rush;

/// <summary>What is stored of the rush: a race for as many words as possible within a time.</summary>
public static class RushModePrefs
{
    static readonly DateTime longAgo = new(2024, 4, 1, 0, 0, 0, DateTimeKind.Utc);

    extension(QVGameManager game)
    {
        /// <summary>The <see cref="Rush.RushModeConfig"/> as JSON.</summary>
        public string RushModeConfig => game.Configuration.Get<string>(RushFeature.ConfigKey);

        public bool ShowRushBtnDuringCooldown => game.Configuration.Get<bool>(RushFeature.ShowInCooldownKey);
    }

    public static bool HasRushModeStarted
    {
        get => QVPrefs.GetBool("HasStartedRush");
        set => QVPrefs.SetBool("HasStartedRush", value);
    }

    /// <summary>Whether a run can be started now.</summary>
    public static bool HasTimeWindowCountdownStarted
    {
        get => QVPrefs.GetBool("HasTimeWindowCountdownStarted");
        set => QVPrefs.SetBool("HasTimeWindowCountdownStarted", value);
    }

    /// <summary>When the last window opened; the cooldown counts from it.</summary>
    public static DateTime TimeWindowCountdownStartTime
    {
        get => QVPrefs.GetDate("TimeWindowCountdownStartTime", longAgo);
        set => QVPrefs.SetDate("TimeWindowCountdownStartTime", value);
    }

    public static DateTime RushModeStartTime
    {
        get => QVPrefs.GetDate("RushModeStartTime", longAgo);
        set => QVPrefs.SetDate("RushModeStartTime", value);
    }

    /// <summary>The config that a run was started under, and ends under.</summary>
    public static string CurrentRushConfig
    {
        get => QVPrefs.GetString("CurrentPlayingRushMode") ?? "";
        set => QVPrefs.SetString("CurrentPlayingRushMode", value);
    }

    public static int RushGameScore { get => QVPrefs.GetInt("rush_score"); set => QVPrefs.SetInt("rush_score", value); }

    public static int RushGameCount { get => QVPrefs.GetInt("RUSH_GAME_COUNT"); set => QVPrefs.SetInt("RUSH_GAME_COUNT", value); }

    /// <summary>Counted from 0; -1 during a run.</summary>
    public static int PlayerFinalRank
    {
        get => QVPrefs.GetInt("RUSH_FINAL_RANK");
        set => QVPrefs.SetInt("RUSH_FINAL_RANK", value);
    }

    public static int CurrentGameLevel { get => QVPrefs.GetInt("CURRENT_LEVEL"); set => QVPrefs.SetInt("CURRENT_LEVEL", value); }

    /// <summary>They lengthen the run and the cooldown.</summary>
    public static int PausedSeconds { get => QVPrefs.GetInt("PAUSED_TIME"); set => QVPrefs.SetInt("PAUSED_TIME", value); }

    /// <summary>Whether the reward of a finished run waits to be collected.</summary>
    public static bool IsPendingRewards
    {
        get => QVPrefs.GetBool("PENDING_REWARDS");
        set => QVPrefs.SetBool("PENDING_REWARDS", value);
    }

    public static RushModeConfig.Reward PlayerReward
    {
        get
        {
            try
            {
                return Json.Read<RushModeConfig.Reward>(QVPrefs.GetString("RUSH_REWARDS")) ?? new();
            }
            catch (JsonException e)
            {
                RushLog.Error($"can't parsing rewards {e.Message}");
                return new();
            }
        }

        set => QVPrefs.SetString("RUSH_REWARDS", Json.Write(value, skipNulls: true));
    }

    /// <summary>Forgets the last run's result.</summary>
    public static void ClearResult() => (RushGameScore, RushGameCount, PlayerFinalRank, PlayerReward) = (0, 0, -1, new());
}
