using Kestrane.Game.Core.Events.LiveEvents.Schedules;

namespace Kestrane.Game.Features.Events.EndlessTreasure;

/// <summary>When the endless treasure runs, and its chain of deals. Its own ticks count only without weekly rules.</summary>
public sealed partial record EndlessTreasureConfig : TickWindow
{
    const string DefaultPrefix = "et_auto";

    /// <summary>The id while no window supplies one.</summary>
    public string? eventId = "endless_treasure_01";
    public bool isEnabled = true;
    public int unlockLevel = 15;

    /// <summary>Counted from the open deal on.</summary>
    public int visibleDealCount = 3;
    public List<AutoScheduleRule>? autoSchedule;
    public List<EndlessTreasureDealDefinition> deals = [];

    /// <summary>Carried for the host; prices follow from the purchases of earlier runs.</summary>
    public int elevatedPriceThreshold = 5;

    /// <inheritdoc cref="elevatedPriceThreshold"/>
    public int elevatedPriceTierStartIndex = 1;

    IEnumerable<AutoScheduleRule> Rules => (autoSchedule ?? []).Select(rule => rule.Checked("EndlessTreasureAutoScheduleRule"));

    public static EndlessTreasureConfig CreateDefaultLowSpender() =>
        CreateBaseConfig() with { deals = EndlessTreasureChains.LowSpender() };

    public static EndlessTreasureConfig CreateDefaultPayer() => CreateBaseConfig() with { deals = EndlessTreasureChains.Payer() };

    /// <summary>The built-in schedule, without deals.</summary>
    public static EndlessTreasureConfig CreateBaseConfig() =>
        new EndlessTreasureConfig
        {
            eventId = "endless_treasure_default",
            elevatedPriceThreshold = 999,
            elevatedPriceTierStartIndex = 0,
        }.EnsureAutoSchedule();

    public ScheduleEntry? GetActiveWindow()
    {
        if (autoSchedule is [_, ..])
            return Rules.Select(rule => rule.GetActiveWindow<ScheduleEntry>(DefaultPrefix)).FirstOrDefault(run => run != null);

        var fixedWindow = new ScheduleEntry { eventId = eventId, startTicks = startTicks, endTicks = endTicks };
        return fixedWindow.IsActive ? fixedWindow : null;
    }

    public bool IsEventActiveNow() => isEnabled && GetActiveWindow() is not null;

    public string? GetEffectiveEventId() => GetActiveWindow()?.eventId ?? eventId;

    /// <summary>Lets it run from Friday to Sunday unless it has weekly rules of its own.</summary>
    public EndlessTreasureConfig EnsureAutoSchedule()
    {
        if (autoSchedule is not [_, ..])
            autoSchedule = [new("Friday", "Sunday", "et")];

        return this;
    }
}
