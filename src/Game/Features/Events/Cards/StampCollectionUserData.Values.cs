using System.Runtime.CompilerServices;
using Kestrane.Game.Core.LiveEvents.Schedules;
using Kestrane.Game.Core.Rewards;
using Kestrane.Game.Core.Rewards.Packs;

namespace Kestrane.Game.Features.Events.Cards;

/// <content>
/// What is stored. A value's key is "stamp_" and its name in camel case, so renaming one loses what players have.
/// </content>
public static partial class StampCollectionUserData
{
    public const string FILE_NAME = PackInventory.SaveFile;

    // Card stars, wild cards, packs and duplicate counts outlast the seasons.
    static readonly PerGame<PeriodProgress> seasons = new(() => new(
        FILE_NAME, "stamp_", () => new(IdOf(CurrentSeasonId, CurrentCycleYear), SeasonStartedTicks, UniqueCardsCollected == 0),
        "currentSeasonId", "currentCycleYear", "seasonStartedTicks", "announcedSeasonTicks", "collectedCards",
        "prestigeCollectedCards", "completedSets", "claimedSetRewards", "isPrestigeMode", "timesCompleted", "grandPrizeClaimed",
        "prestigeGrandPrizeClaimed", "firstCardCollectedTicks", "albumCompletedTicks", "packsSinceLastNewCard",
        "bronzeTierChestOpened", "silverTierChestOpened", "goldTierChestOpened"));

    static readonly PerGame<Lists> lists = new(() => new());

    public static string CurrentSeasonId { get => Get(""); set => Set(value); }

    /// <summary>Progress from before there were cycle years belongs to the year in which its season started.</summary>
    public static int CurrentCycleYear
    {
        get
        {
            if (Get(0) == 0 && CurrentSeasonId != "")
                Set((SeasonStartedTicks > 0 ? new DateTime(SeasonStartedTicks) : GameTime.UtcNow).Year);
            return Get(0);
        }
        set => Set(value);
    }

    public static long SeasonStartedTicks { get => Get(0L); set => Set(value); }

    /// <summary>The <see cref="SeasonStartedTicks"/> of the season that the player was told of last.</summary>
    public static long AnnouncedSeasonTicks { get => Get(0L); set => Set(value); }

    public static bool IsPrestigeMode { get => Get(false); set => Set(value); }

    public static int TimesCompleted { get => Get(0); set => Set(value); }

    public static int SparksBalance { get => Get(0); set => Set(value); }

    public static int TotalSparksEarned { get => Get(0); set => Set(value); }

    public static int TotalSparksSpent { get => Get(0); set => Set(value); }

    public static int WildCards { get => Get(0); set => Set(value); }

    public static int WildCardsUsed { get => Get(0); set => Set(value); }

    public static bool BronzeTierChestOpened { get => Get(false); set => Set(value); }

    public static bool SilverTierChestOpened { get => Get(false); set => Set(value); }

    public static bool GoldTierChestOpened { get => Get(false); set => Set(value); }

    /// <summary>Only premier packs count.</summary>
    public static int PacksSinceLastNewCard { get => Get(0); set => Set(value); }

    public static int TotalPacksOpened { get => Get(0); set => Set(value); }

    public static bool TutorialCompleted { get => Get(false); set => Set(value); }

    public static bool PackOpeningTutorialCompleted { get => Get(false); set => Set(value); }

    public static bool DuplicatesTutorialCompleted { get => Get(false); set => Set(value); }

    public static string LastViewedSetId { get => Get(""); set => Set(value); }

    public static long FirstCardCollectedTicks { get => Get(0L); set => Set(value); }

    public static long AlbumCompletedTicks { get => Get(0L); set => Set(value); }

    public static bool GrandPrizeClaimed { get => Get(false); set => Set(value); }

    public static bool PrestigeGrandPrizeClaimed { get => Get(false); set => Set(value); }

    static T Get<T>(T otherwise, [CallerMemberName] string name = "") =>
        SaveFileManager.Get(KeyOf(name), otherwise, FILE_NAME) ?? otherwise;

    static void Set<T>(T value, [CallerMemberName] string name = "") => SaveFileManager.Set(KeyOf(name), value, FILE_NAME);

    static string KeyOf(string name) => $"stamp_{char.ToLowerInvariant(name[0])}{name[1..]}";

    sealed class Lists
    {
        public SaveList<string> Collected { get; } = new("stamp_collectedCards", FILE_NAME);

        public SaveList<string> PrestigeCollected { get; } = new("stamp_prestigeCollectedCards", FILE_NAME);

        public SaveList<string> CompletedSets { get; } = new("stamp_completedSets", FILE_NAME);

        public SaveList<string> ClaimedSetRewards { get; } = new("stamp_claimedSetRewards", FILE_NAME);

        public SaveList<RewardItem> UnseenGrandPrize { get; } = new("stamp_unseenGrandPrize", FILE_NAME);

        public SaveDictionary<string, int> DuplicateCounts { get; } = new("stamp_duplicateCounts", FILE_NAME);

        public SaveDictionary<string, int> PacksOpenedByType { get; } = new("stamp_packsOpenedByType", FILE_NAME);
    }
}
