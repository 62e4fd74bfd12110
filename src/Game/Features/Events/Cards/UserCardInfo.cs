using Kestrane.Game.Core.Player.Rewards.Packs;

namespace Kestrane.Game.Features.Events.Cards;

/// <summary>
/// What the player has of one card. The count is that of the duplicates plus one, also for a card that is not held.
/// </summary>
public sealed record UserCardInfo(string CardId, int CardCount, bool Collected, StampRarity Rarity);
