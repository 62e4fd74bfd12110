using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Lives;
using Kestrane.Game.Core.Player.Profile;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Packs;

namespace Kestrane.Game.Features.Events.Cup;

/// <summary>The current or last cup, as it is saved.</summary>
public static class CupModeUserData
{
    public const string CUP_MODE_FILE_NAME = "cup_data";

    public const int UnlimitedLivesMinutes = 30;

    /// <summary>Raised when scores have changed, and when they become final.</summary>
    public static readonly Signal OnRankUpdated = new();

    static readonly PerGame<SaveList<CupLeaderboardUser>> rivals = new(() => new("lb_users", CUP_MODE_FILE_NAME));

    public static CupModeState CurrentState
    {
        get => Get<CupModeState>("cup_state");
        private set => Set("cup_state", value);
    }

    public static long CupStartTicks { get => Get<long>("cup_start"); set => Set("cup_start", value); }

    public static long CupEndTicks { get => Get<long>("cup_end"); set => Set("cup_end", value); }

    public static long CooldownEndTicks { get => Get<long>("cooldown_end"); set => Set("cooldown_end", value); }

    /// <summary>The player's score: the words of the levels won during the cup.</summary>
    public static int UserCollected { get => Get<int>("user_collected"); set => Set("user_collected", value); }

    /// <summary>Rises with the score; only analytics reads it.</summary>
    public static int UserValidSets { get => Get<int>("user_valid_sets"); set => Set("user_valid_sets", value); }

    public static bool RewardClaimed { get => Get<bool>("reward_claimed"); set => Set("reward_claimed", value); }

    /// <summary>The rivals: the strong ones first.</summary>
    public static SaveList<CupLeaderboardUser> LeaderboardUsers => rivals.Value;

    public static CupRanking Ranking => RankingWith(UserCollected);

    /// <summary>Until the cup ends, or else until the next one may start.</summary>
    public static TimeSpan TimeLeft =>
        new((CurrentState == CupModeState.InProgress ? CupEndTicks : CooldownEndTicks) - CupStartTicks - TimeSinceCupStart);

    public static long TimeSinceCupStart => ClockHistory.Since(CupStartTicks).Ticks;

    public static long TotalCupTime => Math.Max(1, CupEndTicks - CupStartTicks);

    /// <summary>0 at the start of the cup and 1 at its end; more after it.</summary>
    public static float CupProgress => (float)TimeSinceCupStart / TotalCupTime;

    public static bool IsCupOver => TimeSinceCupStart > CupEndTicks - CupStartTicks;

    /// <summary>Place and both counters, as analytics has them.</summary>
    public static string Summary => $"{Ranking.Place}_{UserValidSets}_{UserCollected}";

    /// <summary>Where the player would stand with a score.</summary>
    public static CupRanking RankingWith(int score) =>
        CupRanking.Of(LeaderboardUsers, new() { nickname = PlayerProfile.Nickname, score = score });

    public static void StartCup(CupModeConfig config)
    {
        UserCollected = UserValidSets = 0;
        CupStartTicks = ClockHistory.Mark();
        CupEndTicks = CupStartTicks + config.eventDurationInSeconds * TimeSpan.TicksPerSecond;
        CooldownEndTicks = CupEndTicks + config.eventCooldownInSeconds * TimeSpan.TicksPerSecond;
        (CurrentState, RewardClaimed) = (CupModeState.InProgress, false);
        LeaderboardUsers.Clear();
        AddRivals(config.leaderboardGoodUsers, config.leaderboardGoodScoreMin, config.leaderboardGoodScoreMax);
        AddRivals(config.leaderboardBadUsers, config.leaderboardBadScoreMin, config.leaderboardBadScoreMax);
        LifeManager.Instance.GrantUnlimitedLives(UnlimitedLivesMinutes);
    }

    /// <summary>Moves the rivals along a straight line to their end scores, in whole intervals.</summary>
    public static void UpdateLeaderboard(int updateIntervalSeconds)
    {
        var interval = updateIntervalSeconds * TimeSpan.TicksPerSecond;
        var played = TimeSinceCupStart / interval * interval;
        var progress = IsCupOver ? 1 : Math.Clamp((float)played / TotalCupTime, 0, 1);
        foreach (var rival in LeaderboardUsers)
            rival.score = (int)(progress * rival.endScore);
        LeaderboardUsers.MarkDirtyAndSave();
        OnRankUpdated.Raise();
    }

    /// <summary>Pays the prize of the player's place, once for a cup.</summary>
    /// <param name="buttonText">What the button says below the prize.</param>
    /// <returns>The prize, which beyond the first places is empty; null when the cup was settled before.</returns>
    public static RewardItem[]? GrantPrize(string buttonText = "CONTINUE")
    {
        if (RewardClaimed)
            return null;
        var prize = CupModeController.GetRewardItems().Skip(Ranking.PlayerIndex).Take(1).ToArray();
        PlayMark.Ignore(() => SaveTransaction.Run(() =>
        {
            RewardClaimed = true;
            foreach (var pack in prize)
            {
                PackInventory.Award(CupModeConfig.GetPrizePackType(pack.itemId), PackAcquisitionSource.CupMode);
                News.Add(CupPrize.News, new CupPrize(Ranking.Place, pack, buttonText));
            }
        }));
        return prize;
    }

    /// <summary>
    /// Moves the cup to where it is by now. One that only a wrong clock had ended goes on, and a prize that it has paid remains its
    /// only one.
    /// </summary>
    /// <returns>Whether its state has changed.</returns>
    public static bool FollowClock()
    {
        var (before, now) = (CurrentState, StateAt(TimeSinceCupStart));
        if (now == before)
            return false;
        if (now == CupModeState.InProgress)
            RewardClaimed = RewardClaimed && Ranking.PlayerIndex < CupModeController.GetRewardItems().Count;
        CurrentState = now;
        return true;
    }

    public static void Reset() => (CurrentState, CupEndTicks, CooldownEndTicks) = (CupModeState.NotStarted, 0, 0);

    // A clock that goes back by a moment resumes nothing.
    static CupModeState StateAt(long time) =>
        time <= CupEndTicks - CupStartTicks - (CurrentState == CupModeState.InProgress ? 0 : TimeSpan.TicksPerMinute)
            ? CupModeState.InProgress
        : time <= CooldownEndTicks - CupStartTicks || (CurrentState != CupModeState.NotStarted && !RewardClaimed)
            ? CupModeState.OnCooldown
        : CupModeState.NotStarted;

    static void AddRivals(int count, int least, int most)
    {
        AvatarProvider.LoadAllAvatars();
        LeaderboardUsers.AddRange(
            from _ in Enumerable.Range(0, Math.Max(0, count))
            let name = NicknameGenerator.GenerateRandomName()
            select new CupLeaderboardUser
            {
                nickname = name,
                endScore = Rng.Shared.Range(least, most + 1),
                avatarId = AvatarProvider.GetRandomAvatarId(name),
            });
    }

    static T Get<T>(string key)
        where T : struct => SaveFileManager.Get<T>(key, default, CUP_MODE_FILE_NAME);

    static void Set<T>(string key, T value) => SaveFileManager.Set(key, value, CUP_MODE_FILE_NAME);
}
