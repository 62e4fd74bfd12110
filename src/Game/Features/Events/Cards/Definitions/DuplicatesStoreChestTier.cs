/*
 * Names the chest tiers from 1 up, so default(DuplicatesStoreChestTier) matches none.
 */
namespace Kestrane.Game.Features.Events.Cards.Definitions;

public enum DuplicatesStoreChestTier
{
    Bronze = 1,
    Silver,
    Gold,
}
