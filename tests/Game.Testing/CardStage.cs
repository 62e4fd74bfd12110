using Kestrane.Game.Features.Events.Cards;
using Kestrane.Game.Features.Events.Cards.Definitions;

namespace Kestrane.Game.Testing;

/// <summary>The game with the card collection running, in the season "nature".</summary>
public static class CardStage
{
    public static Stage Start(string configuration = "", bool knowsPacks = true)
    {
        var stage = WordStage.Start(level: 30, configuration: configuration).Until(() => StampCollectionManager.IsInitialized);
        StampCollectionUserData.HasSeenPackTutorial = knowsPacks;
        Rng.Shared.Seed(1);
        return stage;
    }

    /// <summary>Fills the album up to one card, which the next golden pack is sure to bring.</summary>
    public static void GrantAllBut(StampDefinition last)
    {
        var album = StampCollectionManager.AlbumDefinition!;
        foreach (var card in album.Cards.Where(card => card != last && !StampCollectionUserData.HasCard(card.cardId)))
            StampCollectionUserData.AddCard(card.cardId, 0);
        album.sets.ForEach(StampCollectionManager.CheckSetCompletion);
    }
}
