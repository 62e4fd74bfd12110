namespace Kestrane.Game.Core.Player.Powerups;

/// <summary>The boosters that the story keeps balances of. The last three are chosen before a level.</summary>
public enum PowerupType
{
    Hint,
    Undo,
    Magnet,
    Target,
    Joker,
    HeadStart,
    LuckyBreak,
    SneakPeek,
    NotABooster,
}
