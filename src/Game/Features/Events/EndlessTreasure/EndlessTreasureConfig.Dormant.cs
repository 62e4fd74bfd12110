using Kestrane.Game.Core.Events.LiveEvents.Schedules;

namespace Kestrane.Game.Features.Events.EndlessTreasure;

/// <content>What the game does not call.</content>
public sealed partial record EndlessTreasureConfig
{
    /// <summary>The chain that fits the player's purchases so far.</summary>
    public static EndlessTreasureConfig CreateDefault() =>
        EndlessTreasureUserData.TotalHistoricPaidDealCount < 1 ? CreateDefaultLowSpender() : CreateDefaultPayer();

    /// <summary>Only weekly rules have one.</summary>
    public ScheduleEntry? GetNextWindow() =>
        Rules.Select(rule => rule.GetNextUpcomingWindow<ScheduleEntry>(DefaultPrefix)).MinBy(run => run.StartTicksValue);

    public bool IsBetweenWindows() => GetActiveWindow() is null && GetNextWindow() is not null;
}
