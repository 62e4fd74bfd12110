using Kestrane.Game.Core.Player.Rewards.Packs;

namespace Kestrane.Game.Features.Events.Cards.Definitions;

/// <summary>Some cards that pay a reward when the player has them all.</summary>
public sealed class SetDefinition
{
    public string setId = "";
    public string displayName = "";
    public string? displayNameKey;
    public string? description;

    /// <summary>Which of the configuration's set rewards is this set's.</summary>
    public int order;
    public List<StampDefinition> cards = [];
    public string? coverSpriteName;
    public string? backgroundSpriteName;

    public StampDefinition? GetCard(int index) => cards.ElementAtOrDefault(index);

    public StampDefinition? GetCardById(string cardId) => cards.Find(card => card.cardId == cardId);

    public StampDefinition? GetGoldCard() => cards.Find(card => card.rarity == StampRarity.Legendary);
}
