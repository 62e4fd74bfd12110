namespace Kestrane.Game.Core.Hooks;

/// <summary>
/// A way of playing beside the regular levels. One with puzzles of its own hands the game screen a <see cref="ModePuzzle"/>.
/// </summary>
public interface IGameMode
{
    /// <summary>Whether gifts and offers must leave the player alone.</summary>
    bool HoldsPopups => false;

    /// <summary>Whether an interstitial may come between levels.</summary>
    bool AllowsInterstitials => true;

    /// <summary>Writes into a level's report that it is played in this mode, if it is.</summary>
    void Describe(LevelReport report);
}
