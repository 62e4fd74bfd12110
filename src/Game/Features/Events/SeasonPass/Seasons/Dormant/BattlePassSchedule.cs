/*
 * Finds the running and the coming season in a list of yearly windows.
 */
using Kestrane.Game.Core.Events.LiveEvents.Schedules;

namespace Kestrane.Game.Features.Events.SeasonPass.Seasons.Dormant;

/// <summary>The form of the remote config's "BattlePassSchedule".</summary>
public sealed record BattlePassSchedule
{
    public List<BattlePassScheduleEntry>? seasons = [];

    /// <summary>
    /// Where windows overlap, the first in the list wins.
    /// </summary>
    public BattlePassScheduleEntry? GetCurrentSeason() => seasons?.Find(season => season.IsActive);

    public BattlePassScheduleEntry? GetNextSeason() => YearlyWindow.NextOf(seasons);
}
