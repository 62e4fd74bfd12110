/*
 * Reads and changes the player's card progress: held cards, duplicates, finished sets, packs, card
 * stars and the current season. AddCard only stores a card or counts it as a duplicate;
 * CompleteSet is a separate call that records a set and then asks StampCollectionManager for its
 * reward. Which cards count as held depends on IsPrestigeMode at the moment of each call.
 * StartSeason turns the album over through the seasons record and brings the lifetime totals
 * along, while ResetAllData empties the values in place.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Profile;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Core.Records.Analytics.Story;
using Kestrane.Game.Features.Events.Cards.Definitions;

namespace Kestrane.Game.Features.Events.Cards;

/// <summary>
/// The player's cards, sets, card stars and packs. Held cards are those of the current mode: first pass or prestige.
/// </summary>
public static partial class StampCollectionUserData
{
    /// <summary>The news of a season whose album has opened.</summary>
    public const string SeasonNews = "card_season";

    /// <summary>The news of what a full album has paid, perhaps that of the season before.</summary>
    public const string PrizeNews = "album_prize";

    public static SaveList<string> CollectedCards => lists.Value.Collected;

    public static SaveList<string> PrestigeCollectedCards => lists.Value.PrestigeCollected;

    public static SaveList<string> CompletedSets => lists.Value.CompletedSets;

    public static SaveList<string> ClaimedSetRewards => lists.Value.ClaimedSetRewards;

    public static SaveDictionary<string, int> DuplicateCounts => lists.Value.DuplicateCounts;

    public static SaveDictionary<string, int> PacksOpenedByType => lists.Value.PacksOpenedByType;

    /// <summary>
    /// The size of the held list alone, so it drops to the prestige cards when that mode is
    /// switched on.
    /// </summary>
    public static int UniqueCardsCollected => HeldCards.Count;

    public static int SetsCompleted => CompletedSets.Count;

    /// <summary>
    /// Chosen anew at each call, so a change of IsPrestigeMode redirects HasCard, AddCard and the
    /// counts without moving a card.
    /// </summary>
    static SaveList<string> HeldCards => IsPrestigeMode ? PrestigeCollectedCards : CollectedCards;

    public static bool HasCard(string cardId) => HeldCards.Contains(cardId);

    /// <summary>True when the card is new; a duplicate is counted and pays.</summary>
    public static bool AddCard(string cardId, int sparksIfDuplicate)
    {
        // This test keeps each id in the held list once, which UniqueCardsCollected relies on
        // because it is just the length of that list.
        if (HasCard(cardId))
        {
            // Counts extra copies only: the first copy leaves no entry, the second makes it 1, the
            // third 2. Both modes share these counts.
            DuplicateCounts[cardId] = GetDuplicateCount(cardId) + 1;
            Credit(sparksIfDuplicate);
            return false;
        }
        HeldCards.Add(cardId);
        // Zero stands for "no card yet", so only the first card sets the time; ResetAllData brings
        // the zero back.
        if (FirstCardCollectedTicks == 0)
            FirstCardCollectedTicks = GameTime.UtcNow.Ticks;
        return true;
    }

    public static int GetCollectedCountForSet(SetDefinition set) => set.cards.Count(card => HasCard(card.cardId));

    public static int GetDuplicateCount(string cardId) => DuplicateCounts.TryGetValue(cardId, out var count) ? count : 0;

    public static UserCardInfo GetCardInfo(StampDefinition card) =>
        new(card.cardId, GetDuplicateCount(card.cardId) + 1, HasCard(card.cardId), card.rarity);

    public static bool IsSetCompleted(string setId) => CompletedSets.Contains(setId);

    public static bool IsSetRewardClaimed(string setId) => ClaimedSetRewards.Contains(setId);

    /// <summary>Records the set, and pays its reward if it was not recorded before.</summary>
    public static void CompleteSet(string setId)
    {
        // A repeated call ends here, so it neither raises the lifetime counter nor asks for the
        // reward a second time.
        if (IsSetCompleted(setId))
            return;
        SetsEverCompleted++;
        CompletedSets.Add(setId);
        StampCollectionManager.ClaimSetReward(setId, granted => Log.Info($"Set completion rewards granted? {granted}"));
    }

    /// <summary>
    /// Only marks the reward as claimed and pays nothing; the test keeps one entry per set.
    /// </summary>
    public static void ClaimSetReward(string setId)
    {
        if (!IsSetRewardClaimed(setId))
            ClaimedSetRewards.Add(setId);
    }

    /// <summary>
    /// Each call raises both counters without asking whether the album was already recorded, so a
    /// caller that may come twice must look at TimesCompleted first.
    /// </summary>
    public static void CompleteAlbum()
    {
        AlbumsEverCompleted++;
        (TimesCompleted, AlbumCompletedTicks) = (TimesCompleted + 1, GameTime.UtcNow.Ticks);
    }

    /// <summary>False while a clock that runs behind names a season before the player's.</summary>
    public static bool MayStartSeason(string seasonId, int cycleYear) => seasons.Value.MayTurnTo(IdOf(seasonId, cycleYear));

    /// <summary>
    /// Empties the album for another season, or opens the one that the player had in it. Card stars, wild cards and
    /// packs carry over.
    /// </summary>
    public static void StartSeason(string seasonId, int cycleYear)
    {
        // Read before the turn and written back in the callback, so that the lifetime totals carry
        // on into the season it sets up.
        var totals = (AlbumsEverCompleted, SetsEverCompleted);
        seasons.Value.TurnTo(IdOf(seasonId, cycleYear), () =>
        {
            (CurrentSeasonId, CurrentCycleYear, SeasonStartedTicks) = (seasonId, cycleYear, GameTime.UtcNow.Ticks);
            (AlbumsEverCompleted, SetsEverCompleted) = totals;
            // The news carries the start time, so it has to follow the assignment of
            // SeasonStartedTicks.
            News.Add(SeasonNews, SeasonStartedTicks);
        });

        // An earlier version has kept this apart.
        foreach (var reward in OldUnseenPrize.ToList())
        {
            // The loop walks a copy, because the list itself shrinks with each reward moved. Once
            // it is empty, later calls add nothing here.
            News.Add(PrizeNews, reward);
            OldUnseenPrize.Remove(reward);
        }
    }

    public static void AddPack(CardPackInstance pack) => PackInventory.Packs.Add(pack);

    public static void RemovePack(string packInstanceId) =>
        PackInventory.Packs.RemoveAll(pack => pack.packInstanceId == packInstanceId);

    /// <summary>
    /// Passes no type; the filter then compares each pack's type with itself, so unopened packs of
    /// all types count.
    /// </summary>
    public static int GetUnopenedPackCount() => GetUnopenedPacks().Count;

    /// <summary>Oldest first.</summary>
    public static List<CardPackInstance> GetUnopenedPacks(CardPackType? type = null) =>
        PackInventory.Packs.FindAll(pack => !pack.isOpened && pack.packType == (type ?? pack.packType));

    public static void RecordPackOpened(CardPackType type)
    {
        TotalPacksOpened++;
        // The key is the text of the enum value, so renaming a pack type would begin a new count.
        // A type without an entry starts from 0 and becomes 1.
        PacksOpenedByType[$"{type}"] = (PacksOpenedByType.TryGetValue($"{type}", out var count) ? count : 0) + 1;
    }

    public static void ResetPacksSinceLastNewCard() => PacksSinceLastNewCard = 0;

    public static void IncrementPacksSinceLastNewCard() => PacksSinceLastNewCard++;

    public static void AddWildCards(int count) => WildCards += count;

    /// <summary>
    /// Credits the stars and reports them to analytics, whereas the stars that AddCard pays for a
    /// duplicate are credited without this report.
    /// </summary>
    public static void AddSparks(int amount, string source)
    {
        Credit(amount);
        GameAnalyticsHelper.SendPurpleCardStarGrant(amount, packSource: source);
    }

    public static bool SpendSparks(int amount)
    {
        // Tested before anything is written: with 100 stars, spending 100 succeeds and leaves 0,
        // while 101 returns false and changes nothing.
        if (SparksBalance < amount)
            return false;
        (SparksBalance, TotalSparksSpent) = (SparksBalance - amount, TotalSparksSpent + amount);
        return true;
    }

    /// <summary>Forgets everything but the avatar and which chests were bought.</summary>
    public static void ResetAllData()
    {
        // Clears the lists of both modes, so it does not matter that IsPrestigeMode is reset only
        // afterwards.
        Array.ForEach(AlbumLists, list => list.Clear());
        DuplicateCounts.Clear();
        IsPrestigeMode = GrandPrizeClaimed = PrestigeGrandPrizeClaimed = false;
        FirstCardCollectedTicks = AlbumCompletedTicks = TimesCompleted = PacksSinceLastNewCard = 0;
        AlbumsEverCompleted = SetsEverCompleted = 0;
        // The nickname belongs to PlayerProfile but is emptied here as well. An empty season id
        // makes IdOf return an empty id.
        CurrentSeasonId = LastGiftDate = LastRequestDate = LastViewedSetId = PlayerProfile.Nickname = "";
        SeasonStartedTicks = CurrentCycleYear = SparksBalance = TotalSparksEarned = TotalSparksSpent = 0;
        WildCards = WildCardsUsed = TotalPacksOpened = DailyGiftsGiven = TotalCardsGifted = TotalCardsReceived = 0;
        DailyRequestMade = TutorialCompleted = PackOpeningTutorialCompleted = DuplicatesTutorialCompleted = false;
        PacksOpenedByType.Clear();
        PackInventory.Packs.Clear();
    }

    static SaveList<RewardItem> OldUnseenPrize => lists.Value.OldUnseenPrize;

    static SaveList<string>[] AlbumLists => [CollectedCards, PrestigeCollectedCards, CompletedSets, ClaimedSetRewards];

    /// <summary>
    /// The year keeps two runs of one season apart: "spring" in years 1 and 2 gives "spring/1" and
    /// "spring/2". No season gives an empty id, without the slash.
    /// </summary>
    static string IdOf(string seasonId, int cycleYear) => seasonId == "" ? "" : $"{seasonId}/{cycleYear}";

    static void Credit(int sparks)
    {
        // Added as long and then clamped, so a huge credit stops at int.MaxValue instead of
        // wrapping to a negative balance: int.MaxValue - 5 plus 10 gives int.MaxValue.
        SparksBalance = int.CreateSaturating((long)SparksBalance + sparks);
        TotalSparksEarned = int.CreateSaturating((long)TotalSparksEarned + sparks);
    }
}
