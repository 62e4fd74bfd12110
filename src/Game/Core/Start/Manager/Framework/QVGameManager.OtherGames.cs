namespace Kestrane.Game.Core.Start.Manager.Framework;

/// <content>Settings of the studio's games with online matches. They have no remote key, and this game reads none.</content>
public abstract partial class QVGameManager<T>
{
    public int MaxMatchmakingPing { get; init; } = 90;

    public float GeneralTrophyRangeSearchModifier { get; init; } = 1.5f;

    public bool EnableReplayAsAI { get; init; } = true;

    public bool StreakModifiesCassetteSelection { get; init; } = true;

    public int BoostLimit { get; init; } = 2;

    public int EasyMatchupsOnReturn { get; init; } = 2;

    public int HoursAwayForEasyMatchups { get; init; } = 38;

    public int LeaderboardsEnabled { get; init; } = 1;
}
