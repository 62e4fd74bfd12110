using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Features.Events.Cards.Definitions;

namespace Kestrane.Game.Features.Events.Cards;

/// <content>What the game does not call.</content>
public static partial class StampCollectionManager
{
    /// <summary>Packs for won levels. This game leaves it to its events to give packs.</summary>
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

    /// <summary>For testers: fills the album, and pays all that it pays.</summary>
    public static void DebugCompleteAlbumAndClaimGrandPrize(Action<bool>? onComplete = null)
    {
        foreach (var set in IsInitialized ? AlbumDefinition.sets : [])
        {
            StampCollectionUserData.GetMissingCardsInSet(set).ForEach(cardId => StampCollectionUserData.AddCard(cardId, 0));
            CheckSetCompletion(set);
        }
        ClaimGrandPrize(onComplete);
    }

    /// <summary>Lets a player who has completed the album collect it once more. No screen offers it.</summary>
    public static bool StartPrestigeMode()
    {
        if (!IsInitialized || !Config.enablePrestige)
            return false;
        if (StampCollectionUserData.TimesCompleted < 1 || StampCollectionUserData.IsPrestigeMode)
            return false;
        StampCollectionUserData.StartPrestigeMode();
        return true;
    }

    public static List<StampDefinition> GetMissingCards(string setId) =>
        FindSet(setId)?.cards.FindAll(card => !StampCollectionUserData.HasCard(card.cardId)) ?? [];

    public static void RefreshUserData() => StampCollectionUserData.ReloadFromSave();
}
