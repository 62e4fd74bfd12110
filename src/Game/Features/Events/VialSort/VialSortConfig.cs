/*
 * Holds the schedule, the stages and the numbers of the event, and turns a stage's seed into its
 * hidden order. A stage is looked up in the active run's own list first and in the shared one
 * otherwise. CreateDefault builds a whole configuration from a table, with one run and one reward
 * for each stage.
 */
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Events.LiveEvents.Schedules;

namespace Kestrane.Game.Features.Events.VialSort;

/// <summary>When vial sort runs, and its stages.</summary>
public sealed partial record VialSortConfig : ScheduledConfig<VialSortScheduleEntry>
{
    const string DefaultEventId = "vial_sort_1";
    const int PointsPerWin = DidudivoRararezadConstants.BASE_POINTS_PER_WIN;

    /// <summary>
    /// The row's position gives the stage its number and seed: the first row is stage 1 with seed
    /// 1001, the last is stage 15 with seed 1015.
    /// </summary>
    static readonly (int Vials, string Reward, int Amount, string? Pack)[] defaultStages =
    [
        (3, "sneakpeek", 1, null), (4, "cardpack", 1, "basic_pack"), (4, "headstart", 2, null),
        (4, "cardpack", 1, "premium_pack"), (5, "magnet", 3, null), (5, "cardpack", 1, "deluxe_pack"),
        (5, "luckybreak", 3, null), (6, "cardpack", 1, "premier_pack"), (6, "target", 4, null),
        (6, "cardpack", 1, "premier_pack"), (6, "hints", 4, null), (7, "undos", 5, null),
        (7, "cardpack", 1, "deluxe_pack"), (7, "magnet", 5, null), (7, "cardpack", 1, "premier_pack"),
    ];

    public int unlockLevel = 14;
    public int totalLevels = 10;
    public List<VialSortLevelDefinition> levels = [];
    public int basePointsPerWin = PointsPerWin;
    public int startingPoints = 1;

    protected override string DefaultPrefix => "vial_sort";

    public static VialSortConfig CreateDefault() => new()
    {
        eventId = DefaultEventId,
        totalLevels = defaultStages.Length,
        schedule =
        [
            new()
            {
                eventId = DefaultEventId,
                startTicks = TickWindow.TicksOf(new(2025, 1, 1)),
                endTicks = TickWindow.TicksOf(new(2027, 1, 1)),
            },
        ],
        levels = [.. defaultStages.Select((stage, index) =>
            new VialSortLevelDefinition(index + 1, stage.Vials, 1001 + index, [new(stage.Reward, stage.Amount, stage.Pack)]))],
    };

    /// <summary>The vial that belongs in each slot. Configurations rely on exactly this generator and these draws.</summary>
    public static int[] GenerateCorrectOrder(int vialCount, int seed)
    {
        // A negative count is taken as zero and gives an empty order.
        var order = Enumerable.Range(0, Math.Max(0, vialCount)).ToArray();
        var random = new Random(seed);
        // Shuffles from the last slot down, with one draw for each slot but the first: 3 vials
        // take Next(3), then Next(2). The same count and seed must give the same order, since
        // saved attempts are judged against it.
        for (var slot = order.Length - 1; slot > 0; slot--)
        {
            var other = random.Next(slot + 1);
            (order[slot], order[other]) = (order[other], order[slot]);
        }
        return order;
    }

    /// <summary>What a won word level pays, whatever its size.</summary>
    public static int CalculatePointsForLevel() => PointsPerWin;

    /// <summary>
    /// An empty list in the active run counts as none, so the shared stages apply. Null when no
    /// stage has the number.
    /// </summary>
    public VialSortLevelDefinition? GetLevelDefinition(int levelNumber) =>
        (GetActiveEvent()?.levels is [_, ..] own ? own : levels).Find(stage => stage.levelNumber == levelNumber);

    public VialSortScheduleEntry? GetScheduleEntry(string? scheduleEventId) =>
        string.IsNullOrEmpty(scheduleEventId) ? null : schedule?.Find(entry => entry.eventId == scheduleEventId);
}
