namespace Kestrane.Game.Core.Play.Progress;

/// <summary>The four numbers of the profile's statistics.</summary>
public sealed record PlayerStatsSummary
{
    /// <summary>The answers of all won levels.</summary>
    public int firstTryWins;

    /// <summary>Daily puzzles won.</summary>
    public int roomsCompleted;

    public int albumsCompleted;
    public int setsCompleted;
}
