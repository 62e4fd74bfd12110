using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Features.Events.Cards.Definitions;

namespace Kestrane.Game.Features.Events.Cards;

/// <content>Awarding and opening packs, and noticing what they complete.</content>
public static partial class StampCollectionManager
{
    public static void AwardPack(CardPackType packType, PackAcquisitionSource source) => PackInventory.Award(packType, source);

    /// <summary>
    /// Draws the cards and stores all that follows from them, before anything is shown. Null when it is refused: an album that
    /// has ended takes no cards, and its packs wait for the next one.
    /// </summary>
    public static List<CardRevealResult>? OpenPack(CardPackInstance? pack)
    {
        if (!IsSeasonActive || pack is not { isOpened: false })
            return null;
        var results = new PackRoller(Config, AlbumDefinition, StampCollectionUserData.HasCard, Rng.Shared)
            .GeneratePackContents(pack.packType, StampCollectionUserData.PacksSinceLastNewCard);
        SaveTransaction.Run(() => Store(pack, results));
        ReportOpening(pack);
        return results;
    }

    /// <summary>Records and pays a set whose cards are all held; a set counts once in a season.</summary>
    public static void CheckSetCompletion(SetDefinition? set)
    {
        if (set is null || StampCollectionUserData.IsSetCompleted(set.setId)
            || StampCollectionUserData.GetCollectedCountForSet(set) < set.cards.Count)
        {
            return;
        }
        StampCollectionUserData.CompleteSet(set.setId);
        OnSetCompleted.Raise(set);
        CheckAlbumCompletion();
    }

    static void Store(CardPackInstance pack, List<CardRevealResult> results)
    {
        (pack.revealedCards, pack.isOpened) = (results, true);
        results.ForEach(Collect);
        if (pack.packType == CardPackType.Premier && results.Exists(result => result.isNew))
            StampCollectionUserData.ResetPacksSinceLastNewCard();
        else if (pack.packType == CardPackType.Premier)
            StampCollectionUserData.IncrementPacksSinceLastNewCard();
        StampCollectionUserData.RecordPackOpened(pack.packType);
        PayGrandPrize();
        StampCollectionUserData.RemovePack(pack.packInstanceId); // Last, because the album's screens follow it.
    }

    static void Collect(CardRevealResult result)
    {
        var sparks = Config!.GetSparksForRarity(result.rarity);
        var isNew = StampCollectionUserData.AddCard(result.cardId, sparks);
        (result.isNew, result.isDuplicate, result.sparksEarned) = (isNew, !isNew, isNew ? 0 : sparks);
        OnCardCollected.Raise(AlbumDefinition!.GetCardById(result.cardId)!, isNew);
        if (isNew)
            CheckSetCompletion(AlbumDefinition.GetSetForCard(result.cardId));
    }

    static void CheckAlbumCompletion()
    {
        var isPrestige = StampCollectionUserData.IsPrestigeMode;
        if ((StampCollectionUserData.TimesCompleted > 0 && !isPrestige)
            || StampCollectionUserData.SetsCompleted < AlbumDefinition!.sets.Count)
            return;
        StampCollectionUserData.CompleteAlbum();
        OnAlbumCompleted.Raise(isPrestige);
    }

    internal static void AnnouncePacks()
    {
        if (!IsInitialized)
            return;
        var count = StampCollectionUserData.GetUnopenedPackCount();
        OnPackInventoryChanged.Raise(count);
        Callbacks.ShowNewItemIndicator(count);
    }
}
