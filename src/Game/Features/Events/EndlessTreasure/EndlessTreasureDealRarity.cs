/*
 * Grades a deal; Common comes first, so unreadable text falls back to it.
 */
namespace Kestrane.Game.Features.Events.EndlessTreasure;

public enum EndlessTreasureDealRarity
{
    Common,
    Rare,
    Epic,
}
