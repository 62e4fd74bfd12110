/*
 * Ranks chests in four steps, numbered 0 to 3 from Common up.
 */
namespace Kestrane.Game.Core.Player.Rewards.Chests;

public enum ChestRarity
{
    Common,
    Uncommon,
    Rare,
    Legendary,
}
