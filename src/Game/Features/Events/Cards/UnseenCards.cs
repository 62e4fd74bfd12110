using Kestrane.Game.Features.Events.Cards.Definitions;

namespace Kestrane.Game.Features.Events.Cards;

/// <summary>The cards that were won since the game started and that the player has not yet seen in their sets.</summary>
static class UnseenCards
{
    static readonly PerGame<HashSet<string>> ids = new(() => []);

    public static void Note(StampDefinition card, bool isNew)
    {
        if (isNew)
            ids.Value.Add(card.cardId);
    }

    public static bool Contains(StampDefinition card) =>
        ids.Value.Contains(card.cardId) && StampCollectionUserData.HasCard(card.cardId);

    public static void Forget(StampDefinition card) => ids.Value.Remove(card.cardId);
}
