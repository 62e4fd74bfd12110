using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Features.Events.Cards.Definitions;

namespace Kestrane.Game.Features.Events.Cards;

/// <content>Awarding and opening packs, and noticing what they complete.</content>
public static partial class StampCollectionManager
{
    public static void AwardPack(CardPackType packType, PackAcquisitionSource source) => PackInventory.Award(packType, source);

    /// <summary>Packs for won levels. This game leaves it to its events to give packs, and does not call it.</summary>
    public static void OnLevelCompleted(int levelNumber)
    {
        if (!IsUnlocked || !IsSeasonActive)
            return;
        if (Config!.milestoneLevels.Contains(levelNumber))
            Award(CardPackType.Premium, PackAcquisitionSource.Milestone, "Milestone Pack Earned!");
        else if (Rng.Shared.Unit() < Config.levelCompletePackChance)
            Award(CardPackType.Basic, PackAcquisitionSource.LevelComplete, "Card Pack Earned!");

        static void Award(CardPackType type, PackAcquisitionSource source, string message)
        {
            AwardPack(type, source);
            Callbacks.ShowNotification(message, "pack_icon");
        }
    }

    /// <summary>-1 when there is none.</summary>
    public static int GetNextMilestoneLevel(int level) =>
        !IsUnlocked || !IsSeasonActive ? -1
        : Config!.milestoneLevels.Contains(level) ? level
        : Config.milestoneLevels.FirstOrDefault(milestone => milestone >= level, -1);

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

    /// <summary>Takes a card of the player's choice, unless it is golden or held.</summary>
    public static bool UseWildCard(string cardId)
    {
        if (!IsSeasonActive || AlbumDefinition.GetCardById(cardId) is not { isGoldCard: false } card
            || !StampCollectionUserData.UseWildCard(cardId))
        {
            return false;
        }
        OnWildCardsChanged.Raise(StampCollectionUserData.WildCards);
        OnCardCollected.Raise(card, true);
        CheckSetCompletion(AlbumDefinition.GetSetForCard(cardId));
        return true;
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
