using Kestrane.Game.Core.LiveEvents.Schedules;

namespace Kestrane.Game.Features.Events.EndlessTreasure;

/// <summary>When the endless treasure runs, and its chain of deals.</summary>
public sealed record EndlessTreasureConfig : ScheduledConfig<ScheduleEntry>
{
    public bool isEnabled = true;
    public int unlockLevel = 15;

    /// <summary>Counted from the open deal on.</summary>
    public int visibleDealCount = 3;
    public List<EndlessTreasureDealDefinition> deals = [];

    public EndlessTreasureConfig() => eventId = "endless_treasure_01";

    protected override string DefaultPrefix => "et_auto";

    public bool IsEventActiveNow() => isEnabled && IsEventActive();

    /// <summary>Lets it run from Friday to Sunday unless it has weekly rules of its own.</summary>
    public EndlessTreasureConfig EnsureAutoSchedule()
    {
        if (autoSchedule is not [_, ..])
            autoSchedule = [new("Friday", "Sunday", "et")];
        return this;
    }
}
