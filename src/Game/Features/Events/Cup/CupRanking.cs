namespace Kestrane.Game.Features.Events.Cup;

/// <summary>Everybody in the cup, from the first place down.</summary>
/// <param name="Entries">The rivals and the player.</param>
/// <param name="PlayerIndex">Where the player stands among them, from 0.</param>
public sealed record CupRanking(IReadOnlyList<CupLeaderboardUser> Entries, int PlayerIndex)
{
    public int Place => PlayerIndex + 1;

    public CupLeaderboardUser Player => Entries[PlayerIndex];

    /// <summary>The points that take the player past the next rival; 0 in first place.</summary>
    public int PointsToClimb => PlayerIndex == 0 ? 0 : Entries[PlayerIndex - 1].score - Player.score + 1;

    /// <summary>The sort is stable and the player comes last, so ties go to the rivals.</summary>
    public static CupRanking Of(IEnumerable<CupLeaderboardUser> rivals, CupLeaderboardUser player)
    {
        var entries = rivals.Append(player).OrderByDescending(user => user.score).ToList();
        return new(entries, entries.IndexOf(player));
    }
}
