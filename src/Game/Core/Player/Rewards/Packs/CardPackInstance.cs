/*
 * Holds the saved state of one pack, told apart by a fresh GUID from others of the same type and
 * source.
 */
namespace Kestrane.Game.Core.Player.Rewards.Packs;

/// <summary>One pack that the player owns.</summary>
public sealed class CardPackInstance
{
    public string packInstanceId = "";
    public CardPackType packType;
    public PackAcquisitionSource source;
    public long acquiredTimeTicks;
    public bool isOpened;
    public List<CardRevealResult> revealedCards = [];

    /// <summary>
    /// The remaining fields keep their defaults, so a new pack starts unopened and without revealed
    /// cards.
    /// </summary>
    public static CardPackInstance Create(CardPackType type, PackAcquisitionSource source) =>
        new()
        {
            packInstanceId = Guid.NewGuid().ToString(),
            packType = type,
            source = source,
            acquiredTimeTicks = GameTime.UtcNow.Ticks,
        };
}
