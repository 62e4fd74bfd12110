/*
 * Stores the progress of the endless treasure under "et_" keys in a save file of its own; apart
 * from Runs, the class holds no state in fields. StartNewRun clears the finished run and then
 * writes the facts of the new one, while the claim and purchase lists and NextDealIndex record the
 * way down the chain. Properties with a private setter are assigned only in StartNewRun and
 * ResetAllData.
 */
using Kestrane.Game.Core.Events.LiveEvents.Schedules;

namespace Kestrane.Game.Features.Events.EndlessTreasure;

/// <summary>The player's way down the current chain, and what earlier runs tell of their spending.</summary>
public static class EndlessTreasureUserData
{
    public const string FileName = "endless_treasure";

    /// <summary>
    /// The keys at the end are the counts that reach beyond one run: ResetAllData zeroes them
    /// itself after Clear, and StartNewRun reads the total after Clear. They are spelled with the
    /// "et_" that Set puts in front, so a key renamed in its property must be renamed here too.
    /// </summary>
    static readonly PerGame<PeriodProgress> runs = new(() => new(
        FileName, "et_keptPeriods", () => new(CurrentEventId, EventStartedTicks, NextDealIndex == 0),
        key => key is "et_lastRunPaidDealCount" or "et_lastRunFreeClaimedCount" or "et_totalHistoricPaidDealCount"));

    /// <summary>The player's way in earlier runs, and the turn to another.</summary>
    public static PeriodProgress Runs => runs.Value;

    public static string CurrentEventId { get => Get("currentEventId", ""); private set => Set("currentEventId", value); }
    public static long EventStartedTicks { get => Get("eventStartedTicks", 0L); private set => Set("eventStartedTicks", value); }
    /// <summary>
    /// Counts from 0, so it is also the number of deals taken, which the popup shows against the
    /// length of the chain.
    /// </summary>
    public static int NextDealIndex { get => Get("nextDealIndex", 0); set => Set("nextDealIndex", value); }
    public static bool HasSeenAutoOpen { get => Get("hasSeenAutoOpen", false); set => Set("hasSeenAutoOpen", value); }
    public static long LastDismissedTicks { get => Get("lastDismissedTicks", 0L); set => Set("lastDismissedTicks", value); }
    public static string FirstPaidDealPrice { get => Get("firstPaidDealPrice", "0"); set => Set("firstPaidDealPrice", value); }

    /// <summary>Whether the chain is finished or its window has closed.</summary>
    public static bool RunCompleted { get => Get("runCompleted", false); set => Set("runCompleted", value); }

    /// <summary>Whether it is over because of its window. A clock that comes back into that opens the run again.</summary>
    public static bool WindowClosed { get => Get("windowClosed", false); set => Set("windowClosed", value); }

    /// <summary>Whether the player had paid before this run began.</summary>
    public static bool RunTrackIsPayer { get => Get("runTrackIsPayer", false); private set => Set("runTrackIsPayer", value); }

    public static int StartPriceTierIndex
    {
        get => Get("startPriceTierIndex", 0);
        private set => Set("startPriceTierIndex", value);
    }

    public static int LastRunPaidDealCount
    {
        get => Get("lastRunPaidDealCount", 0);
        private set => Set("lastRunPaidDealCount", value);
    }

    public static int LastRunFreeClaimedCount
    {
        get => Get("lastRunFreeClaimedCount", 0);
        private set => Set("lastRunFreeClaimedCount", value);
    }

    public static int TotalHistoricPaidDealCount
    {
        get => Get("totalHistoricPaidDealCount", 0);
        set => Set("totalHistoricPaidDealCount", value);
    }

    public static SaveList<int> ClaimedDeals => new("et_claimedDeals", FileName);

    public static SaveList<int> PurchasedPaidDeals => new("et_purchasedPaidDeals", FileName);

    public static bool HasClaimedDeal(int index) => ClaimedDeals.Contains(index);

    public static bool HasPurchasedDeal(int index) => PurchasedPaidDeals.Contains(index);

    public static bool HasTakenDeal(int index) => HasClaimedDeal(index) || HasPurchasedDeal(index);

    /// <summary>
    /// Clear comes first because it would otherwise wipe the values written below it. The counts
    /// arrive as arguments, so they were worked out before the old lists went.
    /// </summary>
    public static void StartNewRun(string eventId, int lastRunPaidCount, int lastRunFreeCount, int startPriceTierIndex)
    {
        Runs.Clear();
        (LastRunPaidDealCount, LastRunFreeClaimedCount) = (lastRunPaidCount, lastRunFreeCount);
        (CurrentEventId, EventStartedTicks, StartPriceTierIndex) = (eventId, GameTime.UtcNow.Ticks, startPriceTierIndex);
        // Fixed for the whole run. With a total of 0 it is false and stays so when the first
        // purchase makes the total 1; only the next run sees true. The debug host picks the chain
        // by it.
        RunTrackIsPayer = TotalHistoricPaidDealCount > 0;
    }

    public static void ResetAllData()
    {
        Runs.Clear();
        // With the total at 0, the next run starts as that of a player who has not paid.
        TotalHistoricPaidDealCount = LastRunPaidDealCount = LastRunFreeClaimedCount = 0;
    }

    /// <summary>
    /// A stored null also gives the fallback.
    /// </summary>
    static T Get<T>(string key, T fallback) => SaveFileManager.Get($"et_{key}", fallback, FileName) ?? fallback;

    static void Set<T>(string key, T value) => SaveFileManager.Set($"et_{key}", value, FileName);
}
