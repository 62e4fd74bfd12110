/*
 * Gives the collection's saved state typed properties over string keys in the file that
 * PackInventory also uses. Single values pass through Get and Set to SaveFileManager, while lists
 * and dictionaries live in one Lists object per game. The seasons field separates keys that belong
 * to one season from those that outlast it. The setters store what they are given, so limits and
 * order are up to the methods that use them.
 */
using Kestrane.Game.Core.Events.LiveEvents.Schedules;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Packs;

namespace Kestrane.Game.Features.Events.Cards;

/// <content>What is stored.</content>
public static partial class StampCollectionUserData
{
    public const string FILE_NAME = PackInventory.SaveFile;

    // The player's card stars, packs and name stand in the same file.
    static readonly PerGame<PeriodProgress> seasons = new(() => new(
        FILE_NAME,
        "stamp_keptPeriods",
        () => new(IdOf(CurrentSeasonId, CurrentCycleYear), SeasonStartedTicks, UniqueCardsCollected == 0),
        key => key is not ("stamp_currentSeasonId" or "stamp_currentCycleYear" or "stamp_seasonStartedTicks"
            or "stamp_collectedCards" or "stamp_prestigeCollectedCards" or "stamp_duplicateCounts" or "stamp_completedSets"
            or "stamp_claimedSetRewards" or "stamp_isPrestigeMode" or "stamp_timesCompleted" or "stamp_grandPrizeClaimed"
            or "stamp_prestigeGrandPrizeClaimed" or "stamp_firstCardCollectedTicks" or "stamp_albumCompletedTicks"
            or "stamp_packsSinceLastNewCard" or "stamp_bronzeTierChestOpened" or "stamp_silverTierChestOpened"
            or "stamp_goldTierChestOpened")));

    /// <summary>
    /// The filter above is false for the keys it names, which describe one season, and true for
    /// others such as sparks, wild cards and tutorial flags. A new season-bound key must be named
    /// there, or it will be classed with the lasting ones.
    /// </summary>
    static readonly PerGame<Lists> lists = new(() => new());

    public static string CurrentSeasonId { get => Get("stamp_currentSeasonId", ""); set => Set("stamp_currentSeasonId", value); }

    /// <summary>Progress from before there were cycle years belongs to the year in which its season started.</summary>
    public static int CurrentCycleYear
    {
        get
        {
            // Reading can write: when a season is stored without a year, the year is taken from
            // its start ticks, or from the clock if there are none. Storing it keeps the answer
            // steady when the clock passes into a new year. Without a season it stays 0.
            if (Get("stamp_currentCycleYear", 0) == 0 && CurrentSeasonId != "")
                Set("stamp_currentCycleYear", (SeasonStartedTicks > 0 ? new DateTime(SeasonStartedTicks) : GameTime.UtcNow).Year);
            return Get("stamp_currentCycleYear", 0);
        }
        set => Set("stamp_currentCycleYear", value);
    }

    public static long SeasonStartedTicks
    {
        get => Get("stamp_seasonStartedTicks", 0L);
        set => Set("stamp_seasonStartedTicks", value);
    }

    /// <summary>
    /// Decides which grand prize, title and claimed flag apply.
    /// </summary>
    public static bool IsPrestigeMode { get => Get("stamp_isPrestigeMode", false); set => Set("stamp_isPrestigeMode", value); }

    /// <summary>
    /// Belongs to the present season. Below 1, neither a grand prize nor prestige mode is
    /// available.
    /// </summary>
    public static int TimesCompleted { get => Get("stamp_timesCompleted", 0); set => Set("stamp_timesCompleted", value); }

    /// <summary>In all seasons. An earlier version has counted those of the present one only.</summary>
    public static int AlbumsEverCompleted
    {
        // The larger number wins: 2 in this season with 0 stored gives 2, and 1 in this season
        // with 5 stored gives 5.
        get => Math.Max(TimesCompleted, Get("stamp_albumsEverCompleted", 0));
        private set => Set("stamp_albumsEverCompleted", value);
    }

    /// <inheritdoc cref="AlbumsEverCompleted"/>
    public static int SetsEverCompleted
    {
        get => Math.Max(SetsCompleted, Get("stamp_setsEverCompleted", 0));
        private set => Set("stamp_setsEverCompleted", value);
    }

    /// <summary>
    /// CanAffordChest compares chest costs with this balance, and it is not among the season's
    /// keys, so it is classed as lasting.
    /// </summary>
    public static int SparksBalance { get => Get("stamp_sparksBalance", 0); set => Set("stamp_sparksBalance", value); }

    public static int TotalSparksEarned
    {
        get => Get("stamp_totalSparksEarned", 0);
        set => Set("stamp_totalSparksEarned", value);
    }

    public static int TotalSparksSpent { get => Get("stamp_totalSparksSpent", 0); set => Set("stamp_totalSparksSpent", value); }

