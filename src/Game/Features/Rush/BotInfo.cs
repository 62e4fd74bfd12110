namespace Kestrane.Game.Features.Rush;

/// <summary>One entry of the rush's leaderboard.</summary>
public sealed record BotInfo
{
    public string botname = "";
    public float botScore;
    public float botGoalScore;

    /// <summary>Its place when it was made, which decides its goal.</summary>
    public int botRank;

    public bool isPlayer;
}
