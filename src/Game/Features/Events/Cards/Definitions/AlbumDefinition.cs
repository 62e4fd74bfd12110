/*
 * Holds the sets of a season and answers lookups by scanning the lists on each call, so no index
 * has to be kept in step when they change. A card is found through the flattened Cards or through
 * each set's own search, and an id that matches nothing gives null. Order is data here: the built
 * sprite names come from a set's place in the album and a card's place in its set.
 */
using System.Text.Json.Serialization;
using Kestrane.Game.Core.Player.Rewards.Packs;

namespace Kestrane.Game.Features.Events.Cards.Definitions;

/// <summary>The sets of one season, as "stamp_album" has them.</summary>
public sealed class AlbumDefinition
{
    const int CoversPerSheet = 9;

    public string seasonId = "";
    public string displayName = "";
    public string? displayNameKey;
    public string? description;
    public List<SetDefinition> sets = [];
    public string? artBundleName;

    [JsonIgnore]
    public IEnumerable<StampDefinition> Cards => sets.SelectMany(set => set.cards);

    public SetDefinition? GetSet(int index) => sets.ElementAtOrDefault(index);

    public SetDefinition? GetSetById(string? setId) => sets.Find(set => set.setId == setId);

    public SetDefinition? GetSetForCard(string cardId) => sets.Find(set => set.GetCardById(cardId) is not null);

    public StampDefinition? GetCardById(string cardId) => Cards.FirstOrDefault(card => card.cardId == cardId);

    public List<StampDefinition> GetCardsByRarity(StampRarity rarity) => [.. Cards.Where(card => card.rarity == rarity)];

    /// <summary>
    /// A set without a cover of its own gets one by its place. Sheets count from 1 and places from
    /// 0, so the set at index 10 has "category_icon/2/1".
    /// </summary>
    public string CoverSpriteOf(SetDefinition set) =>
        set.coverSpriteName is { Length: > 0 } own
            ? own
            : $"category_icon/{sets.IndexOf(set) / CoversPerSheet + 1}/{sets.IndexOf(set) % CoversPerSheet}";

    /// <summary>A card that names no sprite has the one at its place in its set.</summary>
    public string SpriteOf(StampDefinition card) =>
        card.spriteName is { Length: > 0 } own ? own
        : GetSetForCard(card.cardId) is { } set ? $"{set.setId}/{set.cards.IndexOf(card)}"
        : "";
}