    /// <summary>
    /// UseWildCard needs at least 1 here and moves one to WildCardsUsed.
    /// </summary>
    public static int WildCards { get => Get("stamp_wildCards", 0); set => Set("stamp_wildCards", value); }

    public static int WildCardsUsed { get => Get("stamp_wildCardsUsed", 0); set => Set("stamp_wildCardsUsed", value); }

    /// <summary>
    /// The three chest flags are season-bound through the filter of seasons.
    /// </summary>
    public static bool BronzeTierChestOpened
    {
        get => Get("stamp_bronzeTierChestOpened", false);
        set => Set("stamp_bronzeTierChestOpened", value);
    }

    public static bool SilverTierChestOpened
    {
        get => Get("stamp_silverTierChestOpened", false);
        set => Set("stamp_silverTierChestOpened", value);
    }

    public static bool GoldTierChestOpened
    {
        get => Get("stamp_goldTierChestOpened", false);
        set => Set("stamp_goldTierChestOpened", value);
    }

    /// <summary>Only premier packs count.</summary>
    public static int PacksSinceLastNewCard
    {
        // Handed to PackRoller with each opening. Storing a premier pack resets it if a card was
        // new and raises it if none was.
        get => Get("stamp_packsSinceLastNewCard", 0);
        set => Set("stamp_packsSinceLastNewCard", value);
    }

    public static int TotalPacksOpened { get => Get("stamp_totalPacksOpened", 0); set => Set("stamp_totalPacksOpened", value); }

    public static bool TutorialCompleted
    {
        get => Get("stamp_tutorialCompleted", false);
        set => Set("stamp_tutorialCompleted", value);
    }

    public static bool PackOpeningTutorialCompleted
    {
        get => Get("stamp_packOpeningTutorialCompleted", false);
        set => Set("stamp_packOpeningTutorialCompleted", value);
    }

    public static bool DuplicatesTutorialCompleted
    {
        get => Get("stamp_duplicatesTutorialCompleted", false);
        set => Set("stamp_duplicatesTutorialCompleted", value);
    }

    public static string LastViewedSetId { get => Get("stamp_lastViewedSetId", ""); set => Set("stamp_lastViewedSetId", value); }

    public static long FirstCardCollectedTicks
    {
        get => Get("stamp_firstCardCollectedTicks", 0L);
        set => Set("stamp_firstCardCollectedTicks", value);
    }

    public static long AlbumCompletedTicks
    {
        get => Get("stamp_albumCompletedTicks", 0L);
        set => Set("stamp_albumCompletedTicks", value);
    }

    /// <summary>
    /// Set in the same transaction as the payment. Prestige has a flag of its own, so a claimed
    /// first prize does not block the second.
    /// </summary>
    public static bool GrandPrizeClaimed
    {
        get => Get("stamp_grandPrizeClaimed", false);
        set => Set("stamp_grandPrizeClaimed", value);
    }

    public static bool PrestigeGrandPrizeClaimed
    {
        get => Get("stamp_prestigeGrandPrizeClaimed", false);
        set => Set("stamp_prestigeGrandPrizeClaimed", value);
    }

    /// <summary>Players' saves have it in a file that is not the collection's.</summary>
    public static bool HasSeenPackTutorial
    {
        // Key and file name must stay as they are, or the stored flag would no longer be found and
        // the answer would fall back to false.
        get => SaveFileManager.Get("adv_hasSeenPackTutorial", false, "adventure_data");
        set => SaveFileManager.Set("adv_hasSeenPackTutorial", value, "adventure_data");
    }

    /// <summary>
    /// The fallback after the call replaces a null text; a stored 0 or false is returned unchanged.
    /// </summary>
    static T Get<T>(string key, T otherwise) => SaveFileManager.Get(key, otherwise, FILE_NAME) ?? otherwise;

    static void Set<T>(string key, T value) => SaveFileManager.Set(key, value, FILE_NAME);

    /// <summary>
    /// Property names may change, but the keys tie each list to what players have saved. The unseen
    /// prize and the packs opened by type are missing from the season's keys, so they are classed
    /// as lasting, unlike the other five.
    /// </summary>
    sealed class Lists
    {
        public SaveList<string> Collected { get; } = new("stamp_collectedCards", FILE_NAME);

        public SaveList<string> PrestigeCollected { get; } = new("stamp_prestigeCollectedCards", FILE_NAME);

        public SaveList<string> CompletedSets { get; } = new("stamp_completedSets", FILE_NAME);

        public SaveList<string> ClaimedSetRewards { get; } = new("stamp_claimedSetRewards", FILE_NAME);

        public SaveList<RewardItem> OldUnseenPrize { get; } = new("stamp_unseenGrandPrize", FILE_NAME);

        public SaveDictionary<string, int> DuplicateCounts { get; } = new("stamp_duplicateCounts", FILE_NAME);

        public SaveDictionary<string, int> PacksOpenedByType { get; } = new("stamp_packsOpenedByType", FILE_NAME);
    }
}
