namespace Kestrane.Game.Core.Hooks;

/// <summary>
/// A way of playing through the regular levels. One with levels of its own lends the game screen a <see cref="PlayedLevel"/>.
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
