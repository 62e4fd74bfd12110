/*
 * Grants a named card or a random one through StampCollectionUserData.AddCard. The random grants
 * first gather candidates from the album or one set, then pass the drawn card's id to GrantCard,
 * which stores it and refreshes an open album.
 */
using Kestrane.Game.Features.Events.Cards.Definitions;
using Kestrane.Game.Features.Events.Cards.Screens;

namespace Kestrane.Game.Features.Events.Cards.Testers;

/// <summary>Gives testers single cards, and answers whether they were new. They are only stored: they complete no set.</summary>
static class StampCollectionTestUtility
{
    /// <summary>
    /// Null until the manager is initialized, which turns the grants into false and GetFirstSetId
    /// into null instead of an exception.
    /// </summary>
    static AlbumDefinition? Album => StampCollectionManager.IsInitialized ? StampCollectionManager.AlbumDefinition : null;

    public static bool GrantCard(string cardId)
    {
        if (Album is null || string.IsNullOrWhiteSpace(cardId))
            return false;
        if (Album.GetCardById(cardId) is not { } card)
        {
            Log.Warning($"[StampCollectionTestUtility] Unknown card id '{cardId}'");
            return false;
        }
        // The stars for the rarity are worked out in any case, but AddCard pays them only if the
        // card is already held.
        var isNew = StampCollectionUserData.AddCard(cardId, StampCollectionManager.Config!.GetSparksForRarity(card.rarity));
        RefreshVisibleCollectionUi();
        return isNew;
    }

    public static bool GrantRandomCard(bool preferMissingCards) => GrantOneOf(Album?.Cards, preferMissingCards);

    public static bool GrantRandomCardInSet(string setId, bool preferMissingCards) =>
        GrantOneOf(Album?.GetSetById(setId)?.cards, preferMissingCards);

    public static string? GetFirstSetId() => Album?.GetSet(0)?.setId;

    public static void RefreshVisibleCollectionUi() => StampAlbumUI.Instance?.RefreshUI();

    /// <summary>
    /// An unknown set or a missing album becomes an empty list, which ends in false before Pick is
    /// asked to choose from nothing.
    /// </summary>
    static bool GrantOneOf(IEnumerable<StampDefinition>? cards, bool preferMissingCards) =>
        GetCandidateCards([.. cards ?? []], preferMissingCards) is { Count: > 0 } candidates
        && GrantCard(Rng.Shared.Pick(candidates).cardId);

    /// <summary>
    /// With nothing missing the preference is dropped: in a set of 9 with 2 missing the draw is
    /// among 2, with none missing among all 9.
    /// </summary>
    static List<StampDefinition> GetCandidateCards(List<StampDefinition> cards, bool preferMissingCards) =>
        preferMissingCards && cards.FindAll(card => !StampCollectionUserData.HasCard(card.cardId)) is { Count: > 0 } missing
            ? missing
            : cards;
}
