/*
 * Keeps the progress in one save file, behind properties that read and write it at each access, so
 * nothing is cached here. Points change through AddPoints, SpendPoint, RefundPoint and Reset,
 * which raise OnPointsChanged with the balance after storing it. Attempts, failures and confirmed
 * slots belong to one stage and go with ClearStage; the points, claimed rewards and total guesses
 * last for the run. Lists are replaced as a whole, since only a call of the setter saves them.
 */
using System.Globalization;
using Kestrane.Game.Core.Events.LiveEvents.Schedules;

namespace Kestrane.Game.Features.Events.VialSort;

/// <summary>
/// The player's progress in vial sort. An order lists the vial of each slot, and is stored with commas between.
/// </summary>
public static class VialSortUserData
{
    public const string FILE_NAME = "vial_sort";

    /// <summary>What an order has for an empty slot.</summary>
    public const int NoVial = -1;

    public static readonly Signal<int> OnPointsChanged = new();

    /// <summary>
    /// The inner lambda reads the id, the start and whether no guess was made yet at the time it is
    /// called, not when this is built.
    /// </summary>
    static readonly PerGame<PeriodProgress> runs = new(() => new(
        FILE_NAME, "vs_keptPeriods", () => new(CurrentEventId, EventStartedTicks, TotalGuessesMade == 0),
        key => key is "vs_ftueSeen"));

    /// <summary>The progress in earlier runs, and the turn to another.</summary>
    public static PeriodProgress Runs => runs.Value;

    public static string CurrentEventId { get => Get("vs_currentEventId", ""); set => Set("vs_currentEventId", value); }

    public static long EventStartedTicks { get => Get("vs_eventStartedTicks", 0L); set => Set("vs_eventStartedTicks", value); }

    /// <summary>
    /// Holds a single id, so marking another run replaces the one before.
    /// </summary>
    public static string EventEndedPopupShownEventId
    {
        get => Get("vs_eventEndedPopupShownEventId", "");
        set => Set("vs_eventEndedPopupShownEventId", value);
    }

    public static string EventEndTrackedEventId
    {
        get => Get("vs_eventEndTrackedEventId", "");
        set => Set("vs_eventEndTrackedEventId", value);
    }

    public static int Points { get => Get("vs_points", 0); private set => Set("vs_points", value); }

    /// <summary>
    /// Grows with the points that are added; spending and refunding leave it alone.
    /// </summary>
    public static int TotalPointsEarned
    {
        get => Get("vs_totalPointsEarned", 0);
        private set => Set("vs_totalPointsEarned", value);
    }

    /// <summary>The stage, from 1 on; one more than there are once the last is done.</summary>
    public static int CurrentLevel { get => Get("vs_currentLevel", 1); set => Set("vs_currentLevel", value); }

    /// <summary>
    /// The number of judged attempts in this stage: 0 before the first, which is then reported as
    /// 1.
    /// </summary>
    public static int CurrentAttemptNumber
    {
        get => Get("vs_currentAttemptNumber", 0);
        set => Set("vs_currentAttemptNumber", value);
    }

    /// <summary>
    /// Starts again at 0 with each stage, while TotalGuessesMade goes on counting.
    /// </summary>
    public static int CurrentStageGuessesMade
    {
        get => Get("vs_currentStageGuessesMade", 0);
        set => Set("vs_currentStageGuessesMade", value);
    }

    public static int TotalGuessesMade { get => Get("vs_totalGuessesMade", 0); set => Set("vs_totalGuessesMade", value); }

    public static bool FtueSeen { get => Get("vs_ftueSeen", false); set => Set("vs_ftueSeen", value); }

    public static int[] RewardsClaimedLevels
    {
        get => Get<int[]>("vs_rewardsClaimedLevels", []);
        private set => Set("vs_rewardsClaimedLevels", value);
    }

    /// <summary>The slots that were judged right in this stage; they stay locked.</summary>
    public static int[] ConfirmedCorrect
    {
        get => Get<int[]>("vs_confirmedCorrect", []);
        private set => Set("vs_confirmedCorrect", value);
    }

    public static int[] ConfirmedCorrectVials
    {
        get => Get<int[]>("vs_confirmedCorrectVials", []);
        private set => Set("vs_confirmedCorrectVials", value);
    }

    static string[] PriorAttempts { get => Get<string[]>("vs_priorAttempts", []); set => Set("vs_priorAttempts", value); }

    static string CurrentAttemptOrder { get => Get("vs_currentAttemptOrder", ""); set => Set("vs_currentAttemptOrder", value); }

    // By slot, the vials that were judged wrong there.
    static Dictionary<string, string> SlotFailures
    {
        // Keys are slot numbers as text and values are orders as text: "1" with "3,0" says that
        // vials 3 and 0 were wrong in slot 1.
        get => Get<Dictionary<string, string>>("vs_slotFailures", []);
        set => Set("vs_slotFailures", value);
    }

    public static void AddPoints(int amount)
    {
        // The total is raised first, so listeners to the signal already find both numbers up to
        // date.
        TotalPointsEarned += amount;
        OnPointsChanged.Raise(Points += amount);
    }

    public static bool SpendPoint()
    {
        // At zero nothing is stored or raised. A balance of 1 goes to 0 and gives true; the next
        // call gives false.
        if (Points <= 0)
            return false;
        OnPointsChanged.Raise(--Points);
        return true;
    }

    /// <summary>
    /// Gives back a spent point without counting it as earned, unlike AddPoints(1).
    /// </summary>
    public static void RefundPoint() => OnPointsChanged.Raise(++Points);

