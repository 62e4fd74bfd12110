/*
 * Holds the list of seasons and finds the running and the coming one in it.
 */
using Kestrane.Game.Core.Events.LiveEvents.Schedules;
using Kestrane.Game.Features.Events.SeasonPass.Seasons;

namespace Kestrane.Game.Dormant.Features.Events.SeasonPass.Seasons;

/// <summary>The form of the remote config's "BattlePassSchedule".</summary>
public sealed record BattlePassSchedule
{
    /// <summary>
    /// The list may be null, for instance after an explicit null in the config, so readers must
    /// allow for it.
    /// </summary>
    public List<BattlePassScheduleEntry>? seasons = [];

    /// <summary>
    /// If two seasons overlap, the earlier one in the list wins.
    /// </summary>
    public BattlePassScheduleEntry? GetCurrentSeason() => seasons?.Find(season => season.IsActive);

    public BattlePassScheduleEntry? GetNextSeason() => YearlyWindow.NextOf(seasons);
}
