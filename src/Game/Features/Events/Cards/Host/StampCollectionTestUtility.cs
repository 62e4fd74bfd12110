using Kestrane.Game.Features.Events.Cards.Definitions;
using Kestrane.Game.Features.Events.Cards.Screens;

namespace Kestrane.Game.Features.Events.Cards.Host;

/// <summary>Gives testers single cards. They are only stored: no set is completed by them.</summary>
static class StampCollectionTestUtility
{
    /// <summary>True when the card is new.</summary>
    public static bool GrantCard(StampDefinition card)
    {
        var isNew = StampCollectionUserData.AddCard(card.cardId, StampCollectionManager.Config!.GetSparksForRarity(card.rarity));
        StampAlbumUI.Instance?.RefreshUI();
        return isNew;
    }

    public static bool GrantRandomCard(IEnumerable<StampDefinition>? cards, bool preferMissingCards)
    {
        List<StampDefinition> candidates = [.. cards ?? []];
        if (preferMissingCards
            && candidates.FindAll(card => !StampCollectionUserData.HasCard(card.cardId)) is { Count: > 0 } missing)
            candidates = missing;
        return candidates.Count > 0 && GrantCard(Rng.Shared.Pick(candidates));
    }
}