    /// <summary>
    /// A slot that was right before is confirmed again by each later attempt; Union leaves the
    /// lists unchanged then.
    /// </summary>
    public static void Confirm(int slotIndex, int vialIndex) =>
        (ConfirmedCorrect, ConfirmedCorrectVials) =
            ([.. ConfirmedCorrect.Union([slotIndex])], [.. ConfirmedCorrectVials.Union([vialIndex])]);

    public static bool WasVialWrongAtSlot(int vialIndex, int slotIndex) => WrongVials(slotIndex).Contains(vialIndex);

    /// <summary>
    /// Works on a copy of the dictionary and stores it through the setter. If slot 1 has "3", a
    /// failure of vial 0 makes it "3,0".
    /// </summary>
    public static void RecordFailedPlacement(int slotIndex, int vialIndex) =>
        SlotFailures = new(SlotFailures) { [$"{slotIndex}"] = Write([.. WrongVials(slotIndex), vialIndex]) };

    /// <summary>
    /// Compares the whole order as text, so "0,1,2" and "0,2,1" are different attempts.
    /// </summary>
    public static bool WasAttemptTried(int[] order) => PriorAttempts.Contains(Write(order));

    public static void RecordAttempt(int[] order) => PriorAttempts = [.. PriorAttempts, Write(order)];

    /// <summary>The judged orders of this stage, the oldest first.</summary>
    public static List<int[]> GetPriorAttemptOrders() => [.. PriorAttempts.Select(Read)];

    /// <summary>The unfinished shelf; empty when there is none.</summary>
    public static int[] GetCurrentAttemptOrder() => Read(CurrentAttemptOrder);

    public static void SaveCurrentAttempt(int[] order) => CurrentAttemptOrder = Write(order);

    public static void ClearCurrentAttempt() => CurrentAttemptOrder = "";

    public static bool IsLevelRewardClaimed(int levelNumber) => RewardsClaimedLevels.Contains(levelNumber);

    public static void ClaimLevelReward(int levelNumber) => RewardsClaimedLevels = [.. RewardsClaimedLevels.Union([levelNumber])];

    /// <summary>
    /// The test for "" is needed because an unmarked save also holds "", which would otherwise
    /// match an empty id.
    /// </summary>
    public static bool HasShownEventEndedPopup(string eventId) => eventId != "" && EventEndedPopupShownEventId == eventId;

    public static void MarkEventEndedPopupShown(string eventId)
    {
        if (eventId != "")
            EventEndedPopupShownEventId = eventId;
    }

    public static bool HasTrackedEventEnd(string eventId) => eventId != "" && EventEndTrackedEventId == eventId;

    public static void MarkEventEndTracked(string eventId)
    {
        if (eventId != "")
            EventEndTrackedEventId = eventId;
    }

    /// <summary>
    /// Moves past the last stage as well: after stage 15 of 15 the level is 16, which the manager
    /// reads as completed.
    /// </summary>
    public static void AdvanceToNextLevel()
    {
        CurrentLevel++;
        ClearStage();
    }

    public static void ResetForNewEvent(string eventId, int startingPoints) =>
        Reset(eventId, GameTime.UtcNow.Ticks, startingPoints);

    /// <summary>
    /// Leaves no run at all: an empty id, no start time and no points.
    /// </summary>
    public static void ResetAllData() => Reset("", 0, 0);

    /// <returns>Whether the progress was that event's, and so was cleared.</returns>
    public static bool ClearEndedEventData(string eventId) =>
        eventId.Length > 0 && eventId == CurrentEventId && Runs.TurnTo("", ResetAllData);

    static void Reset(string eventId, long startedTicks, int points)
    {
        // Clears before the writes below, so that the new id, start and points remain.
        Runs.Clear();
        (CurrentEventId, EventStartedTicks) = (eventId, startedTicks);
        // Starting points count as earned: with 1, both the balance and the total begin at 1.
        Points = TotalPointsEarned = points;
        OnPointsChanged.Raise(points);
    }

    /// <summary>
    /// Must drop these together: slot numbers mean something else in the next stage, so a kept
    /// failure or confirmed slot would block placements there.
    /// </summary>
    static void ClearStage()
    {
        (CurrentAttemptNumber, CurrentStageGuessesMade, CurrentAttemptOrder) = (0, 0, "");
        (PriorAttempts, SlotFailures, ConfirmedCorrect, ConfirmedCorrectVials) = ([], [], [], []);
    }

    /// <summary>
    /// A slot without failures gives an empty array.
    /// </summary>
    static int[] WrongVials(int slotIndex) => Read(SlotFailures.GetValueOrDefault($"{slotIndex}", ""));

    static string Write(int[] order) => string.Join(',', order);

    /// <summary>
    /// Empty text gives an empty array, as empty parts are removed. An empty slot is written as -1
    /// and read back as such, and a part that is no number also becomes NoVial: "2,x,0" gives 2,
    /// -1, 0.
    /// </summary>
    static int[] Read(string text) =>
    [
        .. text.Split(',', StringSplitOptions.RemoveEmptyEntries)
            .Select(part => int.TryParse(part, CultureInfo.InvariantCulture, out var vial) ? vial : NoVial),
    ];

    /// <summary>
    /// The type follows from the default, which is why the start ticks pass 0L: a plain 0 would not
    /// ask for a long.
    /// </summary>
    static T Get<T>(string key, T otherwise) => SaveFileManager.Get(key, otherwise, FILE_NAME)!;

    static void Set<T>(string key, T value) => SaveFileManager.Set(key, value, FILE_NAME);
}
