namespace Kestrane.Game.Features.Events.Cup;

/// <summary>A simulated rival as it is saved; for a ranking, the player too.</summary>
public sealed class CupLeaderboardUser
{
    public string nickname = "";
    public int score;

    /// <summary>The score that the rival has when the cup ends.</summary>
    public int endScore;

    public string avatarId = "";
}
