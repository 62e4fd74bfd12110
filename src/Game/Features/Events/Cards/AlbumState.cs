/*
 * Names five states of an album, with Locked as the default.
 */
namespace Kestrane.Game.Features.Events.Cards;

public enum AlbumState
{
    Locked,
    Active,
    Completed,
    Prestige,
    Expired,
}
