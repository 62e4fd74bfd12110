namespace Kestrane.Game.Core.Player.Boosters;

/// <summary>What helps on the board.</summary>
public enum BoosterType
{
    /// <summary>Shows the next hidden letter.</summary>
    Spatula,

    /// <summary>Shows a letter that the player picks.</summary>
    Hand,

    /// <summary>Shows several letters anywhere.</summary>
    Wand,
}
