namespace Kestrane.Game.Core.Hooks;

/// <summary>The screens of features that the word game and the game manager lead to.</summary>
public enum Destination
{
    StarterPack,

    /// <summary>What helps a player out who lacks the coins for a hint, in place of the shop.</summary>
    CoinHelp,
    Calendar,
    RatePopup,
}
