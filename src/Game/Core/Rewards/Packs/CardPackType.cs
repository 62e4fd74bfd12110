/*
 * Orders the card packs; RewardHelper uses the values as indexes into its pack pictures.
 */
namespace Kestrane.Game.Core.Rewards.Packs;

public enum CardPackType
{
    Basic,
    Premium,
    Deluxe,
    Premier,
    Golden,
    /// <summary>
    /// Keep this last: its value, 5, is the divisor in GetPackTypeSprite, so Debug itself wraps to
    /// 0 and shows the Basic picture.
    /// </summary>
    Debug,
}
