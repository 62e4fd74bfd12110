/*
 * Order matters here: failed lookups yield Basic as value 0, and the values before Debug index the
 * pack icons.
 */
namespace Kestrane.Game.Core.Player.Rewards.Packs;

public enum CardPackType
{
    Basic,
    Premium,
    Deluxe,
    Premier,
    Golden,
    Debug,
}
