/*
 * Ranks chests in four steps, with values running from 0 for Common to 3 for Legendary.
 */
namespace Kestrane.Game.Core.Rewards.Chests;

public enum ChestRarity
{
    Common,
    Uncommon,
    Rare,
    Legendary,
}
