using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Features.Events.Cards.Definitions;

namespace Kestrane.Game.Features.Events.Cards;

/// <summary>Draws the cards of a pack.</summary>
/// <param name="config">Sizes and weights.</param>
/// <param name="album">What there is to draw.</param>
/// <param name="hasCard">Whether the player holds a card.</param>
/// <param name="rng">Where chance comes from.</param>
sealed class PackRoller(StampCollectionConfig config, AlbumDefinition album, Func<string, bool> hasCard, Rng rng)
{
    const float LastOfSetChance = 0.8f;

    /// <summary>Cards may be held already, and may come twice. At most one is chosen because the player lacks it.</summary>
    public List<CardRevealResult> GeneratePackContents(CardPackType packType, int packsSinceLastNewCard)
    {
        var definition = config.GetPackDefinition(packType);
        var missing = album.Cards.Where(card => !hasCard(card.cardId)).ToList();
        var missingChance = missing.Count > 0 ? definition?.GetMissingCardChance(packsSinceLastNewCard) ?? 0 : 0;
        var cards = new List<StampDefinition>();
        for (var slot = 0; slot < config.GetPackSize(packType); slot++)
        {
            if (missingChance > 0 && rng.Range(0, 100) < missingChance)
            {
                missingChance = 0;
                cards.Add(definition!.specialMissingCardLogic ? SelectMissingCardWithSpecialLogic(missing) : rng.Pick(missing));
            }
            else if (RollCard(config.GetDropRatesForPackType(packType)) is { } card)
            {
                cards.Add(card);
            }
        }
        return cards.ConvertAll(card => new CardRevealResult { cardId = card.cardId, rarity = card.rarity });
    }

    StampDefinition? RollCard(RarityDropRates rates)
    {
        var cards = album.GetCardsByRarity(RollRarity(rates));
        if (cards.Count == 0)
            cards = album.GetCardsByRarity(StampRarity.Common);
        return cards.Count > 0 ? rng.Pick(cards) : null;
    }

    StampRarity RollRarity(RarityDropRates rates) => rates.RarityAt(rng.Range(0, rates.TotalWeight));

    StampDefinition SelectMissingCardWithSpecialLogic(List<StampDefinition> missing)
    {
        if (missing.FindAll(card => card.rarity == StampRarity.Legendary || card.isGoldCard) is { Count: > 0 } golden)
            return rng.Pick(golden);
        var lastOfSet = missing.FindAll(card => album.GetSetForCard(card.cardId)!.cards.Count(missing.Contains) == 1);
        return rng.Pick(lastOfSet.Count > 0 && rng.Unit() < LastOfSetChance ? lastOfSet : missing);
    }
}
